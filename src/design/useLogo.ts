import { useState } from "react";
import type { ImageErrorEvent, ImageURISource } from "react-native";
import { httpFetch } from "@/platform/http";
import { addCacheTimestampToUri } from "./imageSource";

type Logo = number | ImageURISource;

const addressOf = (logo: Logo) => (typeof logo === "number" ? String(logo) : logo.uri);

/** iPhones tell the server's answer beside the error, Android in its text, browsers not at all. */
const statusIn = ({ nativeEvent }: ImageErrorEvent): number | undefined => {
  const { error, responseCode }: { error?: unknown; responseCode?: number } = nativeEvent;
  const inText = /\bcode=(\d{3})\b/.exec(String(error))?.[1];
  return responseCode ?? (inText === undefined ? undefined : Number(inText));
};

const ask = (address: string) =>
  httpFetch(address, { method: "HEAD" }).then(
    ({ status }) => status,
    () => undefined
  );

const ABSENT: ReadonlyArray<number | undefined> = [403, 404, 410];

/** Whether a failed logo is known not to exist, rather than being looked into. */
const failed = new Map<string, boolean>();

/** What a lost network or a busy server has kept away may come yet. */
const learnWhy = async (address: string, event: ImageErrorEvent) => {
  if (failed.has(address) || !address.startsWith("http")) {
    return;
  }
  failed.set(address, false);
  if (ABSENT.includes(statusIn(event) ?? (await ask(address)))) {
    failed.set(address, true);
  } else {
    failed.delete(address);
  }
};

/** The first of several logos that can be had. One that doesn't exist isn't asked for again while the app runs. */
export const useLogo = (logos: Logo | ReadonlyArray<Logo> = []) => {
  const [failedHere, setFailedHere] = useState<ReadonlyArray<string>>([]);
  const logo = [logos]
    .flat()
    .map(addCacheTimestampToUri)
    .find(candidate => {
      const address = addressOf(candidate);
      return address && !failed.get(address) && !failedHere.includes(address);
    });
  const onError = (event: ImageErrorEvent) => {
    const address = logo && addressOf(logo);
    if (address) {
      setFailedHere([...failedHere, address]);
      void learnWhy(address, event);
    }
  };
  return { logo, onError };
};
