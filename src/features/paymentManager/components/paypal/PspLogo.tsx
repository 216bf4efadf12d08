import { Dimensions, Image } from "react-native";
import type { ZelvoPayPalPsp } from "@/features/paymentManager/store/paypalActions";
import { Body } from "@/ui/classic/Text";
import { useImageResize } from "@/ui/hooks/useImageResize";

export const PSP_LOGO_MAX_WIDTH = Dimensions.get("window").width;
export const PSP_LOGO_MAX_HEIGHT = 32;

/** The provider's name stands in for a logo that isn't there. */
export const PspLogo = ({ psp: { logoUrl, name } }: { psp: ZelvoPayPalPsp }) => {
  const size = useImageResize(PSP_LOGO_MAX_WIDTH, PSP_LOGO_MAX_HEIGHT, logoUrl);
  if (!size) {
    return <Body>{name}</Body>;
  }
  const [width, height] = size;
  return (
    <Image
      accessibilityLabel={name}
      accessibilityIgnoresInvertColors
      source={{ uri: logoUrl }}
      resizeMode="contain"
      style={{ width, height, maxWidth: "100%" }}
    />
  );
};
