/** The wallet against the stand-ins of its provider, its issuers and a verifier, which check every proof. */
import { mariaRossi } from "@/../backends/data/citizens";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { getIntegrityContext } from "@/features/dorvan/integrity";
import { keyStore } from "@/platform/keyStore";
import { authorizeAccess } from "./credential/accessToken";
import {
  evaluateIssuerTrust,
  startUserAuthorization,
  type UserAuthorization
} from "./credential/authorizationRequest";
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
import { createCryptoContextFor } from "./keys";
import type { IssuerConf } from "./trust/shapes";
import { getAttestation } from "./walletProvider/attestation";
import { createWalletInstance, revokeCurrentWalletInstance } from "./walletProvider/instance";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(() => backend.reset());

type Fetch = (url: string, init?: RequestInit) => Promise<Response>;

const redirectUri = "zelvowallet://credential";

const open = async (appFetch: Fetch = fetch) => {
  const token = await backend.signIn(mariaRossi, await keyStore.generate("device"));
  const provider = {
    walletProviderBaseUrl: `${backend.url}/dorvan/wallet-provider`,
    appFetch: (url: string, init: RequestInit = {}) =>
      appFetch(url, { ...init, headers: { ...init.headers, Authorization: `Bearer ${token}` } })
  };
  await Promise.all(["hardware", "wallet", "proof", "eid", "licence"].map(keyStore.generate));
  const [wiaCryptoContext, dPopCryptoContext] = [
    createCryptoContextFor("wallet"),
    createCryptoContextFor("proof")
  ];
  const integrityContext = getIntegrityContext("hardware");

  const register = () => createWalletInstance({ ...provider, integrityContext });
  const attest = () => getAttestation({ ...provider, wiaCryptoContext, integrityContext });

  const obtain = async (
    issuerConf: IssuerConf,
    { clientId, codeVerifier, credentialDefinition }: UserAuthorization,
    code: string,
    walletInstanceAttestation: string,
    keyTag: string
  ) => {
    const { accessToken } = await authorizeAccess(
      issuerConf,
      code,
      clientId,
      redirectUri,
      codeVerifier,
      { walletInstanceAttestation, wiaCryptoContext, dPopCryptoContext, appFetch }
    );
    const credentialCryptoContext = createCryptoContextFor(keyTag);
    const { credential, format } = await obtainCredential(
      issuerConf,
      accessToken,
      clientId,
      credentialDefinition,
      { credentialCryptoContext, dPopCryptoContext, appFetch }
    );
    const { parsedCredential } = await verifyAndParseCredential(issuerConf, credential, format, {
      credentialCryptoContext
    });
    return { credential, parsedCredential, credentialCryptoContext, issuerConf };
  };

  const start = async (issuer: string, type: string, walletInstanceAttestation: string) => {
    const { issuerConf } = await evaluateIssuerTrust(`${backend.url}/dorvan/${issuer}`, {
      appFetch
    });
    const authorization = await startUserAuthorization(issuerConf, type, {
      walletInstanceAttestation,
      redirectUri,
      wiaCryptoContext,
      appFetch
    });
    return { issuerConf, authorization };
  };

  const identify = async (attestation: string) => {
    const { issuerConf, authorization } = await start(
      "identity-provider",
      "PersonIdentificationData",
      attestation
    );
    const { code } = await completeUserAuthorizationWithQueryMode(
      authorization.issuerRequestUri,
      authorization.clientId,
      issuerConf,
      "https://provider.example",
      redirectUri,
      {
        // the citizen finds themselves on the provider's page
        authorize: async url => {
          const page = await (await fetch(url)).text();
          const [, link = ""] = /href="([^"]*citizen=[^"]*)"/.exec(page) ?? [];
          const end = await fetch(link.replaceAll("&amp;", "&"), { redirect: "manual" });
          return end.headers.get("location") ?? "";
        }
      }
    );
    return obtain(issuerConf, authorization, code, attestation, "eid");
  };

  const license = async (
    attestation: string,
    { credential, credentialCryptoContext }: Awaited<ReturnType<typeof identify>>
  ) => {
    const { issuerConf, authorization } = await start("attestation-provider", "MDL", attestation);
    const { issuerRequestUri, clientId } = authorization;
    const request = await getRequestedCredentialToBePresented(
      issuerRequestUri,
      clientId,
      issuerConf,
      appFetch
    );
    const { code } = await completeUserAuthorizationWithFormPostJwtMode(request, {
      wiaCryptoContext,
      pidCryptoContext: credentialCryptoContext,
      pid: credential,
      walletInstanceAttestation: attestation,
      appFetch
    });
    return obtain(issuerConf, authorization, code, attestation, "licence");
  };

  type Document = Awaited<ReturnType<typeof license>>;

  const askStatus = async ({ issuerConf, credential, credentialCryptoContext }: Document) =>
    verifyAndParseStatusAttestation(
      issuerConf,
      await statusAttestation(issuerConf, credential, credentialCryptoContext, appFetch),
      { credential, credentialCryptoContext }
    );

  const present = async (
    walletInstanceAttestation: string,
    { credential, credentialCryptoContext }: Document
  ) => {
    const code = await (await fetch(`${backend.url}/dorvan/verifier/code`)).text();
    const { clientId, requestURI } = startFlowFromQR(code);
    const { rpConf } = await evaluateRelyingPartyTrust(clientId, { appFetch });
    const options = { wiaCryptoContext, walletInstanceAttestation, appFetch };
    const { requestObject } = await getRequestObject(requestURI, rpConf, options);
    const claims = ["given_name", "document_number"];
    return sendAuthorizationResponse(
      requestObject,
      rpConf,
      [credential, claims, credentialCryptoContext],
      options
    );
  };

  return {
    register,
    attest,
    identify,
    license,
    askStatus,
    present,
    revoke: () => revokeCurrentWalletInstance(provider)
  };
};

