/** The accounts that can get refunds. */
import * as t from "io-ts";
import { list, record } from "@/core/codecs/records";

export const IbanDTO = record(
  "IbanDTO",
  {
    iban: t.string,
    checkIbanStatus: t.string,
    /** the name that the citizen gave it */
    description: t.string,
    channel: t.string
  },
  { holderBank: t.string }
);
export type IbanDTO = t.TypeOf<typeof IbanDTO>;

export const IbanListDTO = record("IbanListDTO", { ibanList: list(IbanDTO) });
export type IbanListDTO = t.TypeOf<typeof IbanListDTO>;
