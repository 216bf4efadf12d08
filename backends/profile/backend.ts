/** The citizen's profile, the confirmation of the e-mail address, requests about personal data, and push tokens. */
import { Hono } from "hono";
import { ExtendedProfile, InitializedProfile } from "@/api/backend/profile";
import { SuccessResponse } from "@/api/backend/session";
import { UserDataProcessing } from "@/api/backend/userData";
import type { Citizen, DataRequest, Profile } from "../data/citizens";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { jsonBody, problem, type Signed, signedIn } from "../lib/http";
import { button, choice, type PanelSection } from "../lib/panel";

/**
 * Keeps each citizen's profile and data requests, and lets two sides change them: the app through
 * the HTTP routes, and a panel that acts on the last citizen. A profile is replaced as a whole and
 * its `version` set anew, and a save must name the current one, so a change from the panel makes
 * the app's next save fail with 409 until it reads again. Confirming an e-mail address is counted
 * in profile reads: a save or a request for the mail starts the countdown, and the GET route runs
 * it down.
 */
export const emailTaken = "https://www.zelvo.example/problems/email-already-taken";

/** What a citizen may change; the rest comes from the login, or is for the server to say. */
const changeable = [
  "service_preferences_settings",
  "is_inbox_enabled",
  "is_webhook_enabled",
  "is_email_enabled",
  "email",
  "preferred_languages",
  "blocked_inbox_or_channels",
  "accepted_tos_version",
  "last_app_version",
  "push_notifications_content_type",
  "reminder_status"
] as const satisfies ReadonlyArray<keyof Profile>;

/**
 * Counted in GETs of the profile, the one that confirms included: 3 becomes 2 and then 1, both
 * still answered as unconfirmed, and the third read reaches 0 and already shows the address as
 * confirmed.
 */
const readsUntilValidated = 3;

const isDataChoice = (value: unknown): value is DataRequest["choice"] =>
  value === "DOWNLOAD" || value === "DELETE";

const isOpen = (request: DataRequest | undefined) =>
  request?.status === "PENDING" || request?.status === "WIP";

/** An address counts as confirmed some time after its mail went out. */
const confirmInTime = (citizen: Citizen) => {
  if (citizen.readsUntilEmailValidated === undefined) {
    return;
  }
  citizen.readsUntilEmailValidated -= 1;
  // Confirming raises the version like any other change, so a client that read the profile before
  // this moment gets a 409 if it saves with the old number.
  if (citizen.readsUntilEmailValidated <= 0) {
    citizen.readsUntilEmailValidated = undefined;
    citizen.profile = {
      ...citizen.profile,
      is_email_validated: true,
      version: citizen.profile.version + 1
    };
  }
};

/** Moves a citizen's request to a status, or begins it. */
const setRequest = (
  { dataRequests }: Citizen,
  choice: DataRequest["choice"],
  status: DataRequest["status"]
) => {
  // The version goes on from the earlier request of the same kind: -1 + 1 gives 0 for the first,
  // then 1, 2 and so on. PENDING starts a new creation date, while the other statuses keep the old
  // one, so a request withdrawn later still tells when it was made.
  const earlier = dataRequests.get(choice);
  const now = new Date().toISOString();
  const request: DataRequest = {
    choice,
    status,
    version: (earlier?.version ?? -1) + 1,
    created_at: status === "PENDING" ? now : (earlier?.created_at ?? now),
    updated_at: now
  };
  dataRequests.set(choice, request);
  return request;
};

/**
 * The first entry is no status of a request: the panel shows it while the map holds none, and
 * choosing it deletes the request.
 */
const requestStatuses = {
  "": "Never asked",
  PENDING: "Pending",
  WIP: "Being done, too late to withdraw",
  CLOSED: "Done",
  FAILED: "Failed",
  ABORTED: "Withdrawn"
};

const languages = {
  "": "None yet",
  it_IT: "Italiano",
  en_GB: "English",
  de_DE: "Deutsch",
  es_ES: "Español",
  fr_FR: "Français"
};