const walk = async (appFetch?: Fetch) => {
  const wallet = await open(appFetch);
  await wallet.register();
  const attestation = await wallet.attest();
  const eid = await wallet.identify(attestation);
  const licence = await wallet.license(attestation, eid);
  await wallet.askStatus(licence);
  await wallet.present(attestation, licence);
  await wallet.revoke();
  return { eid, licence };
};

it("registers, brings identity and licence, proves their status, and shows two claims", async () => {
  const { eid, licence } = await walk();
  expect(eid.parsedCredential.tax_id_code?.value).toContain(mariaRossi);
  expect(licence.parsedCredential.family_name?.value).toBe("Rossi");
  expect(Object.keys(backend.verifier.state.presented ?? {}).sort()).toEqual([
    "document_number",
    "given_name"
  ]);
});

it.each([
  ["revoked", "WalletInstanceRevokedError"],
  ["unknown", "WalletInstanceNotFoundError"],
  ["integrity", "WalletInstanceIntegrityFailedError"],
  ["other", "WalletInstanceAttestationIssuingError"]
] as const)("an attestation that is refused (%s) fails as %s", async (answer, name) => {
  const wallet = await open();
  await wallet.register();
  backend.walletProvider.state.nextAnswer = answer;
  await expect(wallet.attest()).rejects.toMatchObject({ name });
});

it("a registration that is refused says why; without a nonce there is none", async () => {
  const wallet = await open();
  backend.walletProvider.state.nextAnswer = "integrity";
  await expect(wallet.register()).rejects.toMatchObject({
    name: "WalletInstanceCreationIntegrityError"
  });
  backend.addFault({ path: "*/nonce", kind: "status", status: 200, body: {}, times: 1 });
  await expect(wallet.register()).rejects.toThrow("nonce");
  expect(backend.requests("/dorvan/wallet-provider/wallet-instances")).toHaveLength(1);
});

it.each([
  ["later", "CredentialIssuingNotSynchronousError"],
  ["notEntitled", "CredentialNotEntitledError"],
  ["failure", "CredentialRequestError"]
] as const)("a licence that isn't issued (%s) fails as %s", async (course, name) => {
  const wallet = await open();
  await wallet.register();
  const attestation = await wallet.attest();
  const eid = await wallet.identify(attestation);
  backend.documentIssuer.state.course = course;
  await expect(wallet.license(attestation, eid)).rejects.toMatchObject({ name });
});

/** Pieces of tokens, codes and claims that an answer holds. */
const secretsOf = (text: string) =>
  [
    text,
    ...[...text.matchAll(/[\w-]{40,}/g)].map(([part]) => Buffer.from(part, "base64url").toString())
  ]
    .flatMap(part => [...part.matchAll(/[\w-]{24,}|Rossi|Maria/g)])
    .map(([secret]) => secret);

it("whatever answer is spoilt, no error shows a token, a code or a claim", async () => {
  const answers: Array<string> = [];
  await walk(async (url, init) => {
    const answer = await fetch(url, init);
    answers.push(await answer.clone().text());
    return answer;
  });
  const spoilt: ReadonlyArray<(text: string) => readonly [text: string, status?: number]> = [
    text => [text.slice(0, text.length / 2)],
    text => [JSON.stringify({ error: text })],
    text => [text, 500]
  ];
  let failures = 0;
  for (let i = 0; i < answers.length; i++) {
    for (const spoil of spoilt) {
      let count = 0;
      const met: Array<string> = [];
      const failure: unknown = await walk(async (url, init) => {
        const answer = await fetch(url, init);
        const text = await answer.clone().text();
        met.push(text);
        if (count++ !== i) {
          return answer;
        }
        const [body, status = answer.status] = spoil(text);
        return new Response(status === 204 ? null : body, { status, headers: answer.headers });
      }).catch((error: unknown) => error);
      if (failure instanceof Error) {
        failures++;
        const shown = JSON.stringify([String(failure), failure.stack, failure]);
        const secrets = new Set(met.flatMap(secretsOf));
        expect([...secrets].filter(secret => shown.includes(secret))).toEqual([]);
      }
    }
  }
  // only the last answers, of which nothing is read, may be as they like
  expect(failures).toBeGreaterThanOrEqual(3 * (answers.length - 2));
});
