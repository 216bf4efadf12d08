/** The app's own native module, `modules/whole-pages`: a picture of a view holds the web pages in it, whole. */
import { requireNativeModule } from "expo";
import { useState } from "react";
import { findNodeHandle } from "react-native";
import { os } from "@/platform/os";

interface WholePages {
  /** Android: counts for web views that are made later, and has to come before the first one */
  enable(): void;
  /** iOS: lays a picture of each page over it; the view is named by its tag */
  cover(view: number | null): Promise<void>;
  uncover(): Promise<void>;
}

const wholePages = requireNativeModule<WholePages>("WholePages");

const enable = () => {
  if (os.isAndroid) {
    wholePages.enable();
  }
};

/**
 * For each component that makes a web view. Throws if the phone has none to offer, as while Android updates it: the
 * screen can then be tried again, where the system would end the app.
 */
export const useWholePages = () => {
  useState(enable);
};

/** iOS: the pages in the view can be drawn meanwhile. */
export const withCoveredPages = async <T>(
  view: Parameters<typeof findNodeHandle>[0],
  draw: () => Promise<T>
): Promise<T> => {
  try {
    await wholePages.cover(findNodeHandle(view));
    return await draw();
  } finally {
    await wholePages.uncover();
  }
};
