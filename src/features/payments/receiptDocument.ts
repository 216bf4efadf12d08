/** Where a receipt's document lies for the viewer and the share sheet. */
import { safeFileName } from "@/core/fileNames";
import { I18n } from "@/i18n/engine";
import { files } from "@/platform/files";
import type { ReceiptDocument } from "./store/receiptsActions";

export const ReceiptsDirectoryPath = `${files.cachesDirectory}/receipts`;

/** Other apps know what a file is by the end of its name, which therefore has one whatever the backend sent. */
export const receiptDocumentPath = ({
  filename = ""
}: Pick<ReceiptDocument, "filename">): string => {
  const name =
    filename.replace(/\.pdf$/i, "") || I18n.t("features.payments.transactions.receipt.title");
  return `${ReceiptsDirectoryPath}/${safeFileName(`${name}.pdf`)}`;
};
