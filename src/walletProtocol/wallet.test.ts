/** The wallet's whole way, from its registration to a shown claim, against its backends. */
import { inspect } from "node:util";
import { mariaRossi } from "@/../backends/data/citizens";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { generateIntegrityHardwareKeyTag, getIntegrityContext } from "@/features/dorvan/integrity";
import { keyStore } from "@/platform/keyStore";
import { authorizeAccess } from "./credential/accessToken";
import { evaluateIssuerTrust, startUserAuthorization } from "./credential/authorizationRequest";
import { completeUserAuthorizationWithQueryMode } from "./credential/browserAuthorization";
import { obtainCredential } from "./credential/credentialRequest";
import {
  evaluateRelyingPartyTrust,
  getRequestObject,
  sendAuthorizationResponse,
  startFlowFromQR
} from "./credential/presentation";
import {
  completeUserAuthorizationWithFormPostJwtMode,
  getRequestedCredentialToBePresented
} from "./credential/presentedIdentity";
import { statusAttestation, verifyAndParseStatusAttestation } from "./credential/status";
import { verifyAndParseCredential } from "./credential/verification";
import * as errors from "./errors";
import { createCryptoContextFor } from "./keys";
import { hasStatus } from "./requests";
import { verify as verifyPid } from "./sdJwt/pid";
import { verifyTrustChain } from "./trust/chain";
import {
  getSignedEntityConfiguration,
  getSignedEntityStatement,
  getTrustAnchorEntityConfiguration
} from "./trust/entities";
import type { CryptoContext, IntegrityContext } from "./types";
import { getAttestation } from "./walletProvider/attestation";
import { createWalletInstance, revokeCurrentWalletInstance } from "./walletProvider/instance";

type Fetch = (url: string, init?: RequestInit) => Promise<Response>;

const redirectUri = "zelvowallet://credential";

let backend: RunningBackend;
let token: string;
let integrityContext: IntegrityContext;
const keys = Object.fromEntries(
  ["wallet", "proof", "identity", "licence"].map(tag => [tag, createCryptoContextFor(tag)])
) as Record<"wallet" | "proof" | "identity" | "licence", CryptoContext>;

beforeAll(async () => {
  backend = await startBackend();
  await Promise.all(Object.keys(keys).map(tag => keyStore.generate(tag)));
  integrityContext = getIntegrityContext(await generateIntegrityHardwareKeyTag());
});
afterAll(() => backend.close());
beforeEach(async () => {
  backend.reset();
  token = await backend.signIn();
});

/** The provider wants to know whose wallet it is. */
const network: Fetch = (url, init) =>
  fetch(url, {
    ...init,
    headers: {
      ...(url.includes("/wallet-provider/") && { Authorization: `Bearer ${token}` }),
      ...(init?.headers as Record<string, string>)
    }
  });

/** The citizen agrees in another app, whose answer is the address to return to. */
const confirm: Fetch = async url => {
  const body = JSON.stringify({ citizen: mariaRossi });
  const answer = await fetch(url, { method: "POST", body });
  return new Response((await answer.json()).url);
};

const providerOf = (appFetch: Fetch) => ({
  walletProviderBaseUrl: `${backend.url}/dorvan/wallet-provider`,
  appFetch
});

const attest = (appFetch: Fetch) =>
  getAttestation({ wiaCryptoContext: keys.wallet, integrityContext, ...providerOf(appFetch) });

