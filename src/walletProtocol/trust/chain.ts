/**
 * Who may vouch for whom. A chain begins with a member's own configuration; each further element is a
 * statement about the one before it, signed by who stands above; the last is signed by the trust anchor.
 */
import { union } from "@/core/codecs/records";
import { ZelvoWalletError } from "@/walletProtocol/errors";
import { type DecodedJwt, decode } from "@/walletProtocol/jwt/decode";
import { verify } from "@/walletProtocol/jwt/verify";
import type { JWK } from "@/walletProtocol/shapes";
import type { FetchOptions } from "@/walletProtocol/types";
import { getSignedEntityConfiguration, getSignedEntityStatement, parseEntity } from "./entities";
import {
  type Constraints,
  EntityConfiguration,
  EntityStatement,
  TrustAnchorEntityConfiguration
} from "./shapes";

type Element = EntityConfiguration | EntityStatement;
type Chain = ReadonlyArray<string>;

interface VerifiedToken {
  readonly header: DecodedJwt["protectedHeader"];
  readonly payload: DecodedJwt["payload"];
}

const LastElement = union("LastElement", EntityStatement, TrustAnchorEntityConfiguration);

const parseAt = (chain: Chain, i: number, ifEmpty: string): Element => {
  const token = chain[i];
  if (!token) {
    throw new ZelvoWalletError(ifEmpty);
  }
  if (i === 0) {
    return parseEntity(token, EntityConfiguration);
  }
  return i === chain.length - 1
    ? parseEntity(token, LastElement)
    : parseEntity(token, EntityStatement);
};

/** "example.com" is that host alone, ".example.com" any below it. */
const isCovered = (host: string, name: string) =>
  name.startsWith(".") ? host.endsWith(name) : host === name;

const hostOf = (identifier: string) => {
  try {
    return new URL(identifier).hostname;
  } catch {
    return "";
  }
};

/** What a superior allows of everyone below it: `below` begins with the leaf. */
const meets = (constraints: Constraints, below: ReadonlyArray<Element>): boolean => {
  const { max_path_length, naming_constraints, allowed_entity_types } = constraints;
  const hosts = below.map(({ payload }) => hostOf(payload.iss));
  const { permitted, excluded = [] } = naming_constraints ?? {};
  const leaf = below[0]?.payload;
  const types = leaf && "metadata" in leaf ? Object.keys(leaf.metadata) : [];
  return (
    // neither the leaf nor who sets the limit counts
    (max_path_length === undefined || below.length - 1 <= max_path_length) &&
    hosts.every(
      host =>
        (permitted?.some(name => isCovered(host, name)) ?? true) &&
        !excluded.some(name => isCovered(host, name))
    ) &&
    types.every(
      type => type === "federation_entity" || (allowed_entity_types?.includes(type) ?? true)
    )
  );
};

/** Names and limits; a true signature says nothing about someone else. */
const checkLinks = (elements: ReadonlyArray<Element>, anchor: string) => {
  const refuse = (i: number, reason: string): never => {
    throw new ZelvoWalletError(`The trust chain's element #${i} ${reason}`);
  };
  elements.forEach(({ payload }, i) => {
    if (i === 0 ? payload.sub !== payload.iss : payload.sub !== elements[i - 1]?.payload.iss) {
      refuse(i, "is about another entity");
    }
    const constraints = "constraints" in payload ? payload.constraints : undefined;
    if (i > 0 && constraints && !meets(constraints as Constraints, elements.slice(0, i))) {
      refuse(i, "allows no such entity below it");
    }
  });
  if (elements.at(-1)?.payload.iss !== anchor) {
    refuse(elements.length - 1, "is no word of the trust anchor");
  }
};

const validateTrustChain = async (
  trustAnchor: TrustAnchorEntityConfiguration,
  chain: Chain
): Promise<ReadonlyArray<VerifiedToken>> => {
  if (chain.length === 0) {
    throw new ZelvoWalletError("Cannot verify empty trust chain");
  }
  const selected = chain.map((token, i) => {
    const element = parseAt(chain, i, "Cannot select kid: empty token");
    const keys: ReadonlyArray<JWK> =
      i === chain.length - 1
        ? trustAnchor.payload.jwks.keys
        : parseAt(chain, i + 1, "Cannot select keys: empty nextToken").payload.jwks.keys;
    return { token, element, keys };
  });
  checkLinks(
    selected.map(({ element }) => element),
    trustAnchor.payload.sub
  );
  return Promise.all(
    selected.map(async ({ token, element: { header }, keys }) => {
      const key = keys.find(({ kid }) => kid === header.kid);
      if (key === undefined) {
        throw new Error(`Invalid kid: ${header.kid}, token: ${token}`);
      }
      const { protectedHeader, payload } = await verify(token, key);
      return { header: protectedHeader, payload };
    })
  );
};

const parsesAs = <A>(parse: () => A): A | undefined => {
  try {
    return parse();
  } catch {
    return undefined;
  }
};

/** Every element asked for anew where it came from. */
const renewTrustChain = (chain: Chain, options: FetchOptions): Promise<Chain> =>
  Promise.all(
    chain.map((token, i) => {
      decode(token);
      const configuration = parsesAs(() => parseEntity(token, EntityConfiguration));
      if (configuration) {
        return getSignedEntityConfiguration(configuration.payload.iss, options);
      }
      const statement = parsesAs(() => parseEntity(token, EntityStatement));
      if (statement) {
        return getSignedEntityStatement(statement.payload.iss, statement.payload.sub, options);
      }
      throw new ZelvoWalletError(
        `Cannot renew trust chain because the element #${i} failed to be parsed.`
      );
    })
  );

/** The chain's tokens, once each is vouched for up to the anchor; one that doesn't hold is renewed once. */
export const verifyTrustChain = async (
  trustAnchor: TrustAnchorEntityConfiguration,
  chain: Chain,
  { appFetch, renewOnFail = true }: FetchOptions & { readonly renewOnFail?: boolean } = {}
): Promise<ReadonlyArray<VerifiedToken>> => {
  try {
    return await validateTrustChain(trustAnchor, chain);
  } catch (error) {
    if (!renewOnFail || chain.length === 0) {
      throw error;
    }
    return validateTrustChain(trustAnchor, await renewTrustChain(chain, { appFetch }));
  }
};
