/** The citizen proves who they are at an identity provider, outside of the app. */
import { links } from "@/platform/links";
import { AuthorizationError, OperationAbortedError } from "@/walletProtocol/errors";
import { encodeForm } from "@/walletProtocol/requests";
import type { IssuerConf } from "@/walletProtocol/trust/shapes";
import { createAbortPromiseFromSignal, until } from "@/walletProtocol/waiting";
import { type AuthorizationResult, parseRedirect } from "./authorizationResponse";

export interface AuthorizationContext {
  /** opens the page, and gives the address that it returned to */
  readonly authorize: (url: string, redirectScheme: string) => Promise<string>;
}

/** as long as issuers wait for the citizen */
const MOST_SECONDS = 600;

/** What the task gives, unless the signal fires, or has fired, before. */
const unlessAborted = async <A>(task: () => Promise<A>, signal?: AbortSignal): Promise<A> => {
  const abort = signal && createAbortPromiseFromSignal(signal);
  const failure = abort?.listen().then((): never => {
    throw new OperationAbortedError("DefaultQueryModeAuthorization");
  });
  try {
    return await Promise.race([
      ...(failure ? [failure] : []),
      ...(signal?.aborted ? [] : [task()])
    ]);
  } finally {
    abort?.remove();
  }
};

/** The address that another app, or the system's browser, opens this app with. */
const waitForRedirect = async (url: string, redirectUri: string, signal?: AbortSignal) => {
  let redirectUrl: string | undefined;
  let isOver = false;
  const unsubscribe = links.onUrl(opened => {
    if (opened.includes(redirectUri)) {
      redirectUrl = opened;
    }
  });
  try {
    await unlessAborted(async () => {
      await links.open(url);
      await until(() => isOver || redirectUrl !== undefined, MOST_SECONDS);
    }, signal);
  } finally {
    isOver = true;
    unsubscribe();
  }
  if (redirectUrl === undefined) {
    throw new AuthorizationError("Invalid authentication redirect url");
  }
  return redirectUrl;
};

export const completeUserAuthorizationWithQueryMode = async (
  issuerRequestUri: string,
  clientId: string,
  issuerConf: IssuerConf,
  /** names the identity provider */
  idpHint: string,
  redirectUri: string,
  authorizationContext?: AuthorizationContext,
  signal?: AbortSignal
): Promise<AuthorizationResult> => {
  const url = getAuthUrl(issuerConf, clientId, issuerRequestUri, idpHint);
  if (authorizationContext === undefined) {
    return parseRedirect(await waitForRedirect(url, redirectUri, signal));
  }
  const scheme = new URL(redirectUri).protocol.slice(0, -1);
  const open = () =>
    authorizationContext.authorize(url, scheme).catch((error: unknown): never => {
      throw new AuthorizationError(error instanceof Error ? error.message : String(error));
    });
  return parseRedirect(await unlessAborted(open, signal));
};

/** The page at which the citizen's identity provider takes over. */
export const getAuthUrl = (
  { oauth_authorization_server }: IssuerConf,
  clientId: string,
  issuerRequestUri: string,
  idpHint: string
): string =>
  `${oauth_authorization_server.authorization_endpoint}?${encodeForm([
    ["client_id", clientId],
    ["request_uri", issuerRequestUri],
    ["idphint", idpHint]
  ])}`;
