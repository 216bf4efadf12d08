/** Services: the detail and the citizen's preferences, and the catalogue of public bodies with its search. */
import { type Context, Hono } from "hono";
import { ServicePreference, ServicePublic } from "@/api/backend/services";
import {
  FeaturedServices,
  InstitutionServicesResource,
  Institutions,
  InstitutionsResource,
  ServiceDetails
} from "@/features/services/api/types";
import { services as catalogue, institutions } from "../data/catalogue";
import type { Citizen, Preference } from "../data/citizens";
import { type Institution, type Service, youthCardServiceId } from "../data/services";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { jsonBody, problem, type Signed, signedIn } from "../lib/http";
import { button, type PanelSection } from "../lib/panel";
import type { State } from "../state";

const findService = (id: string | undefined) => catalogue.find(service => service.id === id);

/** What holds for a service until the citizen chooses otherwise. */
export const preferenceOf = ({ preferences, profile }: Citizen, service: Service): Preference => {
  const chosen = preferences.get(service.id);
  if (chosen !== undefined) {
    return chosen;
  }
  const on =
    profile.service_preferences_settings.mode !== "MANUAL" && service.id !== youthCardServiceId;
  return {
    is_inbox_enabled: on,
    is_webhook_enabled: on,
    is_email_enabled: on,
    can_access_message_read_status: on,
    settings_version: 0
  };
};

const isPreference = (
  body: Readonly<Record<string, unknown>> | undefined
): body is Readonly<Record<string, unknown>> & Preference =>
  body !== undefined &&
  typeof body.is_inbox_enabled === "boolean" &&
  typeof body.is_webhook_enabled === "boolean" &&
  typeof body.is_email_enabled === "boolean" &&
  typeof body.can_access_message_read_status === "boolean" &&
  typeof body.settings_version === "number";

const listed = ({ id, name, fiscalCode }: Institution) => ({ id, name, fiscal_code: fiscalCode });

/** A page of a list, or nothing when the query doesn't ask for one properly. */
const pageOf = <Item>(c: Context, items: ReadonlyArray<Item>) => {
  const limit = Number(c.req.query("limit") ?? 20);
  const offset = Number(c.req.query("offset") ?? 0);
  return Number.isInteger(limit) && Number.isInteger(offset) && limit > 0 && offset >= 0
    ? { page: items.slice(offset, offset + limit), paging: { limit, offset, count: items.length } }
    : undefined;
};

const simplified = (text: string) => text.normalize("NFD").replace(/\p{M}/gu, "").toLowerCase();

interface Own {
  /** every page after the first one is refused */
  isFirstPageOnly: boolean;
  /** whose preference was asked for last */
  shownService?: string;
}

const catalogueRoutes = (state: State, own: Own) =>
  new Hono<Signed>()
    .use(signedIn(state))
    .use((c, next) =>
      own.isFirstPageOnly && Number(c.req.query("offset") ?? 0) > 0
        ? Promise.resolve(problem(c, 500, "This page is missing"))
        : next()
    )
    .get("/institutions", c => {
      const search = simplified(c.req.query("search") ?? "");
      const scope = c.req.query("scope");
      const found = institutions
        .filter(
          institution =>
            simplified(institution.name).includes(search) &&
            (scope === undefined || institution.scope === scope)
        )
        .sort((one, other) => one.name.localeCompare(other.name, "it"));
      const result = pageOf(c, found);
      return result === undefined
        ? problem(c, 400, "Bad Request")
        : answer(c, InstitutionsResource, {
            institutions: result.page.map(listed),
            ...result.paging
          });
    })
    .get("/institutions/featured", c =>
      answer(c, Institutions, {
        institutions: institutions.filter(({ featured }) => featured).map(listed)
      })
    )
    .get("/institutions/:id/services", c => {
      const id = c.req.param("id");
      const result = pageOf(
        c,
        catalogue.filter(
          ({ institution }) => institution.id === id || institution.fiscalCode === id
        )
      );
      return result === undefined
        ? problem(c, 400, "Bad Request")
        : answer(c, InstitutionServicesResource, {
            services: result.page.map(service => ({
              id: service.id,
              name: service.name,
              version: service.version
            })),
            ...result.paging
          });
    })
    .get("/services/featured", c =>
      answer(c, FeaturedServices, {
        services: catalogue
          .filter(({ featured }) => featured)
          .map(({ id, name, version, metadata, institution }) => ({
            id,
            name,
            version,
            // a special service speaks for itself
            organization_name: metadata.category === "SPECIAL" ? undefined : institution.name,
            isNew: metadata.category === "SPECIAL"
          }))
      })
    )
    .get("/services/:id", c => {
      const service = findService(c.req.param("id"));
      if (service === undefined) {
        return c.body(null, 404);
      }
      const { id, name, version, channels, department, institution, topic } = service;
      const { description, ...metadata } = service.metadata;
      return answer(c, ServiceDetails, {
        id,
        name,
        version,
        description,
        available_notification_channels: channels,
        organization: {
          name: institution.name,
          fiscal_code: institution.fiscalCode,
          department_name: department
        },
        metadata: { ...metadata, topic }
      });
    });

