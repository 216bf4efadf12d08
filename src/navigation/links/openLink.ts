/** Opens what lies outside the app. Nothing here throws: what fails is told, or nobody needs to know. */
import * as E from "fp-ts/Either";
import { pipe } from "fp-ts/function";
import * as TE from "fp-ts/TaskEither";
import { storeUrl, webStoreURL } from "@/core/versions";
import { ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { clipboard } from "@/platform/clipboard";
import { links } from "@/platform/links";
import { os } from "@/platform/os";
import { openForPage } from "@/platform/pageRules";
import {
  getInternalRoute,
  isAppStore,
  isHttp,
  isUniversalLink,
  isZELVOIT,
  isZelvoInternalLink,
  webAddress
} from "./urls";

const nothing = () => undefined;

/** The app's own web addresses stay in it: an iPhone never leads them back to the app that opens them. */
export const taskLinking = (url: string): TE.TaskEither<string, void> =>
  TE.tryCatch(
    async () =>
      isUniversalLink(url)
        ? handleInternalLink(path => NavigationService.linkTo(path, false), url)
        : links.open(url),
    () => `cannot open url ${url}`
  );

/** The phone is only asked about web pages and the app's own links. */
export const taskCanOpenUrl = (url: string): TE.TaskEither<string, boolean> =>
  isHttp(url) || isZELVOIT(url)
    ? TE.tryCatch(
        () => links.canOpen(url),
        () => `cannot check if can open url ${url}`
      )
    : TE.right(false);

export const openWebUrl = (address: string, onError: (reason: string) => void = nothing): void => {
  const url = webAddress(address);
  void pipe(
    taskCanOpenUrl(url),
    TE.chain(canOpen => (canOpen ? taskLinking(url) : TE.left("error"))),
    TE.mapLeft(onError)
  )();
};

/** Opens a link of a page that the app shows: it may also name a mail address or a telephone. */
export const openPageLink = (href: string): void =>
  isHttp(webAddress(href)) ? openWebUrl(href) : openForPage(href, links.open);

/** Opens an address that a public body chose, if it leads to a web page or to an app in the phone's store. */
export const openPublicBodyUrl = (address: string): void => {
  const url = webAddress(address);
  if (isHttp(url) || isAppStore(url)) {
    void taskLinking(url)();
  }
};

export const openLink = (url: string, errorText = I18n.t("global.genericError")): void =>
  openWebUrl(url, () => ZelvoToast.error(errorText));

/** An internal link is left to the screen, which knows how to navigate. */
export const handleLinkMessage = (link: string): void => {
  if (!isZelvoInternalLink(link)) {
    openWebUrl(link);
  }
};

export const handleInternalLink = (linkTo: (path: string) => void, link: string): void =>
  linkTo(getInternalRoute(link));

export const openAppStoreUrl = (onError: (reason: string) => void = nothing): void => {
  links.open(storeUrl).catch(() => openWebUrl(webStoreURL, onError));
};

const mapsAddress = (name: string, latitude?: number, longitude?: number) => {
  const place = encodeURIComponent(name);
  const coordinates = latitude && longitude ? `${latitude},${longitude}` : undefined;
  if (os.isIos) {
    return `maps:0,0?q=${place}${coordinates ? `@${coordinates}` : ""}`;
  }
  return `geo:0,0?q=${coordinates ? `${coordinates}(${place})` : place}`;
};

export const openMaps = (name: string, latitude?: number, longitude?: number): void => {
  links
    .open(mapsAddress(name, latitude, longitude))
    .catch(() => ZelvoToast.error(I18n.t("openMaps.genericError")));
};

export const clipboardSetStringWithFeedback = (text: string): void => {
  clipboard.setText(text);
  ZelvoToast.success(I18n.t("clipboard.copyFeedback"));
};

/** What a press on a contact does. */
export const handleItemOnPress =
  (
    value: string,
    kind?: "MAP" | "COPY" | "LINK",
    onSuccess: () => void = nothing,
    onError: () => void = nothing
  ) =>
  (): void => {
    switch (kind) {
      case "MAP":
        openMaps(value);
        return;
      case "COPY":
        clipboardSetStringWithFeedback(value);
        return;
      default:
        void taskLinking(value)().then(E.fold(onError, onSuccess));
    }
  };
