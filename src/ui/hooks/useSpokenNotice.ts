import { useEffect, useRef } from "react";
import { screenReader } from "@/platform/screenReader";
import { useIsInFront } from "./useIsInFront";

/** Says once what appears on an open page, as soon as that is in front: phones don't speak of it by themselves. */
export const useSpokenNotice = (text: string | false | undefined) => {
  const isInFront = useIsInFront();
  const last = useRef<typeof text>(undefined);
  useEffect(() => {
    if (isInFront && text !== last.current) {
      last.current = text;
      if (text) {
        screenReader.announce(text, { queue: true });
      }
    }
  }, [text, isInFront]);
};