export const services = ({ state, control, remember }: Ground) => {
  const own = remember((): Own => ({ isFirstPageOnly: false }));
  /** As another phone of the same citizen would. */
  const choose = (citizen: Citizen, id: string, changes: Partial<Preference>) => {
    const service = findService(id);
    if (service === undefined) {
      throw new Error(`There is no service "${id}"`);
    }
    const current = preferenceOf(citizen, service);
    const settings_version = current.settings_version + 1;
    citizen.preferences.set(id, { ...current, ...changes, settings_version });
  };
  const routes = new Hono<Signed>()
    .route("/api/v2", catalogueRoutes(state, own))
    .get("/api/v1/services/:id", signedIn(state), c => {
      const service = findService(c.req.param("id"));
      return service === undefined
        ? problem(c, 404, "Not Found", { detail: "There is no such service" })
        : answer(c, ServicePublic, {
            service_id: service.id,
            service_name: service.name,
            organization_name: service.institution.name,
            department_name: service.department,
            organization_fiscal_code: service.institution.fiscalCode,
            version: service.version,
            available_notification_channels: service.channels,
            // left out if they only tell the scope
            service_metadata:
              Object.keys(service.metadata).length > 1 ? service.metadata : undefined
          });
    })
    .get("/api/v1/services/:id/preferences", signedIn(state), c => {
      const service = findService(c.req.param("id"));
      own.shownService = service?.id;
      return service === undefined
        ? c.body(null, 404)
        : answer(c, ServicePreference, preferenceOf(c.get("citizen"), service));
    })
    .post("/api/v1/services/:id/preferences", signedIn(state), async c => {
      const service = findService(c.req.param("id"));
      const body = await jsonBody(c);
      if (service === undefined) {
        return c.body(null, 404);
      }
      if (!isPreference(body)) {
        return problem(c, 400, "Bad Request", { detail: "The preference is not complete" });
      }
      if (!body.is_inbox_enabled && (body.is_webhook_enabled || body.is_email_enabled)) {
        return problem(c, 400, "Bad Request", {
          detail: "Nothing is announced of a service that may not write"
        });
      }
      const citizen = c.get("citizen");
      const { settings_version } = preferenceOf(citizen, service);
      if (body.settings_version !== settings_version) {
        return c.body(null, 409);
      }
      const preference: Preference = {
        is_inbox_enabled: body.is_inbox_enabled,
        is_webhook_enabled: body.is_webhook_enabled,
        is_email_enabled: body.is_email_enabled,
        can_access_message_read_status: body.can_access_message_read_status,
        settings_version: settings_version + 1
      };
      citizen.preferences.set(service.id, preference);
      return answer(c, ServicePreference, preference);
    });
  const panel = (): PanelSection => {
    const citizen = control.lastCitizen();
    const shown = citizen && findService(own.shownService);
    const changeElsewhere =
      citizen &&
      shown &&
      button("Switch push on another phone", () =>
        choose(citizen, shown.id, {
          is_webhook_enabled: !preferenceOf(citizen, shown).is_webhook_enabled
        })
      );
    return {
      title: "Services",
      note: shown && `The app last showed the switches of “${shown.name}”.`,
      controls: [
        button(
          "Only first pages load",
          () => {
            own.isFirstPageOnly = !own.isFirstPageOnly;
          },
          own.isFirstPageOnly
        ),
        ...(changeElsewhere ? [changeElsewhere] : [])
      ]
    };
  };
  return { state: own, choose, routes, panel };
};
