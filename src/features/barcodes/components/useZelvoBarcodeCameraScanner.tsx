import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { isDeepEqual } from "@/core/equality";
import { ZelvoColors } from "@/design/colors";
import {
  type AcceptedBarcodes,
  type BarcodeFailure,
  type BarcodeOrigin,
  decodeZelvoBarcode,
  ZELVO_BARCODE_ALL_FORMATS,
  type ZelvoBarcode,
  type ZelvoBarcodeFormat,
  type ZelvoBarcodeOf
} from "@/features/barcodes/barcodes";
import { appState } from "@/platform/appState";
import { CameraView, useBackCamera } from "@/platform/CameraView";
import { camera } from "@/platform/camera";
import type { CameraCodeType, SeenCode } from "@/platform/cameraTypes";
import { links } from "@/platform/links";
import { AnimatedCameraMarker, LoadingMarkerComponent } from "./CameraMarker";

/** How a scan screen hears of what was read. */
export interface BarcodeHandlers {
  onBarcodeSuccess: (barcodes: ReadonlyArray<ZelvoBarcode>, origin: BarcodeOrigin) => void;
  onBarcodeError: (failure: BarcodeFailure, origin: BarcodeOrigin) => void;
}

export interface CameraScannerOptions extends AcceptedBarcodes, BarcodeHandlers {
  isDisabled: boolean;
  /** something else is being read: a spinner takes the marker's place */
  isLoading?: boolean;
}

const codeTypes = { QR_CODE: "qr", DATA_MATRIX: "data-matrix" } as const satisfies Record<
  ZelvoBarcodeFormat,
  CameraCodeType
>;

/** Chooses among the codes in one picture: the last one that the camera names, a QR code if there is any. */
export const retrieveNextBarcode = (codes: ReadonlyArray<SeenCode>): SeenCode | undefined =>
  codes.findLast(({ type }) => type === "qr") ?? codes.at(-1);

const formatOf = ({ type }: SeenCode, { barcodeFormats = [] }: AcceptedBarcodes) =>
  barcodeFormats.find(format => codeTypes[format] === type);

/** All notices in one picture, each once: most bear a code of either kind. */
const noticesIn = (
  codes: ReadonlyArray<SeenCode>,
  accepted: AcceptedBarcodes
): ReadonlyArray<ZelvoBarcodeOf<"TALLIX">> =>
  codes
    .toSorted((a, b) => Number(b.type === "qr") - Number(a.type === "qr"))
    .flatMap(code => {
      const format = formatOf(code, accepted);
      const barcode = format && decodeZelvoBarcode(code.value, accepted);
      return format && barcode?.type === "TALLIX" ? { ...barcode, format } : [];
    })
    .filter(
      ({ rptId }, index, notices) =>
        notices.findIndex(notice => isDeepEqual(notice.rptId, rptId)) === index
    );

/** between one read and the next */
const PAUSE_MS = 5000;

/** Also notices when the citizen comes back after allowing it in the phone's settings. */
const useCameraPermission = () => {
  const [status, setStatus] = useState(camera.permissionStatus);
  useEffect(
    () =>
      appState.onChange(state => {
        if (state === "active") {
          setStatus(camera.permissionStatus());
        }
      }),
    []
  );
  return {
    cameraPermissionStatus: status,
    requestCameraPermission: async () => setStatus(await camera.requestPermission())
  };
};

/** Reads the notices of one picture, or else one code, and then looks away for a while. */
export const useZelvoBarcodeCameraScanner = ({
  onBarcodeSuccess,
  onBarcodeError,
  isDisabled,
  barcodeFormats = ZELVO_BARCODE_ALL_FORMATS,
  barcodeTypes,
  isLoading = false
}: CameraScannerOptions) => {
  const permission = useCameraPermission();
  const backCamera = useBackCamera();
  const [isTorchOn, setTorchOn] = useState(false);

  const [isPaused, setPaused] = useState(false);
  // pictures may come faster than the screen is drawn anew
  const hasRead = useRef(false);
  // only counts in front of the camera: who comes back from what a code opened has time to take it away
  useEffect(() => {
    if (!isPaused || isDisabled) {
      return undefined;
    }
    const timer = setTimeout(() => {
      hasRead.current = false;
      setPaused(false);
    }, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isPaused, isDisabled]);

  const handle = (codes: ReadonlyArray<SeenCode>) => {
    const next = retrieveNextBarcode(codes);
    if (!next || isDisabled || isLoading || hasRead.current) {
      return;
    }
    hasRead.current = true;
    setPaused(true);
    const accepted = { barcodeFormats, barcodeTypes };
    const notices = noticesIn(codes, accepted);
    if (notices.length > 0) {
      onBarcodeSuccess(notices, "camera");
      return;
    }
    const format = formatOf(next, accepted);
    if (!format) {
      onBarcodeError({ reason: "UNSUPPORTED_FORMAT" }, "camera");
      return;
    }
    const barcode = decodeZelvoBarcode(next.value, { barcodeTypes });
    if (barcode) {
      onBarcodeSuccess([{ ...barcode, format }], "camera");
    } else {
      onBarcodeError({ reason: "UNKNOWN_CONTENT", format, content: next.value ?? "" }, "camera");
    }
  };

  return {
    ...permission,
    openCameraSettings: links.openAppSettings,
    hasTorch: backCamera?.hasTorch ?? false,
    isTorchOn,
    toggleTorch: () => setTorchOn(!isTorchOn),
    cameraComponent: (
      <View style={styles.ground}>
        {backCamera && (
          <CameraView
            style={StyleSheet.absoluteFill}
            isActive={!isDisabled}
            isTorchOn={isTorchOn}
            codeTypes={barcodeFormats.map(format => codeTypes[format])}
            onCodes={handle}
          />
        )}
        <View style={styles.marker}>
          {isLoading ? (
            <LoadingMarkerComponent />
          ) : (
            <AnimatedCameraMarker isAnimated={!isPaused && !isDisabled} />
          )}
        </View>
      </View>
    )
  };
};

/** what a camera shows that sees nothing, in any theme */
const darkness = ZelvoColors.black;

const styles = StyleSheet.create({
  ground: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    backgroundColor: darkness
  },
  marker: { width: "100%", height: "100%", alignItems: "center", justifyContent: "center" }
});
