import { mariaRossi } from "@/../backends/data/citizens";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { holdAnswer, untilAnswered } from "@/../tests/answers";
import { unlock } from "@/../tests/documentWallet";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { type SignedIn, signedIn } from "@/../tests/signedIn";
import * as config from "@/app/config";
import { ROUTES } from "@/app/store/routes";
import { StartupStatusEnum } from "@/app/store/startupActions";
import type { Discount } from "@/features/bonus/api/merchants";
import { dodSelectedDiscountCodeSelector } from "@/features/bonus/store/merchants";
import {
  dodCodeFromBucket,
  dodCodeFromBucketReset,
  dodGenerateOtp,
  resetMerchantDiscountCode,
  selectMerchantDiscount
} from "@/features/bonus/store/merchantsActions";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { logoutRequest, sessionExpired } from "@/session/store/authenticationActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { askUserToRefreshSessionToken } from "@/session/store/tokenRefreshActions";
import { watchBonusDodSaga } from "./dod";

const POOLS = "/api/v1/dod/operator-search/discount-bucket-code/*";
const LAST_CODE = "discount-lanterna-premiere";
const FULL_POOL = "discount-lanterna-weekdays";

/** What the discount's page hears. */
const callbacks = () => {
  const heard: Array<string> = [];
  return {
    heard,
    onSuccess: () => heard.push("code"),
    onError: (reason = "failure") => heard.push(reason)
  };
};

describe("a code", () => {
  let backend: RunningBackend;
  let session: SignedIn;
  beforeEach(async () => {
    backend = await startBackend();
    Object.assign(config, { apiUrlPrefix: backend.url });
    backend.youthCard.give(mariaRossi, "ACTIVATED");
    session = await signedIn(backend, watchBonusDodSaga);
  });
  afterEach(async () => {
    session.end();
    await backend.close();
  });
  const shown = () => dodSelectedDiscountCodeSelector(session.store.getState());

  it("is taken from the pool once, however often the button is pressed", async () => {
    const { heard, ...told } = callbacks();
    const ask = dodCodeFromBucket.request({ discountId: FULL_POOL, ...told });
    session.store.dispatch(ask);
    session.store.dispatch(ask);
    await session.until(() => shown() !== undefined);
    expect(heard).toEqual(["code"]);
    expect(backend.requests(POOLS)).toHaveLength(1);
  });

  it.each<readonly [string, object, object, string]>([
    [
      "is none when it is empty",
      { status: 200, body: { code: "" } },
      { kind: "notFound" },
      "notFound"
    ],
    ["is none when the pool is", { status: 404 }, { kind: "notFound" }, "notFound"],
    ["may not be for this citizen", { status: 403 }, { kind: "refused" }, "refused"],
    ["may be withheld", { status: 410 }, { kind: "unhandled" }, "failure"]
  ])("%s", async (_, fault, payload, reason) => {
    backend.addFault({ path: POOLS, kind: "status", ...fault });
    const { heard, ...told } = callbacks();
    const answer = await session.ask(
      dodCodeFromBucket.request({ discountId: FULL_POOL, ...told }),
      dodCodeFromBucket.success.match
    );
    expect(answer.payload).toEqual(payload);
    expect({ heard, shown: shown() }).toEqual({ heard: [reason], shown: undefined });
  });

  it("isn't made for a card that was revoked, which differs from a failure", async () => {
    const { heard, ...told } = callbacks();
    backend.addFault({ path: "/api/v1/dod/otp", kind: "status", status: 500, times: 1 });
    await session.ask(dodGenerateOtp.request(told), dodGenerateOtp.failure.match);
    backend.youthCard.give(mariaRossi, "REVOKED");
    await session.ask(dodGenerateOtp.request(told), dodGenerateOtp.failure.match);
    expect(heard).toEqual(["failure", "refused"]);
  });

  it("counts only for the discount that is open", async () => {
    const paths = ["/api/v1/dod/otp", POOLS];
    const answers = paths.map(path => holdAnswer(backend, { path, times: 1 }));
    const { heard, ...told } = callbacks();
    const { dispatch, getState } = session.store;
    dispatch(dodGenerateOtp.request(told));
    dispatch(dodCodeFromBucket.request({ discountId: FULL_POOL, ...told }));
    dispatch(selectMerchantDiscount({ id: "another one" } as unknown as Discount));
    const { otp, bucket } = getState().bonus.dod;
    expect([otp.data.kind, bucket.data.kind]).toEqual(["PotNone", "undefined"]);
    for (const answer of answers) {
      answer();
    }
    await Promise.all(paths.map(path => untilAnswered(backend, path)));

    const later = callbacks();
    const answer = await session.ask(dodGenerateOtp.request(later), dodGenerateOtp.success.match);
    await session.until(() => shown() !== undefined);
    expect(shown()).toBe(answer.payload.code);
    expect([heard, later.heard]).toEqual([[], ["code"]]);
    expect(getState().bonus.dod.bucket.data.kind).toBe("undefined");
  });

  it("is received from the pool by who has left before it came, and shown when they return", async () => {
    backend.addFault({ path: POOLS, kind: "slow", delayMs: 50, times: 1 });
    const { heard, ...told } = callbacks();
    const ask = dodCodeFromBucket.request({ discountId: LAST_CODE, ...told });
    session.store.dispatch(ask);
    session.store.dispatch(dodCodeFromBucketReset());
    await session.until(({ bonus }) => bonus.dod.bucket.received[LAST_CODE] !== undefined);
    expect({ heard, shown: shown() }).toEqual({ heard: [], shown: undefined });

    session.store.dispatch(ask);
    await session.until(() => shown() !== undefined);
    expect(heard).toEqual(["code"]);
    expect(backend.requests(POOLS).map(({ status }) => status)).toEqual([200, 404]);
  });
});

it("the last code of a pool outlives expired sessions, a restart and the network, until the logout", async () => {
  const phone = await switchOn();
  const first = await phone.launch();
  first.dispatch(setFastLoginOptIn({ enabled: true }));
  await logIn(first);
  const shownIn = async (app: LaunchedApp) => {
    const { heard, ...told } = callbacks();
    app.dispatch(resetMerchantDiscountCode());
    app.dispatch(dodCodeFromBucket.request({ discountId: LAST_CODE, ...told }));
    await app.until(() => heard.length > 0);
    return dodSelectedDiscountCodeSelector(app.store.getState());
  };
  phone.backend.expireSessions();
  const asked = shownIn(first);
  await first.until(() => first.events.includes(askUserToRefreshSessionToken.request.type));
  first.dispatch(askUserToRefreshSessionToken.success("yes"));
  await unlock(first);
  const code = await asked;
  expect(code).toMatch(/./);
  await first.startup(StartupStatusEnum.AUTHENTICATED);
  await first.flush();

  const second = await phone.launch();
  await unlock(second);
  await second.startup(StartupStatusEnum.AUTHENTICATED);
  expect(await shownIn(second)).toBe(code);
  expect(phone.backend.requests(POOLS).map(({ status }) => status)).toEqual([401, 200, 404]);

  second.dispatch(sessionExpired());
  await second.signIn();
  await second.shows(ROUTES.ONBOARDING_FINGERPRINT);
  second.dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false }));
  await second.startup(StartupStatusEnum.AUTHENTICATED);
  phone.backend.addFault({ path: POOLS, kind: "offline" });
  expect(await shownIn(second)).toBe(code);

  second.dispatch(logoutRequest({ withApiCall: true }));
  await second.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  await second.flush();
  const third = await phone.launch();
  expect(third.store.getState().bonus.dod.bucket.received).toEqual({});
  await phone.off();
});
