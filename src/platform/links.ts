import { cieIdApp, loginSession } from "@/platform/loginSession";
import { os } from "@/platform/os";
import { ownSchemes } from "@/platform/pageRules";
import { deliverLink, hearLinks } from "@/platform/simulated/incomingLinks";
import { onReset, section } from "@/platform/simulated/phone";
import type { Links } from "@/platform/types";

/** What the app has opened outside of itself, the newest last. */
export const openedLinks = section<ReadonlyArray<string>>("openedLinks", [], { transient: true });

/** The address of what the citizen sees instead of the app, if the app has opened something. */
export const shownOutside = section<string | undefined>("shownOutside", undefined, {
  transient: true
});

export const openOutside = (url: string) => {
  openedLinks.update(opened => [...opened, url]);
  shownOutside.set(url);
};

/** The identity card's app opens the pages that ask for a login at its provider. */
export const isForCieId = (url: string) =>
  cieIdApp.get().isInstalled &&
  URL.canParse(url) &&
  /\/SAML2\/POST\/SSO$/.test(new URL(url).searchParams.get("idphint") ?? "");

/** Set before a start that a link causes. */
export const launchUrl = section<string | null>("launchUrl", null);
/** what this start was caused by, however often it is asked for */
let startedBy: string | null = null;

onReset(() => {
  startedBy = null;
});

const openedSchemes = () => [
  ...["http:", "https:", "mailto:", "tel:", "sms:"],
  ...(os.isIos ? ["itms-apps:", "maps:"] : ["market:", "geo:"])
];
export const APP_SETTINGS = "app-settings:";

/** The identity card's app takes a login from a link, and answers with one. */
const openCieIdApp = (link: string) => {
  const [, url = "", caller] = /^cieid:\/\/(.*)&sourceApp=(\w+)$/i.exec(link) ?? [];
  loginSession.openCieIdApp(
    url,
    answer =>
      deliverLink(
        answer.id === "URL"
          ? `${caller}:${answer.url}`
          : `${caller}:cieiderror?cieid_error_message=Accesso annullato`
      ),
    false
  );
};

const schemeOf = (url: string) => /^[a-z][a-z\d+.-]*:/i.exec(url)?.[0].toLowerCase() ?? "";

export const links: Links = {
  initialUrl: async () => {
    startedBy = launchUrl.get() ?? startedBy;
    launchUrl.set(null);
    return startedBy;
  },
  onUrl: hearLinks,
  canOpen: async url => [...ownSchemes, ...openedSchemes()].includes(schemeOf(url)),
  open: async url => {
    const scheme = schemeOf(url);
    if (ownSchemes.includes(scheme)) {
      deliverLink(url);
    } else if (openedSchemes().includes(scheme)) {
      openOutside(url);
    } else if (scheme === "cieid:" && cieIdApp.get().isInstalled) {
      openCieIdApp(url);
    } else {
      // no script and no document made up by a link ever opens
      throw new Error(`No app opens ${scheme || "an address without a scheme"}`);
    }
  },
  openAppSettings: async () => openOutside(APP_SETTINGS)
};
