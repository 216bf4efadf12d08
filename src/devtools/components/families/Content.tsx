import { StyleSheet, View } from "react-native";
import { Avatar, AvatarSearch } from "@/design/Avatar";
import { Banner, type BannerProps } from "@/design/Banner";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { FeatureInfo } from "@/design/FeatureInfo";
import { ContentWrapper, HStack, VStack } from "@/design/Stack";
import { Each, Samples } from "@/devtools/components/Samples";
import { samplePicture } from "@/devtools/components/samplePicture";
import { Barcode } from "@/ui/Barcode";

const nothing = () => undefined;

const banner = {
  title: "Attiva le notifiche",
  content: "Così non perdi scadenze e avvisi importanti.",
  action: "Attiva",
  pictogramName: "notification",
  onPress: nothing
} as const;

const banners: ReadonlyArray<BannerProps> = [
  { ...banner, size: "big", color: "neutral" },
  { ...banner, size: "big", color: "turquoise", labelClose: "Chiudi", onClose: nothing },
  { ...banner, size: "small", color: "neutral" },
  { ...banner, size: "small", color: "turquoise", labelClose: "Chiudi", onClose: nothing },
  { size: "big", color: "neutral", pictogramName: "help", content: "Solo da leggere." }
];

const Box = () => {
  const theme = useZelvoTheme();
  return <View style={[styles.box, { backgroundColor: ZelvoColors[theme["divider-default"]] }]} />;
};

export const Content = () => (
  <>
    <Samples title="Avatar" isRow>
      <Each
        of={Avatar}
        samples={[
          { size: "small", logoUri: samplePicture },
          { size: "medium", logoUri: samplePicture },
          { size: "small" },
          { size: "medium" },
          { size: "medium", logoUri: [{ uri: "data:," }, samplePicture] }
        ]}
      />
    </Samples>
    <Samples title="AvatarSearch" isRow>
      <AvatarSearch source={samplePicture} />
    </Samples>
    <Samples title="Banner">
      <Each of={Banner} samples={banners} />
    </Samples>
    <Samples title="Barcode">
      <Barcode text="RSSMRA85D52H501P" barWidth={1.5} height={60} />
    </Samples>
    <Samples title="FeatureInfo">
      <Each
        of={FeatureInfo}
        samples={[
          { iconName: "security", body: "I tuoi dati restano sul dispositivo." },
          {
            pictogramName: "identityCheck",
            body: "Serve la tua carta d’identità elettronica.",
            actionLabel: "Scopri di più",
            actionOnPress: nothing
          }
        ]}
      />
    </Samples>
    <Samples title="HStack">
      <HStack space={8}>
        <Box />
        <Box />
        <Box />
      </HStack>
    </Samples>
    <Samples title="VStack">
      <VStack space={4}>
        <Box />
        <Box />
      </VStack>
    </Samples>
    <Samples title="ContentWrapper">
      <ContentWrapper>
        <Box />
      </ContentWrapper>
    </Samples>
  </>
);
const styles = StyleSheet.create({ box: { minWidth: 48, height: 24, borderRadius: 4 } });
