import { Dimensions, Image } from "react-native";
import type { ZelvoPayPalPsp } from "@/features/paymentManager/store/paypalActions";
import { Body } from "@/ui/classic/Text";
import { useImageResize } from "@/ui/hooks/useImageResize";

export const PSP_LOGO_MAX_WIDTH = Dimensions.get("window").width;
export const PSP_LOGO_MAX_HEIGHT = 32;

export interface PspLogoProps {
  psp: ZelvoPayPalPsp;
  maxWidth?: number;
  maxHeight?: number;
}

/** The provider's name stands in for a logo that isn't there. */
export const PspLogo = ({
  psp: { logoUrl, name },
  maxWidth = PSP_LOGO_MAX_WIDTH,
  maxHeight = PSP_LOGO_MAX_HEIGHT
}: PspLogoProps) => {
  const size = useImageResize(maxWidth, maxHeight, logoUrl);
  if (!size) {
    return <Body testID="businessName">{name}</Body>;
  }
  const [width, height] = size;
  return (
    <Image
      testID="logoPSP"
      accessibilityLabel={name}
      accessibilityIgnoresInvertColors
      source={{ uri: logoUrl }}
      resizeMode="contain"
      style={{ width, height, maxWidth: "100%" }}
    />
  );
};
