/** The platform of the legal notifications: it delivers them, and knows who wants them in the app. */
import { Hono } from "hono";
import { KorvelActivation } from "@/api/backend/korvelActivation";
import { mariaRossi } from "../data/citizens";
import { serviceOf } from "../data/mailbox";
import { merge } from "../data/status";
import { givenUp } from "../faults";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { jsonBody, problem, type Signed, signedIn } from "../lib/http";
import { button, choice } from "../lib/panel";
import { preferenceOf } from "../services/backend";
import { type CaseName, cases, korvelNotification } from "./notifications";

const ACTIVATION = "/api/v1/korvel/activation";
const FIRST_SERIAL = 910_000;

const activationAnswers = {
  done: "Done",
  refused: "Refused (400)",
  failed: "Failed (500)",
  untold: "Done, never told"
};

const caseNames = Object.keys(cases) as ReadonlyArray<CaseName>; // the table has no other keys

export const korvel = ({ state, control, remember }: Ground) => {
  const own = remember(() => ({
    nextSerial: FIRST_SERIAL,
    isEnabled: true,
    activationAnswer: "done" as keyof typeof activationAnswers
  }));
  const service = serviceOf("korvel-notifiche");

  /** A legal notification arrives. */
  const deliver = (name: CaseName, fiscalCode = mariaRossi) => {
    const profile = state.citizens.get(fiscalCode)?.profile;
    const { draft, notices } = korvelNotification(
      name,
      { fiscalCode, name: `${profile?.name} ${profile?.family_name}` },
      Date.now(),
      own.nextSerial
    );
    own.nextSerial += notices.length;
    for (const notice of notices) {
      state.notices.set(notice.rptId, notice);
    }
    return control.deliver(draft, fiscalCode);
  };
  /** The switch that turns the notifications off for everybody; the app reads it once a minute. */
  const enable = (isEnabled: boolean) => {
    own.isEnabled = isEnabled;
    control.changeContent({
      changes: merge(state.content.changes, { config: { korvel: { enabled: isEnabled } } })
    });
  };

  const routes = new Hono<Signed>()
    .get(ACTIVATION, signedIn(state), c =>
      answer(c, KorvelActivation, {
        activation_status: preferenceOf(c.get("citizen"), service).is_inbox_enabled
      })
    )
    .post(ACTIVATION, signedIn(state), async c => {
      const { activation_status: isOn } = (await jsonBody(c)) ?? {};
      if (typeof isOn !== "boolean" || own.activationAnswer === "refused") {
        return problem(c, 400, "Bad Request", { detail: "The activation is not complete" });
      }
      if (own.activationAnswer === "failed") {
        return problem(c, 500, "Internal Server Error");
      }
      const citizen = c.get("citizen");
      citizen.preferences.set(service.id, {
        is_inbox_enabled: isOn,
        is_webhook_enabled: isOn,
        is_email_enabled: isOn,
        can_access_message_read_status: isOn,
        settings_version: preferenceOf(citizen, service).settings_version + 1
      });
      return own.activationAnswer === "untold" ? givenUp(c) : c.body(null, 204);
    });

  const panel = () => ({
    title: "Legal notifications",
    note: "A tapped notification leads to the list, where the citizen first reads what opening it means. The app learns of the switch within a minute.",
    controls: [
      ...caseNames.map(name =>
        button(name, () =>
          control.announce(deliver(name, control.lastCitizen()?.profile.fiscal_code))
        )
      ),
      button("Switched on for everybody", () => enable(!own.isEnabled), own.isEnabled),
      choice("Activation", own.activationAnswer, activationAnswers, chosen => {
        own.activationAnswer = chosen;
      })
    ]
  });
  return { state: own, deliver, enable, routes, panel };
};
