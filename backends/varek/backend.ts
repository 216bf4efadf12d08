/** The welfare initiatives: what citizens have of them, what they spend, and with what. */
import { Hono } from "hono";
import { OnboardingErrorCodeEnum } from "@/features/varek/api/errors";
import { OnboardingStatusDTO } from "@/features/varek/api/onboarding";
import { mariaRossi } from "../data/citizens";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { button, choice } from "../lib/panel";
import type { PaymentManagerState } from "../paymentManager/state";
import { createIbans } from "./ibans";
import { createJoining } from "./joining";
import { createMembers, type OfMember } from "./members";
import { createVarekState, everyKindOfParticipation, LINKING_MS } from "./participations";
import { refusable, refusalCodes } from "./refusals";
import { createTerminal } from "./terminal";
import { createTill } from "./till";
import { timelineRoutes } from "./timeline";
import { walletRoutes } from "./wallet";

const onboardingStatuses = {
  TAKES_PART: "ONBOARDING_OK",
  SUSPENDED: "SUSPENDED",
  UNSUBSCRIBED: "UNSUBSCRIBED"
} as const;

export const varek = (ground: Ground, former: PaymentManagerState) => {
  const own = ground.remember(() => createVarekState(former));
  const members = createMembers(ground, own, former);
  const ibans = createIbans(ground, own, members);
  const joining = createJoining(ground, own);
  const till = createTill(ground, own, members);
  const terminal = createTerminal(own, members);

  const routes = new Hono<OfMember>()
    .route("/till", till.display)
    .use(members.signedIn)
    .route("/payment", till.routes)
    .route("/timeline", timelineRoutes(own, members))
    // the list of all has a slash at its end
    .route("/wallet/", walletRoutes(own, members))
    .route("/onboarding/", joining.routes)
    .route("/", ibans.routes)
    .get(
      "/onboarding/:initiativeId/status",
      refusable(own, OnboardingErrorCodeEnum, 400, 404),
      members.joined("ONBOARDING_USER_NOT_ONBOARDED"),
      c => {
        const { standing, joinedAt, operations } = c.get("participation");
        const onboardingOkDate = new Date(joinedAt).toISOString();
        return answer(c, OnboardingStatusDTO, {
          status: onboardingStatuses[standing],
          statusDate:
            operations.find(({ listed }) => listed.operationType === standing)?.listed
              .operationDate ?? onboardingOkDate,
          onboardingOkDate
        });
      }
    );

  return {
    prefix: "/varek",
    hasTestEnvironment: true,
    state: own,
    joining,
    till,
    terminal,
    routes,
    panel: () => {
      const citizen = ground.control.lastCitizen()?.profile.fiscal_code ?? mariaRossi;
      const hasJoined = members.participations(citizen).length > 0;
      const isLinking = Number.isFinite(own.linkingMs);
      return [
        {
          title: "Initiatives",
          note: "The app shows them while “Ambiente di test Varek” is on. Five taps on the version, at the foot of the settings, show that switch; restart the app after it.",
          controls: [
            choice(
              "Joined",
              hasJoined ? "some" : "none",
              { some: "Initiatives of every kind", none: "No initiative" },
              wanted => {
                own.participations.set(
                  citizen,
                  wanted === "none" ? [] : everyKindOfParticipation(members.cards(citizen))
                );
              }
            ),
            button(
              "Cards wait until this is off",
              () => {
                own.linkingMs = isLinking ? Number.POSITIVE_INFINITY : LINKING_MS;
              },
              !isLinking
            ),
            ...joining.controls(citizen),
            ...ibans.controls(citizen),
            choice("Refusal", own.refusal, { "": "Nothing is refused", ...refusalCodes }, code => {
              own.refusal = code;
            }),
            button(
              "The third page of operations fails once",
              () => {
                own.isThirdPageFailing = !own.isThirdPageFailing;
              },
              own.isThirdPageFailing
            )
          ]
        },
        till.panel(),
        terminal.panel(citizen)
      ];
    }
  };
};