export const profile = ({ state, control, remember }: Ground) => {
  const own = remember(() => ({
    installations: new Map<string, { platform: string; pushChannel: string }>()
  }));
  /** As if the citizen had done it on another device. */
  const change = (citizen: Citizen, changes: Partial<Profile>) => {
    const { profile } = citizen;
    citizen.profile = { ...profile, ...changes, version: profile.version + 1 };
  };
  // Only a confirmed address of somebody else blocks, whatever its capitals; the citizen's own,
  // told apart by fiscal code, never does.
  const isTaken = (email: string, byOther: Citizen) =>
    [...state.citizens.values()].some(
      ({ profile }) =>
        profile.fiscal_code !== byOther.profile.fiscal_code &&
        profile.is_email_validated === true &&
        profile.email?.toLowerCase() === email.toLowerCase()
    );

  const routes = new Hono<Signed>()
    .get("/api/v1/profile", signedIn(state), c => {
      const citizen = c.get("citizen");
      confirmInTime(citizen);
      return answer(c, InitializedProfile, citizen.profile);
    })
    .post("/api/v1/profile", signedIn(state), async c => {
      const citizen = c.get("citizen");
      const { profile } = citizen;
      const body = await jsonBody(c);
      // Decoding checks the body, but only `email` is taken from its result; the values to store
      // are picked from the body itself by name.
      const wanted = ExtendedProfile.decode(body);
      if (body === undefined || wanted._tag === "Left") {
        return problem(c, 400, "Bad Request", { detail: "This is no profile" });
      }
      // Comes before the address is looked at: a save that names version 4 while 5 is stored gets
      // a 409 and changes nothing, even if its address is taken too.
      if (body.version !== profile.version) {
        return problem(c, 409, "Conflict", { detail: "The profile has changed in the meantime" });
      }
      const { email } = wanted.right;
      const isNewEmail = email?.toLowerCase() !== profile.email?.toLowerCase();
      if (email !== undefined && isNewEmail && isTaken(email, citizen)) {
        return problem(c, 412, "Precondition Failed", {
          type: emailTaken,
          detail: "The e-mail address belongs to another citizen"
        });
      }
      // the identity provider has already confirmed the address that it knows
      const isKnownEmail =
        email !== undefined && email.toLowerCase() === profile.spid_email?.toLowerCase();
      // Fields outside the list are dropped without an error, so a client can send back the whole
      // profile it read; a listed field that is absent keeps its stored value.
      const changes = Object.fromEntries(
        changeable.flatMap(name => (body[name] === undefined ? [] : [[name, body[name]]]))
      );
      if (isNewEmail) {
        // a mail goes to the new address without being asked for
        citizen.readsUntilEmailValidated = isKnownEmail ? undefined : readsUntilValidated;
      }
      // The server's own fields come last, so nothing spread before them can win. The very first
      // save gives version 0, whatever the number was, and later ones add 1.
      citizen.profile = {
        ...profile,
        ...changes,
        has_profile: true,
        version: profile.has_profile ? profile.version + 1 : 0,
        is_email_validated: isNewEmail ? isKnownEmail : profile.is_email_validated,
        is_email_already_taken: isNewEmail ? false : profile.is_email_already_taken
      };
      return answer(c, InitializedProfile, citizen.profile);
    })
    .post("/api/v1/email-validation-process", signedIn(state), c => {
      const citizen = c.get("citizen");
      const { email, is_email_already_taken, is_email_validated } = citizen.profile;
      if (email === undefined) {
        return problem(c, 400, "Bad Request", { detail: "The profile has no e-mail address" });
      }
      // Asking again starts the count from 3 anew. For an address already confirmed or taken
      // nothing starts, yet the answer is the same 202.
      if (is_email_already_taken !== true && is_email_validated !== true) {
        citizen.readsUntilEmailValidated = readsUntilValidated;
      }
      return c.body(null, 202);
    })
    .get("/api/v1/user-data-processing/:choice", signedIn(state), c => {
      const choice = c.req.param("choice");
      const request = isDataChoice(choice) ? c.get("citizen").dataRequests.get(choice) : undefined;
      return request === undefined
        ? problem(c, 404, "Not Found")
        : answer(c, UserDataProcessing, request);
    })
    .post("/api/v1/user-data-processing", signedIn(state), async c => {
      const citizen = c.get("citizen");
      const { choice } = (await jsonBody(c)) ?? {};
      if (!isDataChoice(choice)) {
        return problem(c, 400, "Bad Request", { detail: "Expected DOWNLOAD or DELETE" });
      }
      if (isOpen(citizen.dataRequests.get(choice))) {
        return problem(c, 409, "Conflict", { detail: "A request is already open" });
      }
      return answer(c, UserDataProcessing, setRequest(citizen, choice, "PENDING"));
    })
    .delete("/api/v1/user-data-processing/:choice", signedIn(state), c => {
      const citizen = c.get("citizen");
      const choice = c.req.param("choice");
      const request = isDataChoice(choice) ? citizen.dataRequests.get(choice) : undefined;
      if (request === undefined) {
        return problem(c, 404, "Not Found");
      }
      if (request.status !== "PENDING") {
        return problem(c, 409, "Conflict", { detail: "The request can't be withdrawn any more" });
      }
      // The request stays in the map as ABORTED, so a later GET still finds it, and a new one
      // continues its version.
      setRequest(citizen, request.choice, "ABORTED");
      return c.body(null, 202);
    })
    .put("/api/v1/installations/:id", signedIn(state), async c => {
      const { platform, pushChannel } = (await jsonBody(c)) ?? {};
      if ((platform !== "apns" && platform !== "gcm") || typeof pushChannel !== "string") {
        return problem(c, 500, "The installation is not complete");
      }
      own.installations.set(c.req.param("id"), { platform, pushChannel });
      return answer(c, SuccessResponse, { message: "ok" });
    });
  const panel = (): PanelSection => {
    const title = "Profile";
    const citizen = control.lastCitizen();
    if (citizen === undefined) {
      return { title, note: "Before a login the app speaks the phone's language.", controls: [] };
    }
    const { name, family_name, preferred_languages } = citizen.profile;
    // Calls `setRequest` without the routes' checks, so the panel can move a request to any
    // status, also back from CLOSED to WIP; after a deletion the next one starts at version 0
    // again.
    const dataRequest = (label: string, kind: DataRequest["choice"]) =>
      choice(label, citizen.dataRequests.get(kind)?.status ?? "", requestStatuses, status => {
        if (status === "") {
          citizen.dataRequests.delete(kind);
        } else {
          setRequest(citizen, kind, status);
        }
      });
    return {
      title,
      note: `After a login the app speaks the language of the profile, here that of ${name} ${family_name}.`,
      controls: [
        choice("Language of the profile", preferred_languages?.[0] ?? "", languages, language => {
          change(citizen, { preferred_languages: language === "" ? undefined : [language] });
          return { restart: true };
        }),
        button("Change it on another device", () => {
          change(citizen, { is_email_enabled: !citizen.profile.is_email_enabled });
        }),
        dataRequest("Copy of the data", "DOWNLOAD"),
        dataRequest("Removal of the account", "DELETE")
      ]
    };
  };
  return { state: own, change, setRequest, routes, panel };
};
