import { os } from "@/platform/os";
import { onReset, section } from "@/platform/simulated/phone";
import type { CameraPermissionStatus, CameraService } from "@/platform/types";

export const cameraState = section<{
  readonly permission: CameraPermissionStatus;
  readonly wasRefused: boolean;
  /** of the phone's back */
  readonly equipment: "cameraWithTorch" | "camera" | "nothing";
}>("camera", { permission: "not-determined", wasRefused: false, equipment: "cameraWithTorch" });

/** The address of the picture that is held to the camera. */
export const heldPicture = section<string | undefined>("heldPicture", undefined, {
  transient: true
});
export const holdToCamera = heldPicture.set;

/** Whether the phone is asking the citizen for permission. */
export const cameraPrompt = section("cameraPrompt", false, { transient: true });

let waiting: ReadonlyArray<() => void> = [];
onReset(() => {
  waiting = [];
});

/** In the phone's settings, where a refusal is final. */
export const allowCamera = (isAllowed: boolean) =>
  cameraState.update(state => ({ ...state, permission: isAllowed ? "granted" : "denied" }));

export const answerCameraPrompt = (isAllowed: boolean) => {
  // Android asks a second time
  if (isAllowed || os.isIos || cameraState.get().wasRefused) {
    allowCamera(isAllowed);
  } else {
    cameraState.update(state => ({ ...state, wasRefused: true }));
  }
  cameraPrompt.set(false);
  const answered = waiting;
  waiting = [];
  for (const tell of answered) {
    tell();
  }
};

const permissionStatus = () => cameraState.get().permission;

export const camera: CameraService = {
  permissionStatus,
  requestPermission: async () => {
    if (permissionStatus() === "not-determined") {
      await new Promise<void>(resolve => {
        waiting = [...waiting, resolve];
        cameraPrompt.set(true);
      });
    }
    return permissionStatus();
  }
};
