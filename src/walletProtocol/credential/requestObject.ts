/** What a peer asks the wallet to show. */
import * as t from "io-ts";
import { closedRecord } from "@/core/codecs/records";
import { NoSuitableKeysFoundInEntityConfiguration } from "@/walletProtocol/errors";
import { decode } from "@/walletProtocol/jwt/decode";
import { verify } from "@/walletProtocol/jwt/verify";
import { type JWK, UnixTime } from "@/walletProtocol/shapes";

export const RequestObject = closedRecord("RequestObject", {
  iss: t.string,
  iat: UnixTime,
  exp: UnixTime,
  state: t.string,
  nonce: t.string,
  response_uri: t.string,
  response_type: t.literal("vp_token"),
  response_mode: t.literal("direct_post.jwt"),
  client_id: t.string,
  client_id_scheme: t.literal("entity_id"),
  scope: t.string
});
export type RequestObject = t.TypeOf<typeof RequestObject>;

/** The token's claims, if it is signed by the key of the peer's that it names. */
export const verifyRequestObject = async (
  token: string,
  party: { readonly jwks: { readonly keys: ReadonlyArray<JWK> } } | undefined
) => {
  const { kid } = decode(token).protectedHeader;
  const key = party?.jwks.keys.find(each => each.kid !== undefined && each.kid === kid);
  if (key === undefined) {
    throw new NoSuitableKeysFoundInEntityConfiguration("Request Object signature verification");
  }
  return (await verify(token, key)).payload;
};