/** Asks an issuer for a document; `authorize` brings the code. */
const obtain = async (
  issuer: string,
  type: string,
  key: CryptoContext,
  walletInstanceAttestation: string,
  appFetch: Fetch,
  authorize: (
    conf: Awaited<ReturnType<typeof evaluateIssuerTrust>>["issuerConf"],
    requestUri: string,
    clientId: string
  ) => Promise<{ readonly code: string }>
) => {
  const { issuerConf } = await evaluateIssuerTrust(`${backend.url}/dorvan/${issuer}`, { appFetch });
  const wallet = { wiaCryptoContext: keys.wallet, walletInstanceAttestation, appFetch };
  const { issuerRequestUri, clientId, codeVerifier, credentialDefinition } =
    await startUserAuthorization(issuerConf, type, { ...wallet, redirectUri });
  const { code } = await authorize(issuerConf, issuerRequestUri, clientId);
  const { accessToken } = await authorizeAccess(
    issuerConf,
    code,
    clientId,
    redirectUri,
    codeVerifier,
    { ...wallet, dPopCryptoContext: keys.proof }
  );
  const { credential, format } = await obtainCredential(
    issuerConf,
    accessToken,
    clientId,
    credentialDefinition,
    { credentialCryptoContext: key, dPopCryptoContext: keys.proof, appFetch }
  );
  const { parsedCredential } = await verifyAndParseCredential(issuerConf, credential, format, {
    credentialCryptoContext: key,
    ignoreMissingAttributes: false
  });
  return { issuerConf, credential, parsedCredential };
};

const obtainIdentity = (attestation: string, appFetch: Fetch, ask: Fetch) =>
  obtain(
    "identity-provider",
    "PersonIdentificationData",
    keys.identity,
    attestation,
    appFetch,
    (conf, requestUri, clientId) =>
      completeUserAuthorizationWithQueryMode(requestUri, clientId, conf, "cie", redirectUri, {
        authorize: async url => hasStatus(200)(await ask(url)).text()
      })
  );

const obtainLicence = (attestation: string, pid: string, appFetch: Fetch) =>
  obtain(
    "attestation-provider",
    "MDL",
    keys.licence,
    attestation,
    appFetch,
    async (conf, requestUri, clientId) =>
      completeUserAuthorizationWithFormPostJwtMode(
        await getRequestedCredentialToBePresented(requestUri, clientId, conf, appFetch),
        {
          wiaCryptoContext: keys.wallet,
          pidCryptoContext: keys.identity,
          pid,
          walletInstanceAttestation: attestation,
          appFetch
        }
      )
  );

const present = async (
  code: string,
  credential: string,
  walletInstanceAttestation: string,
  appFetch: Fetch
) => {
  const { clientId, requestURI } = startFlowFromQR(code);
  const { rpConf } = await evaluateRelyingPartyTrust(clientId, { appFetch });
  const options = { walletInstanceAttestation, appFetch };
  const { requestObject } = await getRequestObject(requestURI, rpConf, {
    ...options,
    wiaCryptoContext: keys.wallet
  });
  const claims = ["document_number", "given_name"];
  return sendAuthorizationResponse(
    requestObject,
    rpConf,
    [credential, claims, keys.licence],
    options
  );
};

const readCode = async () => (await fetch(`${backend.url}/dorvan/verifier/code`)).text();

const walk = async (appFetch = network, ask = confirm, code?: string) => {
  await createWalletInstance({ integrityContext, ...providerOf(appFetch) });
  const attestation = await attest(appFetch);
  const identity = await obtainIdentity(attestation, appFetch, ask);
  const licence = await obtainLicence(attestation, identity.credential, appFetch);
  const status = await verifyAndParseStatusAttestation(
    licence.issuerConf,
    await statusAttestation(licence.issuerConf, licence.credential, keys.licence, appFetch),
    { credential: licence.credential, credentialCryptoContext: keys.licence }
  );
  const answer = await present(
    code ?? (await readCode()),
    licence.credential,
    attestation,
    appFetch
  );
  await revokeCurrentWalletInstance(providerOf(appFetch));
  return { identity, licence, status, answer };
};

const failureOf = (work: Promise<unknown>): Promise<unknown> =>
  work.then(
    () => undefined,
    (error: unknown) => error
  );

