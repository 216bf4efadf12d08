import { type ImageSourcePropType, View } from "react-native";
import { useInteractiveColor } from "@/design/contexts";
import { RowCaption, RowValue } from "@/design/listItems/parts";
import { LogoPayment, type ZelvoPaymentLogo } from "@/design/PaymentLogo";
import { Skeleton } from "@/design/Skeleton";
import { HStack, VStack } from "@/design/Stack";
import { ButtonText } from "@/design/Text";
import { ModulePicture, ModuleStatic, moduleStyles, PressableModuleBase } from "./parts";

interface ModuleCheckoutProps {
  isLoading?: boolean;
  paymentLogo?: ZelvoPaymentLogo;
  image?: ImageSourcePropType;
  title?: string;
  subtitle?: string;
  /** what a press does; without it there is nothing to press */
  ctaText?: string;
  onPress?: () => void;
}

/** What was chosen for a payment. */
export const ModuleCheckout = ({
  isLoading = false,
  paymentLogo,
  image,
  title,
  subtitle,
  ctaText,
  onPress
}: ModuleCheckoutProps) => {
  const actionColor = useInteractiveColor();
  if (isLoading) {
    return <CheckoutSkeleton />;
  }
  const content = (
    <HStack space={12} style={{ alignItems: "center", flexShrink: 1 }}>
      {paymentLogo ? <LogoPayment name={paymentLogo} /> : <ModulePicture image={image} />}
      <View style={moduleStyles.texts}>
        <RowValue>{title}</RowValue>
        {subtitle && <RowCaption>{subtitle}</RowCaption>}
      </View>
    </HStack>
  );
  return ctaText ? (
    <PressableModuleBase onPress={onPress}>
      <HStack space={4} style={moduleStyles.row}>
        <View style={moduleStyles.texts}>{content}</View>
        <ButtonText color={actionColor}>{ctaText}</ButtonText>
      </HStack>
    </PressableModuleBase>
  ) : (
    <ModuleStatic>{content}</ModuleStatic>
  );
};

const CheckoutSkeleton = () => (
  <ModuleStatic
    startBlock={
      <HStack space={8} style={{ alignItems: "center" }}>
        <Skeleton width={24} height={24} radius={8} />
        <VStack space={8} style={moduleStyles.shrinking}>
          <Skeleton width={170} height={20} radius={8} />
          <Skeleton width={110} height={16} radius={8} />
        </VStack>
      </HStack>
    }
    endBlock={<Skeleton width={64} height={16} radius={8} />}
  />
);
