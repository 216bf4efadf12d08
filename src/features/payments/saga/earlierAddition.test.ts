import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { StartupStatusEnum } from "@/app/store/startupActions";
import {
  selectMethodPage,
  selectPaymentOnboardingRptIdToResume
} from "@/features/payments/store/methods";
import {
  paymentsOnboardingPageOpenedAction,
  paymentsOnboardingScreenLeftAction
} from "@/features/payments/store/methodsActions";
import { PaymentsOnboardingRoutes } from "@/features/payments/store/routes";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { sessionExpired } from "@/session/store/authenticationActions";
import { identificationSuccess } from "@/session/store/identificationActions";

const rptId = "90000000019302000000000000001";

let phone: Awaited<ReturnType<typeof switchOn>>;
beforeEach(async () => {
  phone = await switchOn();
});
afterEach(() => phone.off());

const link = "zelvowallet://pagine.example/wallets/outcomes";

const launchAgain = async () => {
  const app = await phone.launch();
  app.dispatch(applicationChangeState("active"));
  return app;
};
const asksForCode = async () => {
  const app = await launchAgain();
  await app.until(({ identification }) => identification.progress.kind === "started");
  return app;
};
const unlock = async (app: LaunchedApp) =>
  app.dispatch(identificationSuccess({ isBiometric: false }));
const logInAgain = async (app: LaunchedApp) => {
  await app.signIn();
  await app.shows(ROUTES.ONBOARDING_FINGERPRINT);
  app.dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false }));
};

it.each<
  [
    string,
    wait: (first: LaunchedApp) => Promise<LaunchedApp>,
    comeIn: (app: LaunchedApp) => Promise<unknown>
  ]
>([
  ["has outlasted the app, and ends before the unlock code", asksForCode, unlock],
  [
    "has outlasted the app, and ends before the next login",
    async () => {
      phone.backend.revokeSessions();
      const app = await launchAgain();
      await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
      return app;
    },
    logInAgain
  ],
  [
    "has outlasted its session, and ends before the next login",
    async first => {
      const { launchUrl }: typeof import("@/platform/links") = require("@/platform/links");
      // an earlier page's
      launchUrl.set(`${link}?outcome=2`);
      first.dispatch(sessionExpired());
      await first.startup(StartupStatusEnum.NOT_AUTHENTICATED);
      return first;
    },
    logInAgain
  ],
  [
    "has outlasted its screen",
    async first => {
      first.dispatch(paymentsOnboardingScreenLeftAction());
      return first;
    },
    async () => undefined
  ]
])("an addition that %s, is still told, be it by the next run", async (_, wait, comeIn) => {
  const first = await phone.launch();
  await logIn(first);
  first.dispatch(applicationChangeState("active"));
  first.dispatch(paymentsOnboardingPageOpenedAction({ knownIds: ["w0"], rptId }));
  await first.flush();

  const app = await wait(first);
  const { deliverLink }: typeof import("@/platform/simulated/incomingLinks") =
    // the running app's
    require("@/platform/simulated/incomingLinks");
  // the link that ended the addition before
  deliverLink(`${link}?outcome=0&walletId=w0`);
  deliverLink(`${link}?outcome=0&walletId=w1`);
  await comeIn(app);
  const isTold = async ({ shows, store }: LaunchedApp) => {
    await shows(PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_SELECT_METHOD);
    expect(selectPaymentOnboardingRptIdToResume(store.getState())).toBe(rptId);
    expect(selectMethodPage(store.getState())?.end).toEqual({ outcome: "0", walletId: "w1" });
  };
  await isTold(app);

  // the app ends before the screen has opened
  await app.flush();
  const next = await asksForCode();
  await unlock(next);
  await isTold(next);
});