it("a registered wallet gets identity, licence and status, and shows two claims", async () => {
  const { identity, licence, status, answer } = await walk();
  const issuerKey = ({ issuerConf }: typeof identity) =>
    issuerConf.openid_credential_issuer.jwks.keys[0]!;
  const { pid } = await verifyPid(identity.credential, issuerKey(identity));
  await expect(verifyPid(identity.credential, issuerKey(licence))).rejects.toThrow();
  expect(pid.claims).toMatchObject({ familyName: "Rossi", taxIdCode: `TINIT-${mariaRossi}` });
  expect(status.parsedStatusAttestation.payload.exp).toBeGreaterThan(Date.now() / 1000);
  const [itself = ""] = licence.credential.split("~");
  await expect(
    verifyAndParseStatusAttestation(
      licence.issuerConf,
      { statusAttestation: itself },
      { credential: licence.credential, credentialCryptoContext: keys.licence }
    )
  ).rejects.toThrow("credential_hash");
  const { issuerConf, credential } = licence;
  const word = await statusAttestation(issuerConf, credential, keys.licence, network);
  const verifyFor = (credentialCryptoContext: CryptoContext, of: string) =>
    verifyAndParseStatusAttestation(issuerConf, word, { credential: of, credentialCryptoContext });
  await expect(verifyFor(keys.identity, credential)).rejects.toThrow("holder binding");
  await expect(verifyFor(keys.licence, identity.credential)).rejects.toThrow("another credential");
  expect(answer.status).toBe("OK");
  const { document_number, given_name } = licence.parsedCredential;
  expect(backend.verifier.state.presented).toEqual({
    document_number: document_number?.value,
    given_name: given_name?.value
  });
  // its last step was answered with an empty text, said to be JSON
  await expect(attest(network)).rejects.toBeInstanceOf(errors.WalletInstanceRevokedError);
});

it("a licence says the same in both formats", async () => {
  await createWalletInstance({ integrityContext, ...providerOf(network) });
  const attestation = await attest(network);
  const { credential } = await obtainIdentity(attestation, network, confirm);
  const read = async (format: "vc+sd-jwt" | "vc+mdoc-cbor") => {
    backend.documentIssuer.state.format = format;
    const { parsedCredential } = await obtainLicence(attestation, credential, network);
    return parsedCredential;
  };
  const { family_name, birth_date, portrait } = await read("vc+sd-jwt");
  expect(await read("vc+mdoc-cbor")).toMatchObject({ family_name, birth_date, portrait });
});

it("the federation vouches for a member, and renews its word, but not for who stands too low", async () => {
  const addressOf = (name: string) => `${backend.url}/dorvan/federation/${name}`;
  const climb = (...names: ReadonlyArray<string>) =>
    Promise.all(
      names.map(addressOf).map((id, i, ids) => {
        const subject = ids[i - 1];
        return subject ? getSignedEntityStatement(id, subject) : getSignedEntityConfiguration(id);
      })
    );
  const anchor = await getTrustAnchorEntityConfiguration(addressOf("anchor"));
  backend.federation.state.lifetime = "-3600";
  const old = await climb("member", "registry", "anchor");
  backend.federation.state.lifetime = "86400";
  await expect(verifyTrustChain(anchor, old, { renewOnFail: false })).rejects.toThrow("EXPIRED");
  expect(await verifyTrustChain(anchor, old)).toHaveLength(3);
  const long = await climb("remote", "branch", "registry", "anchor");
  await expect(verifyTrustChain(anchor, long)).rejects.toThrow("allows no such entity");
});

type Failure = abstract new (...parts: never) => Error;

