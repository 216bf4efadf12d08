"use dom";
import type { DOMProps } from "expo/dom";
import { useEffect } from "react";
import type { PdfPictures } from "@/platform/types";
import type { LoadDecoder } from "./pages";
import { createReader } from "./reader";

export type ReadingTask =
  | { readonly kind: "codes"; readonly picture: string }
  | { readonly kind: "open"; readonly id: number; readonly document: string }
  | { readonly kind: "page"; readonly id: number; readonly page: number }
  | { readonly kind: "close"; readonly id: number };

/** What became of a task. */
export type ReadingAnswer = { readonly value: unknown } | { readonly error: string };

interface ReadingPageProps {
  /** hands the former task's answer over, if there was one */
  nextTask: (answer?: ReadingAnswer) => Promise<ReadingTask>;
  loadDecoder: LoadDecoder;
  dom?: DOMProps;
}

const serve = async ({ nextTask, loadDecoder }: ReadingPageProps) => {
  const loading = createReader(loadDecoder);
  const documents = new Map<number, PdfPictures>();
  const perform = async (task: ReadingTask): Promise<unknown> => {
    const reader = await loading;
    switch (task.kind) {
      case "codes":
        return reader.detectCodes(task.picture);
      case "open": {
        const document = await reader.openPdf(task.document);
        documents.set(task.id, document);
        return document.pageCount;
      }
      case "page":
        return documents.get(task.id)?.picture(task.page);
      case "close":
        documents.get(task.id)?.close();
        return documents.delete(task.id);
    }
  };
  let answer: ReadingAnswer | undefined;
  for (;;) {
    answer = await perform(await nextTask(answer)).then(
      value => ({ value }),
      error => ({ error: String(error) })
    );
  }
};

/** The page of a hidden web view, which reads for the phone one thing after the other. */
export default function ReadingPage(props: ReadingPageProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: one loop serves all redraws
  useEffect(() => {
    void serve(props);
  }, []);
  return null;
}
