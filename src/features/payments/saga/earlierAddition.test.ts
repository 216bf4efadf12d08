import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { selectPaymentOnboardingRptIdToResume } from "@/features/payments/store/methods";
import { paymentsOnboardingPageOpenedAction } from "@/features/payments/store/methodsActions";
import { PaymentsOnboardingRoutes } from "@/features/payments/store/routes";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { identificationSuccess } from "@/session/store/identificationActions";

const rptId = "90000000019302000000000000001";

let phone: Awaited<ReturnType<typeof switchOn>>;
beforeEach(async () => {
  phone = await switchOn();
});
afterEach(() => phone.off());

type Step = (app: LaunchedApp) => Promise<unknown>;

it.each<[string, wait: Step, comeIn: Step]>([
  [
    "the unlock code",
    app => app.until(({ identification }) => identification.progress.kind === "started"),
    async app => app.dispatch(identificationSuccess({ isBiometric: false }))
  ],
  [
    "the next login",
    app => {
      phone.backend.revokeSessions();
      return app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    },
    async app => {
      await app.signIn();
      await app.shows(ROUTES.ONBOARDING_FINGERPRINT);
      app.dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false }));
    }
  ]
])(
  "an addition that has outlasted the app, and ends before %s, is told after it",
  async (_, wait, comeIn) => {
    const first = await phone.launch();
    await logIn(first);
    first.dispatch(paymentsOnboardingPageOpenedAction({ knownIds: [], rptId }));
    await first.flush();

    const app = await phone.launch();
    app.dispatch(applicationChangeState("active"));
    await wait(app);
    const { deliverLink }: typeof import("@/platform/simulated/incomingLinks") =
      // the running app's
      require("@/platform/simulated/incomingLinks");
    deliverLink("zelvowallet://pagine.example/wallets/outcomes?outcome=0&walletId=w1");
    await comeIn(app);
    await app.shows(PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_SELECT_METHOD);
    expect(selectPaymentOnboardingRptIdToResume(app.store.getState())).toBe(rptId);
  }
);