describe("each refusal has its class", () => {
  const provider = (answer: RunningBackend["walletProvider"]["state"]["nextAnswer"]) => () => {
    backend.walletProvider.state.nextAnswer = answer;
  };
  const identity = (course: RunningBackend["identityIssuer"]["state"]["course"]) => () => {
    backend.identityIssuer.state.course = course;
  };
  const licence = (course: RunningBackend["documentIssuer"]["state"]["course"]) => () => {
    backend.documentIssuer.state.course = course;
  };
  const flaw = (name: RunningBackend["documentIssuer"]["state"]["flaw"]) => () => {
    backend.documentIssuer.state.flaw = name;
  };
  const status = (answer: RunningBackend["documentIssuer"]["state"]["status"]) => () => {
    backend.documentIssuer.state.status = answer;
  };
  const verifier = (name: RunningBackend["verifier"]["state"]["flaw"]) => () => {
    backend.verifier.state.flaw = name;
  };
  /** of a gateway before the issuer */
  const missingPage = (step: string) => () =>
    backend.addFault({
      path: `/dorvan/attestation-provider/${step}`,
      kind: "status",
      status: 404,
      body: "<html>Not Found</html>"
    });
  const noKey = errors.NoSuitableKeysFoundInEntityConfiguration;

  it.each<[message: string, Failure, order: () => void]>([
    ["integrity check", errors.WalletInstanceCreationIntegrityError, provider("integrity")],
    ["500", errors.WalletInstanceCreationError, provider("other")],
    ["status 201, not 400", errors.UnexpectedStatusCodeError, identity("request")],
    ["access_denied", errors.AuthorizationIdpError, identity("denied")],
    ["status 200, not 400", errors.UnexpectedStatusCodeError, identity("code")],
    ["c_nonce", errors.ValidationFailed, identity("shortToken")],
    ["does not contain the requested", errors.ValidationFailed, identity("otherToken")],
    ["Invalid status found", errors.CredentialNotEntitledError, identity("notEntitled")],
    ["[response status code: 500]", errors.CredentialRequestError, identity("failure")],
    ["[response status code: 404]", errors.CredentialRequestError, missingPage("credential")],
    ["synchronously", errors.CredentialIssuingNotSynchronousError, licence("later")],
    ["Request Object signature verification", noKey, licence("unknownKey")],
    ["SIGNATURE", errors.ZelvoWalletError, licence("foreignRequest")],
    ["Request Object validation failed", errors.ValidationFailed, licence("shortRequest")],
    ["status 200, not 400", errors.UnexpectedStatusCodeError, licence("presentation")],
    ["Response Uri validation failed", errors.ValidationFailed, licence("noRedirect")],
    ["Unable to obtain JWT", errors.ValidationFailed, licence("emptyPage")],
    ["access_denied", errors.AuthorizationIdpError, licence("denied")],
    ["SIGNATURE", errors.ZelvoWalletError, flaw("signature")],
    ["doesn't announce", errors.ZelvoWalletError, flaw("claim")],
    ["another key", errors.ZelvoWalletError, flaw("holder")],
    ["EXPIRED", errors.ZelvoWalletError, flaw("date")],
    ["lacks a claim", errors.ZelvoWalletError, flaw("missing")],
    ["Invalid status found", errors.StatusAttestationInvalid, status("invalid")],
    ["[response status code: 500]", errors.StatusAttestationError, status("failure")],
    ["[response status code: 404]", errors.StatusAttestationError, missingPage("status")],
    ["Failed to verify status", errors.ZelvoWalletError, status("foreign")],
    ["clientId", errors.AuthRequestDecodeError, verifier("code")],
    ["another relying party", errors.ZelvoWalletError, verifier("identity")],
    ["Request Object signature verification", noKey, verifier("unknownKey")],
    ["SIGNATURE", errors.ZelvoWalletError, verifier("signature")],
    ["nonce", Error, verifier("request")],
    ["Encrypt with RP public key", noKey, verifier("noEncryption")],
    ["status 200, not 400", errors.UnexpectedStatusCodeError, verifier("answer")]
  ])("%s", async (message, expected, order) => {
    order();
    const failure = await failureOf(walk());
    expect(failure).toBeInstanceOf(expected);
    expect(String(failure)).toContain(message);
  });

  it.each([
    ["revoked", errors.WalletInstanceRevokedError],
    ["unknown", errors.WalletInstanceNotFoundError],
    ["integrity", errors.WalletInstanceIntegrityFailedError],
    ["other", errors.WalletInstanceAttestationIssuingError]
  ] as const)("no attestation: %s", async (answer, expected) => {
    await createWalletInstance({ integrityContext, ...providerOf(network) });
    provider(answer)();
    const failure = await failureOf(attest(network));
    expect(failure).toBeInstanceOf(expected);
    expect(failure).toMatchObject({ claim: expect.stringContaining(`problems/${answer}`) });
  });
});

it("the hardware key vouches for nothing when the provider sends no nonce", async () => {
  const asked = jest.spyOn(integrityContext, "getAttestation");
  const signed = jest.spyOn(integrityContext, "getHardwareSignatureWithAuthData");
  const appFetch = async () => Response.json({ title: "Busy" });
  await expect(createWalletInstance({ integrityContext, ...providerOf(appFetch) })).rejects.toThrow(
    "nonce"
  );
  await expect(attest(appFetch)).rejects.toThrow("nonce");
  expect([asked, signed].flatMap(({ mock }) => mock.calls)).toEqual([]);
});

