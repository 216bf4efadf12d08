/** A login proves that it comes from the device whose key the session will be bound to. */
import { XMLParser } from "fast-xml-parser";
import { inflateSync, strFromU8 } from "fflate";
import { trackLollipopIdpLoginFailure } from "@/analytics/events";
import { isLocalEnv } from "@/app/config/environment";
import { fromBase64, toBase64 } from "@/core/base64";
import { isRecord } from "@/core/collections";
import { assertionRefOf } from "@/core/signing/keyInfo";
import { getAppVersion } from "@/core/versions";
import type { PublicKey } from "@/platform/types";

export const getLollipopLoginHeaders = (
  publicKey: PublicKey,
  hashAlgorithm: string,
  isFastLogin: boolean,
  idpId?: string
): Readonly<Record<string, string>> => ({
  "x-tallix-lollipop-pub-key": toBase64(new TextEncoder().encode(JSON.stringify(publicKey))),
  "x-tallix-lollipop-pub-key-hash-algo": hashAlgorithm,
  ...(isLocalEnv && { "x-tallix-app-version": getAppVersion() }),
  ...(isFastLogin && { "x-tallix-login-type": "LV" }),
  ...(idpId !== undefined && { "x-tallix-idp-id": idpId })
});

const parser = new XMLParser({ ignoreAttributes: false, attributeNamePrefix: "@" });

const requestIdOf = (samlRequest: string): string => {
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

/** The request to the identity provider must bear this device's key; throws the reason why it doesn't. */
export const lollipopSamlVerify = (samlRequest: string, publicKey: PublicKey): void => {
  if (requestIdOf(samlRequest) !== assertionRefOf(publicKey)) {
    throw new Error("Mismatch between local and remote ID parameter content");
  }
};

/** The address when its request is this device's; otherwise the reason is reported and thrown. */
export const verifyLollipopSamlRequestTask = async (
  url: string,
  samlRequest: string,
  publicKey: PublicKey
): Promise<string> => {
  try {
    lollipopSamlVerify(samlRequest, publicKey);
    return url;
  } catch (error) {
    trackLollipopIdpLoginFailure((error as Error).message);
    throw error;
  }
};
