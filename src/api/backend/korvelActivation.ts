import * as t from "io-ts";
import { record } from "@/core/codecs/records";

/** Whether the citizen gets legal notifications in the app. */
export const KorvelActivation = record("KorvelActivation", { activation_status: t.boolean });
export type KorvelActivation = t.TypeOf<typeof KorvelActivation>;
