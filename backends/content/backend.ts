/** The content repository: documents and logos that anyone may read. */
import { type Context, Hono } from "hono";
import { BackendStatus } from "@/api/content/backendStatus";
import { AbiListResponse, CoBadgeServices } from "@/api/content/banks";
import { BonusesAvailable } from "@/api/content/bonuses";
import { ContextualHelp } from "@/api/content/contextualHelp";
import { SpidIdps } from "@/api/content/idps";
import { VersionInfo } from "@/api/content/versions";
import { Zendesk } from "@/api/content/zendesk";
import { ZelvoColors } from "@/design/colors";
import { ZelvoIcons } from "@/design/icons/paths";
import { fill, fitted, type Logo } from "@/design/logos/layers";
import { ZelvoPaymentLogos } from "@/design/logos/marks";
import { institutions } from "../data/catalogue";
import { services } from "../data/services";
import { statusDocument, versionDocument } from "../data/status";
import { cutConnection, pause } from "../faults";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { originOf } from "../lib/http";
import { bankLogo, brandLogo, emblem, providerLogo, toPng, withoutText } from "../lib/logos";
import { button, choice } from "../lib/panel";
import { methodOf } from "../payments/catalogue";
import {
  abiList,
  bonusesWithPictures,
  cobadgeServices,
  contextualHelp,
  idpList,
  municipalities,
  nameOfIdp,
  nameOfLateLogo,
  nameOfLogo,
  supportCategories
} from "./documents";

const LATE_MS = 12_000;
const LATE_TOPICS_MS = 5000;
const LATE_LOGO_MS = 3000;
/** A phone that gives up and asks again doesn't wait anew. */
const lateAnswer = () => {
  let due = 0;
  return () => {
    const now = Date.now();
    due = due > now ? due : now + LATE_MS;
    return pause(due - now);
  };
};

/** as the app draws a card whose brand it doesn't know */
const card: Logo = {
  viewBox: [24, 24],
  layers: [
    {
      ...fill(ZelvoIcons.creditCard.solid, ZelvoColors["grey-700"]),
      transform: fitted([0, 0, 24], 256)
    }
  ]
};

const marks: Readonly<Record<string, Logo>> = {
  "Carta di credito o debito": card,
  "Carta prepagata del Comune": card,
  PayPal: ZelvoPaymentLogos.payPal,
  "BANCOMAT Pay": ZelvoPaymentLogos.bancomatPay
};

const svg = { "content-type": "image/svg+xml", "cache-control": "max-age=3600" };

const nameOf = (folder: string, id: string) => {
  switch (folder) {
    case "services":
      return services.find(service => service.id.toLowerCase() === id)?.institution.name;
    case "organizations":
      return (
        institutions.find(
          institution =>
            institution.hasLogo !== false &&
            (institution.id === id || institution.fiscalCode.replace(/^0+/, "") === id)
        )?.name ?? nameOfLogo(folder, id)
      );
    case "methods":
      return methodOf(id)?.description;
    default:
      return nameOfLogo(folder, id);
  }
};

export const content = ({ state, control }: Ground) => {
  const whenDue = lateAnswer();
  const routes = new Hono()
    .get("/status/backend.json", async c => {
      const { status } = state.content;
      if (status === "unreachable") {
        return cutConnection(c);
      }
      if (status === "late") {
        await whenDue();
      }
      const document = statusDocument(originOf(c), state.content);
      // changes that were ordered may be wrong on purpose
      const isOwn = status !== "invalid" && Object.keys(state.content.changes).length === 0;
      return isOwn ? answer(c, BackendStatus, document) : c.json(document);
    })
    .get("/status/versionInfo.json", c => answer(c, VersionInfo, versionDocument(state.content)))
    .get("/status/abi.json", c => answer(c, AbiListResponse, abiList(originOf(c))))
    .get("/status/cobadgeServices.json", c => answer(c, CoBadgeServices, cobadgeServices))
    .get("/contextualhelp/data.json", c => answer(c, ContextualHelp, contextualHelp))
    .get("/spid/idps/list.json", c => answer(c, SpidIdps, idpList(originOf(c))))
    .get("/bonus/bonus_available_v2.json", c =>
      answer(c, BonusesAvailable, bonusesWithPictures(originOf(c)))
    )
    .get("/assistanceTools/zendesk.json", async c => {
      const { supportTopics } = state.content;
      if (supportTopics === "late") {
        await pause(LATE_TOPICS_MS);
      }
      return supportTopics === "missing"
        ? c.notFound()
        : answer(c, Zendesk, {
            panicMode: supportTopics === "outOfOrder",
            zendeskCategories: supportTopics === "none" ? undefined : supportCategories
          });
    })
    .get("/municipalities/:first/:second/:file", c => {
      const { first, second, file } = c.req.param();
      const found = municipalities[file.replace(/\.json$/, "")];
      return found !== undefined && file.startsWith(first + second) ? c.json(found) : c.notFound();
    })
    .get("/spid/idps/:file", async c => {
      const name = nameOfIdp(c.req.param("file").replace(/\.svg$/, ""));
      return name === undefined
        ? c.notFound()
        : c.body(await withoutText(providerLogo(name)), 200, svg);
    })
    .get("/logos/:folder/:file", async (c: Context) => {
      const { folder = "", file = "" } = c.req.param();
      const name = nameOf(folder, file.replace(/\.png$/, ""));
      if (name === nameOfLateLogo) {
        await pause(LATE_LOGO_MS);
      }
      if (name === undefined) {
        return c.notFound();
      }
      const mark = marks[name];
      const logo = mark ? brandLogo(mark) : folder === "abi" ? bankLogo(name) : emblem(name);
      return c.req.header("accept")?.includes("image/svg+xml")
        ? c.body(await withoutText(logo), 200, { ...svg, vary: "accept" })
        : c.body(await toPng(logo), 200, { "content-type": "image/png", vary: "accept" });
    });
  return {
    prefix: "/content",
    routes,
    panel: () => ({
      title: "Remote settings",
      controls: [
        choice(
          "Status document",
          state.content.status,
          {
            alive: "Systems are up",
            notAlive: "Systems are down",
            invalid: "Unreadable",
            late: "Late",
            unreachable: "Unreachable"
          },
          status => control.changeContent({ status })
        ),
        button(
          "App too old",
          () => {
            control.changeContent({ appTooOld: !state.content.appTooOld });
            return { restart: true };
          },
          state.content.appTooOld
        ),
        button(
          "App too old to pay",
          () => {
            control.changeContent({ appTooOldToPay: !state.content.appTooOldToPay });
            return { restart: true };
          },
          state.content.appTooOldToPay
        ),
        button(
          "Payments section, with settings in place of the profile tab",
          () => {
            control.changeContent({ hasSettings: !state.content.hasSettings });
            return { restart: true };
          },
          state.content.hasSettings
        ),
        choice(
          "Alert on payments",
          state.content.paymentsAlert,
          {
            none: "No alert on payments",
            normal: "News on payments",
            warning: "Warning on payments",
            critical: "Payments are down"
          },
          paymentsAlert => control.changeContent({ paymentsAlert })
        ),
        button(
          "Alerts in the former wallet",
          () => control.changeContent({ hasWalletAlerts: !state.content.hasWalletAlerts }),
          state.content.hasWalletAlerts
        ),
        button(
          "Notice on the choice of language",
          () => {
            control.changeContent({ hasLanguageNotice: !state.content.hasLanguageNotice });
            return { restart: true };
          },
          state.content.hasLanguageNotice
        )
      ]
    })
  };
};
