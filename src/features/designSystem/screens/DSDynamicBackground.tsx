import { LinearGradient } from "expo-linear-gradient";
import { useState } from "react";
import { ScrollView, StatusBar, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Avatar } from "@/design/Avatar";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { addCacheTimestampToUri } from "@/design/imageSource";
import { RadioGroup } from "@/design/RadioGroup";
import { ContentWrapper, HStack, VStack } from "@/design/Stack";
import { Body, H3, LabelSmall } from "@/design/Text";
import { LogoBackground } from "@/features/designSystem/components/LogoBackground";
import { logoOfBody, sampleBodies } from "@/features/designSystem/sampleBodies";

const sampleText =
  "Lorem ipsum dolor sit amet, consectetur adipiscing elit. Integer vitae nisl et arcu pretium tempor. Praesent ac urna vel mi dictum luctus non erat. Fusce ultricies, magna at porta commodo, lectus justo varius nibh, eget sodales orci sem ut purus. Donec id turpis quis risus gravida mollis. Aenean facilisis leo in augue rutrum, blandit elit hendrerit. Cras semper velit at sapien dignissim congue.";

const FADE = 32;
const margin = ZelvoVisualCostants.appMarginDefault;

export const DSDynamicBackground = () => {
  const { top, bottom } = useSafeAreaInsets();
  const theme = useZelvoTheme();
  const background = ZelvoColors[theme["appBackground-primary"]];
  const color = theme["textBody-secondary"];
  const [name, setName] = useState<string>(sampleBodies[0].name);
  const logo = logoOfBody(sampleBodies.find(body => body.name === name) ?? sampleBodies[0]);
  return (
    <View style={styles.screen}>
      <StatusBar translucent backgroundColor="transparent" barStyle="dark-content" />
      <LogoBackground
        uri={addCacheTimestampToUri(logo).uri}
        top={top}
        height={350 + top}
        color={background}
      />
      {/* scrolls only where a small phone or large letters leave the list no room */}
      <ScrollView style={{ marginTop: top }} contentContainerStyle={styles.content}>
        <View style={styles.block}>
          <VStack space={margin}>
            <HStack space={16}>
              <Avatar size="medium" logoUri={logo} />
              <View style={styles.name}>
                <H3 color={color}>{name}</H3>
                <LabelSmall fontSize="regular" weight="Regular" color={color} style={styles.second}>
                  {name}
                </LabelSmall>
              </View>
            </HStack>
            <View
              style={[
                styles.card,
                {
                  backgroundColor: background,
                  borderColor: hexToRgba(ZelvoColors[color], 0.1)
                }
              ]}
            >
              <Body color={color}>{sampleText}</Body>
            </View>
          </VStack>
          <LinearGradient
            style={styles.fade}
            colors={[background, hexToRgba(background, 0)]}
            pointerEvents="none"
          />
        </View>
        <ScrollView
          style={styles.list}
          nestedScrollEnabled
          contentContainerStyle={{ paddingTop: FADE, paddingBottom: FADE + bottom }}
        >
          <ContentWrapper>
            <RadioGroup<string>
              type="radioListItem"
              items={sampleBodies.map(body => ({ value: body.name, id: body.name }))}
              selectedItem={name}
              onPress={setName}
            />
          </ContentWrapper>
        </ScrollView>
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1 },
  block: { zIndex: 10, marginTop: 60, marginHorizontal: margin },
  name: { flexShrink: 1, justifyContent: "center" },
  second: { opacity: 0.8 },
  card: {
    borderRadius: ZelvoVisualCostants.avatarRadiusSizeMedium,
    borderCurve: "continuous",
    borderWidth: 1,
    padding: margin
  },
  fade: { position: "absolute", top: "100%", left: -margin, right: -margin, height: FADE },
  list: { flexGrow: 1, flexBasis: 0, minHeight: 240 }
});
