/*
 * Draws an IconButton with the platform's back icon; a caller must give onPress.
 */
import { IconButton, type IconButtonProps } from "@/design/IconButton";
import { os } from "@/platform/os";

export const BackButton = (
  button: Omit<IconButtonProps, "icon" | "onPress"> & { onPress: () => void }
) => <IconButton {...button} icon={os.isAndroid ? "backAndroid" : "backiOS"} />;
