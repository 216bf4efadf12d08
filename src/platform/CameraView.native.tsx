import { useMemo } from "react";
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

type UseCodesOutput = (wanted: Pick<CameraViewProps, "codeTypes" | "onCodes">) => CameraOutput;

const useAndroidCodes: UseCodesOutput = ({ codeTypes, onCodes }) =>
  useBarcodeScannerOutput({
    barcodeFormats: useMemo(
      () => codeTypes.map(type => (type === "qr" ? "qr-code" : type)),
      [codeTypes]
    ),
    // a postal code's squares are small
    outputResolution: "full",
    onBarcodeScanned: codes =>
      onCodes(
        codes.map(({ format, rawValue }) => ({
          type: format === "qr-code" ? "qr" : "data-matrix",
          value: rawValue
        }))
      ),
    // of one picture: the next may be better
    onError: () => undefined
  });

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

export const CameraView = ({ isActive, isTorchOn, style, ...wanted }: CameraViewProps) => {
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
