/** Asks the members of the federation for their configurations and statements. Signatures are for `verifyTrustChain`. */
import type * as t from "io-ts";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { decode } from "@/walletProtocol/jwt/decode";
import { defaultFetch, encodeForm, hasStatus } from "@/walletProtocol/requests";
import type { FetchOptions } from "@/walletProtocol/types";
import {
  CredentialIssuerEntityConfiguration,
  EntityConfiguration,
  EntityStatement,
  RelyingPartyEntityConfiguration,
  TrustAnchorEntityConfiguration,
  WalletProviderEntityConfiguration
} from "./shapes";

const getText = async (url: string, { appFetch = defaultFetch }: FetchOptions) =>
  hasStatus(200)(await appFetch(url, { method: "GET" })).text();

export const getSignedEntityConfiguration = (
  entityBaseUrl: string,
  options: FetchOptions = {}
): Promise<string> => getText(`${entityBaseUrl}/.well-known/openid-federation`, options);

/** What the entity at the address signs about `sub`. */
export const getSignedEntityStatement = (
  issuerBaseUrl: string,
  sub: string,
  options: FetchOptions = {}
): Promise<string> => getText(`${issuerBaseUrl}/fetch?${encodeForm([["sub", sub]])}`, options);

/** The token in its shape; nobody has checked who signed it. */
export const parseEntity = <A>(token: string, shape: t.Decoder<unknown, A>): A => {
  const { protectedHeader: header, payload } = decode(token);
  return decodedOrThrow(shape.decode({ header, payload }));
};

const getterOf =
  <A>(shape: t.Decoder<unknown, A>) =>
  async (entityBaseUrl: string, options?: FetchOptions): Promise<A> =>
    parseEntity(await getSignedEntityConfiguration(entityBaseUrl, options), shape);

/** @public */
export const getEntityConfiguration = getterOf(EntityConfiguration);
export const getTrustAnchorEntityConfiguration = getterOf(TrustAnchorEntityConfiguration);
export const getCredentialIssuerEntityConfiguration = getterOf(CredentialIssuerEntityConfiguration);
/** @public */
export const getRelyingPartyEntityConfiguration = getterOf(RelyingPartyEntityConfiguration);
/** @public */
export const getWalletProviderEntityConfiguration = getterOf(WalletProviderEntityConfiguration);

/** @public */
export const getEntityStatement = async (
  issuerBaseUrl: string,
  sub: string,
  options?: FetchOptions
): Promise<EntityStatement> =>
  parseEntity(await getSignedEntityStatement(issuerBaseUrl, sub, options), EntityStatement);
