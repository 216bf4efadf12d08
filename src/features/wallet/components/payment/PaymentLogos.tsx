/** What a payment method is recognised by beside its text: an account's wordmark, or the logo of a bank. */
import type { ComponentProps } from "react";
import { Image, StyleSheet, View } from "react-native";
import { bankLogoUrl } from "@/api/content/banks";
import type { ZelvoColor } from "@/design/colors";
import { Icon } from "@/design/Icon";
import { PressableListItemBase } from "@/design/listItems/parts";
import { LogoPaymentCard } from "@/design/PaymentLogo";
import { Skeleton } from "@/design/Skeleton";
import { I18n } from "@/i18n/engine";
import { LabelSmall } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";
import { useImageResize, useImageSize } from "@/ui/hooks/useImageResize";

/**
 * Name and label are left out because each wordmark sets its own. The props are spread after those
 * two, so this type is what keeps a caller from overriding them.
 */
type WordmarkProps = Omit<ComponentProps<typeof LogoPaymentCard>, "name" | "accessibilityLabel">;

export const PayPalWordmarkSvgLogo = (props: WordmarkProps) => (
  <LogoPaymentCard name="payPal" accessibilityLabel="PayPal" {...props} />
);

export const BPayWordmarkSvgLogo = (props: WordmarkProps) => (
  <LogoPaymentCard name="bancomatPay" accessibilityLabel="BANCOMAT Pay" {...props} />
);

export const getBankLogosCdnUri = bankLogoUrl;

/**
 * Without an abiCode no address can be formed, and the placeholder stays for good.
 */
interface BankLogoProps {
  abiCode?: string;
  /** the width is only that of the place kept for it: a logo has its own proportions */
  dimensions: { readonly width: number; readonly height: number };
  placeHolderColor?: ZelvoColor;
  imageA11yLabel?: string;
}

const BankLogo = ({
  abiCode,
  dimensions: { width, height },
  placeHolderColor = "grey-200",
  imageA11yLabel
}: BankLogoProps) => {
  // An absent or empty code passes through as it is, so the size hook is still called on each
  // render, as hooks must be, and the check below falls to the placeholder.
  const uri = abiCode && getBankLogosCdnUri(abiCode);
  const size = useImageSize(uri);
  // The image waits until its size is known, because its width follows from it: the height is
  // fixed and the width scales along. A 400 by 100 logo at height 32 becomes 128 wide, whatever
  // width was given in dimensions.
  return uri && size ? (
    <Image
      accessible
      accessibilityLabel={imageA11yLabel}
      accessibilityIgnoresInvertColors
      source={{ uri }}
      resizeMode="contain"
      style={{ height, width: (size[0] / size[1]) * height }}
    />
  ) : (
    <Skeleton width={width} height={height} radius={8} color={placeHolderColor} />
  );
};

/** Each bank has a logo element of its own, so that one bank's late logo can't show for another. */
export const BankLogoOrSkeleton = (props: BankLogoProps) => (
  <BankLogo key={props.abiCode} {...props} />
);

/**
 * Either a wordmark is named or a bank is described, never both: the undefined icon in the second
 * form lets the switch tell them apart.
 */
type LogoPaymentExtendedProps = Pick<BankLogoProps, "dimensions"> &
  (
    | { icon: "payPal" | "bpay" }
    | ({ icon?: undefined } & Pick<BankLogoProps, "abiCode" | "imageA11yLabel">)
  );

export const LogoPaymentExtended = ({ dimensions, ...logo }: LogoPaymentExtendedProps) => {
  switch (logo.icon) {
    case "payPal":
      return <PayPalWordmarkSvgLogo {...dimensions} />;
    case "bpay":
      return <BPayWordmarkSvgLogo {...dimensions} />;
    // No icon means a bank, so its code and label are available here.
    default:
      return (
        <BankLogoOrSkeleton
          dimensions={dimensions}
          abiCode={logo.abiCode}
          imageA11yLabel={logo.imageA11yLabel}
        />
      );
  }
};

/**
 * All of the bank's fields may be missing: without a logo its place stays empty, and without a
 * name a translated substitute is shown.
 */
interface BankPreviewItemProps {
  bank: { readonly abi?: string; readonly logoUrl?: string; readonly name?: string };
  onPress: (abi: string) => void;
}

/**
 * These bound the place kept for a logo, which is there before the image has a size and even
 * without one, so names line up down the list.
 */
const LOGO_WIDTH = 160;
const LOGO_HEIGHT = 40;

/** A bank in a list to choose from. */
export const BankPreviewItem = ({
  bank: { abi, logoUrl, name },
  onPress
}: BankPreviewItemProps) => {
  const onGround = useGroundColors();
  const size = useImageResize(LOGO_WIDTH, LOGO_HEIGHT, logoUrl);
  // A bank without a code can still be pressed, but nothing is reported, as onPress promises its
  // receiver a string.
  return (
    <PressableListItemBase onPress={() => abi && onPress(abi)}>
      <View style={styles.bank}>
        <View style={styles.logo}>
          {logoUrl && size && (
            <Image
              accessibilityIgnoresInvertColors
              source={{ uri: logoUrl }}
              resizeMode="contain"
              style={{ width: size[0], height: size[1] }}
            />
          )}
        </View>
        <LabelSmall weight="Bold" color={onGround("bluegrey")}>
          {name || I18n.t("wallet.searchAbi.noName")}
        </LabelSmall>
      </View>
      <Icon name="chevronRightListItem" size={24} color="blue" />
    </PressableListItemBase>
  );
};

const styles = StyleSheet.create({
  bank: { flexShrink: 1, rowGap: 8 },
  logo: { width: LOGO_WIDTH, height: LOGO_HEIGHT, justifyContent: "center" }
});
