/** A saved method as one of a stack of folded cards. */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { VSpacer } from "@/design/Spacers";
import type { MethodIcon } from "@/features/paymentManager/store/paymentMethods";
import { os } from "@/platform/os";
import { TouchableDefaultOpacity, type TouchableProps } from "@/ui/classic/controls";
import { ZelvoStyles } from "@/ui/classic/theme";
import { BrandImage } from "./BrandImage";

interface CardPreviewProps extends Omit<TouchableProps, "children" | "style"> {
  left: ReactNode;
  right: ReactNode;
}

export const CardLayoutPreview = ({ left, right, ...pressable }: CardPreviewProps) => (
  <>
    {os.isAndroid && <View style={styles.upperEdge} />}
    <TouchableDefaultOpacity
      accessible
      accessibilityRole="button"
      {...pressable}
      style={styles.tilted}
    >
      <View style={styles.card}>
        <View style={[ZelvoStyles.rowSpaceBetween, ZelvoStyles.alignCenter]}>
          <View style={styles.left}>{left}</View>
          {right}
        </View>
        <VSpacer size={16} />
      </View>
    </TouchableDefaultOpacity>
  </>
);

export const CardLogoPreview = ({
  image,
  ...card
}: Omit<CardPreviewProps, "right"> & { image: MethodIcon }) => (
  <CardLayoutPreview {...card} right={<BrandImage icon={image} />} />
);

const styles = StyleSheet.create({
  upperEdge: {
    height: 15,
    marginBottom: -15,
    borderTopWidth: 8,
    borderRadius: 8,
    borderColor: hexToRgba(ZelvoColors.black, 0.1)
  },
  tilted: {
    height: 95,
    marginBottom: -30,
    transform: [{ perspective: 1200 }, { rotateX: "-20deg" }, { scaleX: 0.99 }]
  },
  card: {
    flex: 1,
    borderRadius: 8,
    paddingTop: 18,
    paddingHorizontal: 16,
    paddingBottom: 16,
    backgroundColor: ZelvoColors.greyUltraLight,
    boxShadow: `0 0 10px ${hexToRgba(ZelvoColors.black, 0.2)}`
  },
  left: { flexShrink: 1 }
});
