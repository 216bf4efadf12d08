import { VisionCamera } from "react-native-vision-camera";
import type { CameraService } from "@/platform/types";

const permissionStatus = () => {
  const status = VisionCamera.cameraPermissionStatus;
  return status === "authorized" ? "granted" : status;
};

export const camera: CameraService = {
  permissionStatus,
  requestPermission: async () => {
    await VisionCamera.requestCameraPermission();
    return permissionStatus();
  }
};
