import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { dorvanPrivacyUrl, dorvanTosUrl } from "@/app/config";
import { ForceScrollDownView } from "@/design/ForceScrollDownView";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { H1 } from "@/design/Text";
import {
  trackDorvanActivationStart,
  trackDorvanIntroScreen,
  trackOpenDorvanTos
} from "@/features/dorvan/analytics";
import { AnimatedImage } from "@/features/dorvan/components/AnimatedImage";
import { DorvanMarkdown } from "@/features/dorvan/DorvanMarkdown";
import {
  selectIsAtTerms,
  selectIsLoading,
  useEidIssuance,
  useEidIssuanceSelector
} from "@/features/dorvan/eidIssuance";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { I18n } from "@/i18n/engine";
import { useReplaceNavigator } from "@/navigation/service/hooks";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { useIsMarkupLoaded } from "@/ui/markdown/loadMarkup";
import { PageTitle } from "@/ui/PageTitle";

const END_THRESHOLD = 50;

/** What the wallet is for; its terms are accepted by going on. */
export const DorvanDiscoveryInfoScreen = () => {
  const machine = useEidIssuance();
  const isLoading = useEidIssuanceSelector(selectIsLoading);
  useFocusEffect(trackDorvanIntroScreen);
  const replaceWallet = useReplaceNavigator();
  const start = useEffectEvent(() => {
    const snapshot = machine.getSnapshot();
    if (snapshot.matches("Idle")) {
      machine.send({ type: "start" });
    } else if (!selectIsAtTerms(snapshot)) {
      // a link has led back here from a later step, at which the machine still stands
      replaceWallet(DORVAN_ROUTES.MAIN, { screen: DORVAN_ROUTES.DISCOVERY.INFO });
    }
  });
  // in a microtask: if the citizen has gone back to here, the machine first gets that event
  useFocusEffect(useCallback(() => queueMicrotask(start), []));
  useHeaderSecondLevel({
    title: "",
    supportRequest: true,
    contextualHelp: emptyContextualHelp
  });
  // until the text is there, the button would stand in its place
  if (!useIsMarkupLoaded()) {
    return null;
  }
  return (
    <ForceScrollDownView
      threshold={END_THRESHOLD}
      picture={
        <View aria-hidden>
          <AnimatedImage
            accessibilityIgnoresInvertColors
            source={require("../images/discovery.webp")}
            resizeMode="cover"
            style={styles.picture}
          />
        </View>
      }
      actions={{
        type: "SingleButton",
        primary: {
          label: I18n.t("global.buttons.continue"),
          loading: isLoading,
          onPress: () => {
            trackDorvanActivationStart();
            machine.send({ type: "accept-tos" });
          }
        }
      }}
    >
      <ContentWrapper>
        <VSpacer size={24} />
        <PageTitle as={H1}>{I18n.t("features.dorvan.discovery.title")}</PageTitle>
        <VSpacer size={24} />
        <DorvanMarkdown>{I18n.t("features.dorvan.discovery.content")}</DorvanMarkdown>
        <DorvanMarkdown styles={{ body: styles.terms }} onLinkOpen={trackOpenDorvanTos}>
          {I18n.t("features.dorvan.discovery.tos", {
            privacyUrl: dorvanPrivacyUrl,
            tosUrl: dorvanTosUrl
          })}
        </DorvanMarkdown>
      </ContentWrapper>
    </ForceScrollDownView>
  );
};

const styles = StyleSheet.create({
  picture: { width: "100%", height: "auto", aspectRatio: 16 / 9 },
  terms: { fontSize: 14 }
});
