import { createContext, type PropsWithChildren, useContext } from "react";
import { IconButton, type IconButtonProps } from "@/design/IconButton";
import { type SinglePress, useSinglePress } from "@/design/singlePress";
import { os } from "@/platform/os";

const SharedPress = createContext<SinglePress | undefined>(undefined);

/** Around all screens: the one before has its arrow in the same place, where a hasty second press would meet it. */
export const BackButtonGround = ({ children }: PropsWithChildren) => (
  <SharedPress value={useSinglePress()}>{children}</SharedPress>
);

/** For a screen that closes by itself: a press that was meant for it would meet the arrow of the one below. */
export const useBackButtonRest = () => useContext(SharedPress)?.rest;

/** The arrow that leads back. */
export const BackButton = ({
  onPress,
  ...button
}: Omit<IconButtonProps, "icon" | "onPress"> & { onPress: () => void }) => {
  const own = useSinglePress();
  const press = useContext(SharedPress) ?? own;
  return (
    <IconButton
      {...button}
      icon={os.isAndroid ? "backAndroid" : "backiOS"}
      onPress={() => press(onPress)}
    />
  );
};
