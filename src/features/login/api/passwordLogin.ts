import * as t from "io-ts";
import { FiscalCode, NonEmptyString } from "@/core/codecs/strings";

/** The form of the test login. */
export const PasswordLogin = t.exact(
  t.type({ username: FiscalCode, password: NonEmptyString }),
  "PasswordLogin"
);
export type PasswordLogin = t.TypeOf<typeof PasswordLogin>;