interface Answer {
  readonly text: string;
  readonly status: number;
  readonly type: string;
}

const responseOf = ({ text, status, type }: Answer) =>
  new Response(text, { status, headers: { "content-type": type } });

/** Gives each text of a JSON answer to `change`; any other answer is one text. */
const changeTexts = (text: string, change: (value: string) => unknown): string => {
  try {
    return JSON.stringify(
      JSON.parse(text, (_, value) => (typeof value === "string" ? change(value) : value))
    );
  } catch {
    return String(change(text));
  }
};
const half = (text: string) => text.slice(0, text.length / 2);

const spoilers: Readonly<Record<string, (answer: Answer) => Partial<Answer>>> = {
  "cut in half": ({ text }) => ({ text: half(text) }),
  "a quote lost": ({ text }) => ({ text: text.replace(':"', ":") }),
  "other JSON": ({ text }) => ({ text: JSON.stringify({ answer: text }) }),
  "lists for texts": ({ text }) => ({ text: changeTexts(text, value => [value]) }),
  "each text cut in half": ({ text }) => ({ text: changeTexts(text, half) }),
  "a page": ({ text }) => ({ text: `<html><body>${text}</body></html>`, type: "text/html" }),
  "a failure": () => ({ status: 500 })
};

/** Pieces that stand in no error by chance: of codes, tokens and numbers, not of words. */
const piecesOf = (text: string) =>
  Array.from({ length: Math.max(0, text.length - 9) }, (_, i) => text.slice(i, i + 10)).filter(
    piece => /\d/.test(piece)
  );

/** Whatever stands in the answers, also in the tokens among them. */
const contentsOf = (answers: ReadonlyArray<Answer>) => {
  const pieces = new Set<string>();
  const add = (text: string) => {
    for (const piece of piecesOf(text)) {
      pieces.add(piece);
    }
    for (const segment of text.split(/[.~]/)) {
      const decoded = Buffer.from(segment, "base64url").toString();
      if (/^[{[]/.test(decoded)) {
        changeTexts(decoded, add);
      }
    }
  };
  for (const { text } of answers) {
    changeTexts(text, add);
  }
  return pieces;
};

it("whichever answer is spoilt, no error shows what the answers held", async () => {
  const answers: Array<Answer> = [];
  const recorded =
    (ask: Fetch): Fetch =>
    async (url, init) => {
      const response = await ask(url, init);
      const text = await response.text();
      const type = response.headers.get("content-type") ?? "";
      // without a text, the status may be one that allows none
      answers.push({ text, type, status: text === "" ? 200 : response.status });
      return responseOf(answers.at(-1)!);
    };
  const code = await readCode();
  await walk(recorded(network), recorded(confirm), code);
  // what entities say of themselves is no secret
  const contents = contentsOf(answers.filter(({ type }) => !type.includes("entity-statement")));

  /** The same way again: the answers are those of the first time, but for one. */
  const walkAgain = (spoilt?: number, spoil = spoilers["a failure"]!) => {
    const next = answers
      .map((answer, i) => (i === spoilt ? { ...answer, ...spoil(answer) } : answer))
      .values();
    const replay: Fetch = async () => responseOf(next.next().value!);
    return failureOf(walk(replay, replay, code));
  };
  expect(await walkAgain()).toBeUndefined();

  for (const [i, { text }] of answers.entries()) {
    for (const [name, spoil] of Object.entries(spoilers)) {
      const failure = await walkAgain(i, spoil);
      const shown = inspect(failure, { depth: 9 }).replace(/^ +at .*$/gm, "");
      const leaks = piecesOf(shown).filter(piece => contents.has(piece));
      expect({ i, name, leaks }).toEqual({ i, name, leaks: [] });
      expect(shown).not.toContain("Rossi");
      if (name === "a failure" || (name === "other JSON" && text !== "")) {
        expect(failure).toBeDefined();
      }
    }
  }
});
