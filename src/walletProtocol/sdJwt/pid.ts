/** The citizen's identity credential. */
import * as t from "io-ts";
import { tested } from "@/core/codecs/codec";
import { closedRecord, list } from "@/core/codecs/records";
import { decodedOrThrow } from "@/core/codecs/reporters";
import type { JWK } from "@/walletProtocol/shapes";
import {
  type Disclosure,
  decode as decodeSdJwt,
  getValueFromDisclosures,
  type SdJwt4VC
} from "./sdJwt";
import { verify as verifySdJwt } from "./verify";

const date = tested(
  "date",
  (input): input is Date => input instanceof Date && !Number.isNaN(input.getTime())
);

export const PID = closedRecord(
  "PID",
  {
    issuer: t.string,
    issuedAt: date,
    expiration: date,
    claims: closedRecord(
      "claims",
      {
        uniqueId: t.string,
        givenName: t.string,
        familyName: t.string,
        birthDate: t.string,
        taxIdCode: t.string
      },
      { placeOfBirth: closedRecord("placeOfBirth", { country: t.string, locality: t.string }) }
    )
  },
  {
    verification: closedRecord("verification", {
      trustFramework: t.literal("eidas"),
      assuranceLevel: t.string,
      evidence: list(
        closedRecord("evidence", {
          type: t.string,
          record: closedRecord("record", {
            type: t.string,
            source: closedRecord("source", {
              organization_name: t.string,
              organization_id: t.string,
              country_code: t.string
            })
          })
        })
      )
    })
  }
);
export type PID = t.TypeOf<typeof PID>;

interface DecodedPid {
  readonly pid: PID;
  readonly sdJwt: SdJwt4VC;
  readonly disclosures: ReadonlyArray<Disclosure>;
}

const dateOf = (seconds: unknown) => new Date(Number(seconds) * 1000);

export const decode = async (token: string): Promise<DecodedPid> => {
  const { sdJwt, disclosures: found } = decodeSdJwt(token);
  const disclosures = found.map(({ decoded }) => decoded);
  const value = (claim: string) => getValueFromDisclosures(disclosures, claim);
  const pid = decodedOrThrow(
    PID.decode({
      issuer: sdJwt.payload.iss,
      issuedAt: dateOf(value("iat")),
      expiration: dateOf(sdJwt.payload.exp),
      claims: {
        uniqueId: value("unique_id"),
        givenName: value("given_name"),
        familyName: value("family_name"),
        birthDate: value("birth_date"),
        placeOfBirth: value("place_of_birth"),
        taxIdCode: value("tax_id_code")
      }
    })
  );
  return { pid, sdJwt, disclosures };
};

/** `publicKey`: the issuer's */
export const verify = async (token: string, publicKey: JWK): Promise<DecodedPid> => {
  const decoded = await decode(token);
  await verifySdJwt(token, publicKey);
  return decoded;
};
