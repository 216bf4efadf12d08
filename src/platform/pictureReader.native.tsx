/** The phone's own engine can't run the libraries that read pictures: a hidden web view does. */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import type { PictureCodes, PictureReader } from "@/platform/types";
import { useWholePages } from "@/platform/wholePages.native";
import { loadDecoder } from "./reading/loadDecoder";
import ReadingPage, { type ReadingAnswer, type ReadingTask } from "./reading/ReadingPage";

interface Order {
  readonly task: ReadingTask;
  readonly resolve: (value: unknown) => void;
  readonly reject: (error: Error) => void;
}

let orders: ReadonlyArray<Order> = [];
let current: Order | undefined;
/** the page waits for a task */
let take: ((task: ReadingTask) => void) | undefined;

const handOut = () => {
  const [next, ...others] = orders;
  if (take && next) {
    orders = others;
    current = next;
    take(next.task);
    take = undefined;
  }
};

const order = (task: ReadingTask) =>
  new Promise<unknown>((resolve, reject) => {
    orders = [...orders, { task, resolve, reject }];
    handOut();
  });

const settle = (answer: ReadingAnswer) => {
  if ("value" in answer) {
    current?.resolve(answer.value);
  } else {
    current?.reject(new Error(answer.error));
  }
  current = undefined;
};

const nextTask = (answer: ReadingAnswer = { error: "The page was loaded anew" }) => {
  settle(answer);
  return new Promise<ReadingTask>(resolve => {
    take = resolve;
    handOut();
  });
};

let lastId = 0;

export const pictureReader: PictureReader = {
  // the page gives what the same reader gives in a browser
  detectCodes: picture => order({ kind: "codes", picture }) as Promise<PictureCodes>,
  openPdf: async document => {
    const id = ++lastId;
    return {
      pageCount: Number(await order({ kind: "open", id, document })),
      picture: async page => String(await order({ kind: "page", id, page })),
      close: () => void order({ kind: "close", id }).catch(() => undefined)
    };
  }
};

const stop = () => {
  take = undefined;
  settle({ error: "The reader was closed" });
  for (const { reject } of orders) {
    reject(new Error("The reader was closed"));
  }
  orders = [];
};

export const PictureReaderHost = () => {
  useWholePages();
  useEffect(() => stop, []);
  return (
    <View style={styles.hidden} aria-hidden>
      <ReadingPage nextTask={nextTask} loadDecoder={loadDecoder} />
    </View>
  );
};

const styles = StyleSheet.create({
  // a web view without any size doesn't run
  hidden: { position: "absolute", width: 1, height: 1, opacity: 0, pointerEvents: "none" }
});
