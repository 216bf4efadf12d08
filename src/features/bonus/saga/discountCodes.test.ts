import { mariaRossi } from "@/../backends/data/citizens";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { logIn, switchOn } from "@/../tests/launchedApp";
import { type SignedIn, signedIn } from "@/../tests/signedIn";
import * as config from "@/app/config";
import type { Discount } from "@/features/bonus/api/merchants";
import { dodSelectedDiscountCodeSelector } from "@/features/bonus/store/merchants";
import {
  dodCodeFromBucket,
  dodGenerateOtp,
  selectMerchantDiscount
} from "@/features/bonus/store/merchantsActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import {
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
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
    onError: () => heard.push("failure")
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

  it.each<readonly [string, object, object]>([
    ["is none when it is empty", { status: 200, body: { code: "" } }, { kind: "notFound" }],
    ["is none when the pool is", { status: 404 }, { kind: "notFound" }],
    ["may be withheld", { status: 410 }, { kind: "unhandled" }]
  ])("%s", async (_, fault, payload) => {
    backend.addFault({ path: POOLS, kind: "status", ...fault });
    const { heard, ...told } = callbacks();
    const answer = await session.ask(
      dodCodeFromBucket.request({ discountId: FULL_POOL, ...told }),
      dodCodeFromBucket.success.match
    );
    expect(answer.payload).toEqual(payload);
    expect({ heard, shown: shown() }).toEqual({ heard: ["failure"], shown: undefined });
  });

  it("counts only for the discount that is open", async () => {
    backend.addFault({ path: "/api/v1/dod/otp", kind: "slow", delayMs: 50, times: 1 });
    backend.addFault({ path: POOLS, kind: "slow", delayMs: 50, times: 1 });
    const { heard, ...told } = callbacks();
    const { dispatch, getState } = session.store;
    dispatch(dodGenerateOtp.request(told));
    dispatch(dodCodeFromBucket.request({ discountId: FULL_POOL, ...told }));
    dispatch(selectMerchantDiscount({ id: "another one" } as unknown as Discount));
    const { otp, bucket } = getState().bonus.dod;
    expect([otp.data.kind, bucket.data.kind]).toEqual(["undefined", "undefined"]);

    const later = callbacks();
    const answer = await session.ask(dodGenerateOtp.request(later), dodGenerateOtp.success.match);
    await session.until(() => shown() !== undefined);
    expect(shown()).toBe(answer.payload.code);
    expect([heard, later.heard]).toEqual([[], ["code"]]);
    expect(getState().bonus.dod.bucket.data.kind).toBe("undefined");
  });
});

it("the last code of a pool outlives an expired session, and is given once", async () => {
  const phone = await switchOn();
  const app = await phone.launch();
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  await logIn(app);
  phone.backend.expireSessions();
  const { heard, ...told } = callbacks();
  app.dispatch(dodCodeFromBucket.request({ discountId: LAST_CODE, ...told }));
  await app.until(() => app.events.includes(askUserToRefreshSessionToken.request.type));
  app.dispatch(askUserToRefreshSessionToken.success("yes"));
  await app.until(() => app.events.includes(identificationRequest.type));
  app.dispatch(identificationSuccess({ isBiometric: false }));
  await app.until(() => heard.length > 0);
  const code = dodSelectedDiscountCodeSelector(app.store.getState());
  expect({ heard, code }).toEqual({ heard: ["code"], code: expect.stringMatching(/./) });

  app.dispatch(dodCodeFromBucket.request({ discountId: LAST_CODE, ...told }));
  await app.until(() => heard.length > 1);
  expect(heard).toEqual(["code", "failure"]);
  expect(phone.backend.requests(POOLS).map(({ status }) => status)).toEqual([401, 200, 404]);
  await phone.off();
});
