import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import {
  Camera,
  type CameraOutput,
  isScannedCode,
  useCameraDevice,
  useObjectOutput
} from "react-native-vision-camera";
import { useBarcodeScannerOutput } from "react-native-vision-camera-barcode-scanner";
import type { CameraViewProps, SeenCode, UseBackCamera } from "@/platform/cameraTypes";
import { os } from "@/platform/os";

const useDevice = () => useCameraDevice("back", { physicalDevices: ["wide-angle"] });

export const useBackCamera: UseBackCamera = useDevice;

type UseCodesOutput = (
  wanted: Pick<CameraViewProps, "isActive" | "codeTypes" | "onCodes">
) => CameraOutput;

const ENOUGH_MS = 4000;

/**
 * The camera's largest pictures take a phone long to read, and make it hot. They come once the smaller ones have shown
 * no code for a while: a postal code's squares are small. The change freezes the camera's picture for a moment.
 */
const useResolution = (isActive: boolean) => {
  const [isFull, setIsFull] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const waitAnew = useCallback(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsFull(true), ENOUGH_MS);
  }, []);
  useEffect(() => {
    if (!isActive) {
      return undefined;
    }
    waitAnew();
    return () => {
      clearTimeout(timer.current);
      setIsFull(false);
    };
  }, [isActive, waitAnew]);
  return { outputResolution: isFull ? "full" : "preview", waitAnew } as const;
};

const useAndroidCodes: UseCodesOutput = ({ isActive, codeTypes, onCodes }) => {
  const { outputResolution, waitAnew } = useResolution(isActive);
  return useBarcodeScannerOutput({
    barcodeFormats: useMemo(
      () => codeTypes.map(type => (type === "qr" ? "qr-code" : type)),
      [codeTypes]
    ),
    outputResolution,
    // called for each picture
    onBarcodeScanned: codes => {
      if (isActive && codes.length > 0) {
        waitAnew();
      }
      onCodes(
        codes.map(({ format, rawValue }) => ({
          type: format === "qr-code" ? "qr" : "data-matrix",
          value: rawValue
        }))
      );
    },
    // of one picture: the next may be better
    onError: () => undefined
  });
};

const useIosCodes: UseCodesOutput = ({ codeTypes, onCodes }) =>
  useObjectOutput({
    types: useMemo(() => [...codeTypes], [codeTypes]),
    onObjectsScanned: objects =>
      onCodes(
        objects
          .filter(isScannedCode)
          .map(
            ({ type, value }): SeenCode => ({ type: type === "qr" ? type : "data-matrix", value })
          )
      )
  });

// either scanner only runs on its own system; the other's package isn't even built in
const useCodesOutput = os.isAndroid ? useAndroidCodes : useIosCodes;

export const CameraView = ({ isTorchOn, style, ...wanted }: CameraViewProps) => {
  const { isActive } = wanted;
  const device = useDevice();
  const codes = useCodesOutput(wanted);
  const outputs = useMemo(() => [codes], [codes]);
  return (
    device && (
      <Camera
        style={style}
        device={device}
        isActive={isActive}
        outputs={outputs}
        torchMode={isActive && isTorchOn && device.hasTorch ? "on" : "off"}
      />
    )
  );
};
