/** Driving licences as ISO/IEC 18013-5 has them: CBOR, with a digest for each claim. */
import { createHash, randomBytes, sign } from "node:crypto";
import { isRecord } from "@/core/collections";
import { alteredValue, type Contents } from "./contents";

const namespace = "org.iso.18013.5.1";
const docType = `${namespace}.mDL`;

const tags = { time: 0, embedded: 24, date: 1004 };

/** `cborg` comes as an ES module only, which this server has to load while it runs. */
const writer = ({ encode, Tagged }: typeof import("cborg")) => {
  const embedded = (value: unknown) => new Tagged(tags.embedded, encode(value));

  const time = (seconds: number) =>
    new Tagged(tags.time, new Date(seconds * 1000).toISOString().replace(".000", ""));

  /** Dates and pictures have forms of their own here. */
  const element = (value: unknown) => {
    if (typeof value !== "string") {
      return value;
    }
    const [, picture] = /^data:image\/\w+;base64,(.*)$/.exec(value) ?? [];
    if (picture !== undefined) {
      return new Uint8Array(Buffer.from(picture, "base64"));
    }
    return /^\d{4}-\d\d-\d\d$/.test(value) ? new Tagged(tags.date, value) : value;
  };

  /** The licence's categories, as the standard wants them beside the claims of this country. */
  const privileges = (details: unknown) => {
    const list: unknown = JSON.parse(String(details));
    return (Array.isArray(list) ? list : []).filter(isRecord).map(entry => ({
      vehicle_category_code: entry.driving_privilege,
      issue_date: element(entry.issue_date),
      expiry_date: element(entry.expiry_date)
    }));
  };

  const create = ({ key, claims, holder, issuedAt, expiresAt, altered }: Contents): string => {
    const elements = {
      ...claims,
      driving_privileges: privileges(claims.driving_privileges_details)
    };
    const items = Object.entries(elements).map(([elementIdentifier, value], digestID) => {
      const random = new Uint8Array(randomBytes(32));
      const write = (elementValue: unknown) =>
        embedded({ digestID, random, elementIdentifier, elementValue });
      return {
        signed: write(element(value)),
        sent: write(elementIdentifier === altered ? alteredValue : element(value))
      };
    });
    const coordinate = (text = "") => new Uint8Array(Buffer.from(text, "base64url"));
    const securityObject = {
      version: "1.0",
      digestAlgorithm: "SHA-256",
      valueDigests: {
        [namespace]: new Map(
          items.map(({ signed }, digestID) => [
            digestID,
            new Uint8Array(createHash("sha256").update(encode(signed)).digest())
          ])
        )
      },
      deviceKeyInfo: {
        // key type EC2, curve P-256, x and y
        deviceKey: new Map<number, unknown>([
          [1, 2],
          [-1, 1],
          [-2, coordinate(holder.x)],
          [-3, coordinate(holder.y)]
        ])
      },
      docType,
      validityInfo: {
        signed: time(issuedAt),
        validFrom: time(issuedAt),
        validUntil: time(expiresAt)
      }
    };
    const payload = encode(embedded(securityObject));
    const algorithm = encode(new Map([[1, -7]])); // ES256
    const signature = sign("sha256", encode(["Signature1", algorithm, new Uint8Array(), payload]), {
      key: key.privateKey,
      dsaEncoding: "ieee-p1363"
    });
    const keyIdentifier = new Map([[4, new Uint8Array(Buffer.from(key.publicKey.kid))]]);
    const document = {
      nameSpaces: { [namespace]: items.map(({ sent }) => sent) },
      issuerAuth: [algorithm, keyIdentifier, payload, new Uint8Array(signature)]
    };
    return Buffer.from(encode(document)).toString("base64url");
  };
  return create;
};

export const createMdoc = async (contents: Contents) => writer(await import("cborg"))(contents);
