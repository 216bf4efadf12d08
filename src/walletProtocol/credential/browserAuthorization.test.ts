import { openedLinks } from "@/platform/links";
import { deliverLink } from "@/platform/simulated/incomingLinks";
import { resetPhone } from "@/platform/simulated/phone";
import type { IssuerConf } from "@/walletProtocol/trust/shapes";
import { completeUserAuthorizationWithQueryMode } from "./browserAuthorization";

const REDIRECT = "https://wallet.example/cb";
const issuerConf = {
  oauth_authorization_server: { authorization_endpoint: "https://issuer.example/authorize" }
} as IssuerConf;

const authorize = (signal?: AbortSignal) => {
  const end = completeUserAuthorizationWithQueryMode(
    "urn:1",
    "client",
    issuerConf,
    "cie",
    REDIRECT,
    undefined,
    signal
  );
  // a failure may come before the test looks
  end.catch(() => undefined);
  return end;
};

beforeEach(async () => {
  await resetPhone();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

it("the answer counts after 9 min in another app, and just after the time is over", async () => {
  for (const wait of [540_000, 600_500]) {
    const end = authorize();
    await jest.advanceTimersByTimeAsync(wait);
    deliverLink("zelvoit://main/messages");
    deliverLink(`${REDIRECT}?code=c&state=s`);
    await jest.advanceTimersByTimeAsync(1000);
    await expect(end).resolves.toEqual({ code: "c", state: "s" });
  }
  expect(openedLinks.get()[0]).toBe(
    "https://issuer.example/authorize?client_id=client&request_uri=urn%3A1&idphint=cie"
  );
});

it("without an answer it ends, and a refusal says so", async () => {
  const silent = authorize();
  await jest.advanceTimersByTimeAsync(605_000);
  await expect(silent).rejects.toThrow("Invalid authentication redirect url");

  const refused = authorize();
  await jest.advanceTimersByTimeAsync(0);
  deliverLink(`${REDIRECT}?error=access_denied&error_description=no`);
  await jest.advanceTimersByTimeAsync(1000);
  await expect(refused).rejects.toMatchObject({ error: "access_denied", errorDescription: "no" });
});

it("a cancel counts in the system's browser too, also before it opens", async () => {
  const authorizationContext = { authorize: jest.fn(() => new Promise<string>(() => undefined)) };
  const controller = new AbortController();
  const open = () =>
    completeUserAuthorizationWithQueryMode(
      "urn:1",
      "client",
      issuerConf,
      "spid",
      REDIRECT,
      authorizationContext,
      controller.signal
    ).catch((error: Error) => error.name);
  const waiting = open();
  await jest.advanceTimersByTimeAsync(1000);
  controller.abort();
  expect(await waiting).toBe("OperationAbortedError");
  expect(await open()).toBe("OperationAbortedError");
  expect(authorizationContext.authorize).toHaveBeenCalledTimes(1);
});

it.each(["before", "during"])("a cancel %s the wait ends it, and nothing goes on", async moment => {
  const controller = new AbortController();
  if (moment === "before") {
    controller.abort();
  }
  const end = authorize(controller.signal);
  await jest.advanceTimersByTimeAsync(1000);
  controller.abort();
  await expect(end).rejects.toMatchObject({ operation: "DefaultQueryModeAuthorization" });
  await jest.advanceTimersByTimeAsync(1000);
  expect(jest.getTimerCount()).toBe(0);
  expect(openedLinks.get()).toHaveLength(moment === "before" ? 0 : 1);
});
