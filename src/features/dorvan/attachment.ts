/** The PDF that comes with a document: its copy on the phone lives as long as it is shown. */
import { safeFileName } from "@/core/fileNames";
import { files } from "@/platform/files";
import { random } from "@/platform/random";
import { type LabelledClaim, PdfClaim } from "./api/claims";

export const ShownDocumentsDirectoryPath = `${files.cachesDirectory}/documents`;

/** As the issuer calls it, up to the first dot; others need the ending to open it. */
export const getFileNameWithExtension = ({ label, id }: Pick<LabelledClaim, "label" | "id">) =>
  safeFileName(`${label.split(".", 1)[0]?.trim() || id}.pdf`);

export interface DocumentCopy {
  /** fails for what is no PDF */
  readonly path: Promise<string>;
  readonly remove: () => Promise<void>;
}

export const copyDocument = (claim: LabelledClaim): DocumentCopy => {
  // a folder of its own, so that the file keeps its name
  const folder = `${ShownDocumentsDirectoryPath}/${random.uuid()}`;
  const write = async () => {
    if (!PdfClaim.is(claim.value)) {
      throw new Error("The attachment is no PDF document");
    }
    const path = `${folder}/${getFileNameWithExtension(claim)}`;
    await files.writeBase64(path, claim.value.slice(claim.value.indexOf(",") + 1));
    return path;
  };
  const path = write();
  return {
    path,
    remove: async () => {
      // one that is still being written would outlive its removal
      await path.catch(() => undefined);
      await files.remove(folder);
    }
  };
};

/** What an app that was killed left behind. */
export const removeShownDocuments = () => files.remove(ShownDocumentsDirectoryPath);
