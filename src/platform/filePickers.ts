/** The simulated phone's photos and documents are the computer's. */
import { toBase64 } from "@/core/base64";
import type { FilePickers } from "@/platform/types";

const choose = (accept: string) =>
  new Promise<File | undefined>(resolve => {
    const input = document.createElement("input");
    Object.assign(input, { type: "file", accept, hidden: true });
    const answer = () => {
      input.remove();
      resolve(input.files?.[0]);
    };
    input.addEventListener("change", answer);
    input.addEventListener("cancel", answer);
    document.body.append(input);
    input.click();
  });

/** The computer may let files of any kind through. */
const chooseOf = async (kind: RegExp, accept: string) => {
  const file = await choose(accept);
  return (
    file &&
    (kind.test(file.type) ? { base64: toBase64(new Uint8Array(await file.arrayBuffer())) } : {})
  );
};

export const filePickers: FilePickers = {
  choosePhoto: () => chooseOf(/^image\//, "image/*"),
  choosePdf: () => chooseOf(/^application\/pdf$/, "application/pdf")
};
