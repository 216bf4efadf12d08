import { scanAdditionalBarcodesEnabled } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { fromConfig } from "@/app/status/store/backendStatus";

const noDataMatrix = { dataMatrixPosteEnabled: false };
export const barcodesScannerConfigSelector = (state: GlobalState) =>
  (scanAdditionalBarcodesEnabled
    ? fromConfig(state, ({ barcodesScanner }) => barcodesScanner)
    : undefined) ?? noDataMatrix;
