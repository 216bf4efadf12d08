import { onReset, section } from "@/platform/simulated/phone";
import type { CameraPermissionStatus, CameraService } from "@/platform/types";

export const cameraState = section<{
  readonly permission: CameraPermissionStatus;
  /** of the phone's back */
  readonly equipment: "cameraWithTorch" | "camera" | "nothing";
}>("camera", { permission: "not-determined", equipment: "cameraWithTorch" });

/** The address of the picture that is held to the camera. */
export const heldPicture = section<string | undefined>("heldPicture", undefined, {
  transient: true
});
export const holdToCamera = heldPicture.set;

/** Whether the phone asks the citizen for leave. */
export const cameraPrompt = section("cameraPrompt", false, { transient: true });

let waiting: ReadonlyArray<() => void> = [];
onReset(() => {
  waiting = [];
});

export const answerCameraPrompt = (isAllowed: boolean) => {
  cameraState.update(state => ({ ...state, permission: isAllowed ? "granted" : "denied" }));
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
