import { useEffect, useEffectEvent, useSyncExternalStore } from "react";
import { Image, StyleSheet, View } from "react-native";
import { cameraState, heldPicture } from "@/platform/camera";
import type { CameraViewProps, SeenCode, UseBackCamera } from "@/platform/cameraTypes";
import { findCodes } from "@/platform/pictureReader";
import { activity, type Section } from "@/platform/simulated/phone";

/** between one look and the next */
const LOOK_MS = 300;

const useSection = <T,>({ subscribe, get }: Section<T>) =>
  useSyncExternalStore(subscribe, get, get);

export const useBackCamera: UseBackCamera = () => {
  const { equipment } = useSection(cameraState);
  return equipment === "nothing" ? undefined : { hasTorch: equipment === "cameraWithTorch" };
};

const types = { QRCode: "qr", DataMatrix: "data-matrix" } as const;

const seenIn = async (address: string): Promise<ReadonlyArray<SeenCode>> => {
  const codes = await findCodes(await (await fetch(address)).blob());
  return codes.map(({ kind, text }) => ({ type: types[kind], value: text }));
};

/** Sees the picture that the panel or a test holds to it. */
export const CameraView = ({ isActive, codeTypes, onCodes, style }: CameraViewProps) => {
  const held = useSection(heldPicture);
  const { appState } = useSection(activity);
  const picture = isActive && appState === "active" ? held : undefined;
  const tell = useEffectEvent(onCodes);
  useEffect(() => {
    if (picture === undefined) {
      return undefined;
    }
    let timer: ReturnType<typeof setTimeout>;
    let isOver = false;
    const look = async () => {
      const seen = await seenIn(picture).catch(() => []);
      if (!isOver) {
        const codes = seen.filter(({ type }) => codeTypes.includes(type));
        if (codes.length > 0) {
          tell(codes);
        }
        timer = setTimeout(look, LOOK_MS);
      }
    };
    void look();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [picture, codeTypes]);
  return (
    <View style={style}>
      {picture !== undefined && (
        <Image source={{ uri: picture }} resizeMode="contain" style={styles.picture} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ picture: { flex: 1, margin: 60 } });
