import type { StyleProp, ViewStyle } from "react-native";

/** the kinds of codes that the camera looks for */
export type CameraCodeType = "qr" | "data-matrix";

export interface SeenCode {
  readonly type: CameraCodeType;
  readonly value: string | undefined;
}

/** `platform/CameraView` → `CameraView`: what the back camera sees, or nothing on a phone without one */
export interface CameraViewProps {
  isActive: boolean;
  isTorchOn: boolean;
  /** the same list as long as it holds the same */
  codeTypes: ReadonlyArray<CameraCodeType>;
  /** called for each picture that holds codes */
  onCodes: (codes: ReadonlyArray<SeenCode>) => void;
  style?: StyleProp<ViewStyle>;
}

/** `platform/CameraView` → `useBackCamera` */
export type UseBackCamera = () => { readonly hasTorch: boolean } | undefined;
