/** The request that a login hands to the identity provider. */
import { XMLParser } from "fast-xml-parser";
import { inflateSync, strFromU8 } from "fflate";
import { fromBase64 } from "@/core/base64";
import { isRecord } from "@/core/collections";

const parser = new XMLParser({ ignoreAttributes: false, attributeNamePrefix: "@" });

export const requestIdOf = (samlRequest: string): string => {
  let xml: string;
  try {
    xml = strFromU8(inflateSync(fromBase64(decodeURIComponent(samlRequest))));
  } catch {
    throw new Error("Unable to decode saml request");
  }
  let document: unknown;
  try {
    document = parser.parse(xml, true);
  } catch {
    throw new Error("Unable to convert saml request from xml to json");
  }
  const request = isRecord(document) ? document["samlp:AuthnRequest"] : undefined;
  const id = isRecord(request) ? request["@ID"] : undefined;
  if (typeof id !== "string" || id === "") {
    throw new Error("Missing ID parameter in samlp:AuthnRequest");
  }
  return id;
};
