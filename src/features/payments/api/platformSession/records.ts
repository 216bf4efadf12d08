import * as t from "io-ts";
import { record } from "@/core/codecs/records";

export const SessionTokenResponse = record("SessionTokenResponse", {}, { token: t.string });
export type SessionTokenResponse = t.TypeOf<typeof SessionTokenResponse>;
