import { type PropsWithChildren, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { H3 } from "@/design/Text";
import { os } from "@/platform/os";
import { screenReader } from "@/platform/screenReader";
import { useLateOpacity } from "./hooks/useHasLasted";
import { LoadingIndicator } from "./LoadingIndicator";
import { SlowNotice } from "./SlowNotice";

type LoadingScreenContentProps = PropsWithChildren<{
  contentTitle: string;
  headerVisible?: boolean;
  /** false where the title itself changes when the wait gets long */
  tellsDelay?: boolean;
  /** false where it begins unseen, below the prompt for the unlock code or another wait */
  isAnnounced?: boolean;
  /** true where it opens only once the wait has been noticed */
  isLate?: boolean;
  testID?: string;
}>;

export const LoadingScreenContent = ({
  contentTitle,
  headerVisible = false,
  tellsDelay = true,
  isAnnounced = true,
  isLate = false,
  testID,
  children
}: LoadingScreenContentProps) => {
  const backgroundColor = ZelvoColors[useZelvoTheme()["appBackground-primary"]];
  const lateOpacity = useLateOpacity();
  useEffect(() => {
    if (os.isAndroid && isAnnounced) {
      screenReader.announce(contentTitle);
    }
  }, [contentTitle, isAnnounced]);
  return (
    <SafeAreaView
      edges={headerVisible ? ["bottom"] : undefined}
      testID={testID}
      style={[styles.screen, { backgroundColor }]}
    >
      <View style={!isLate && lateOpacity}>
        <ContentWrapper>
          <View style={styles.content}>
            <View aria-hidden>
              <LoadingIndicator />
            </View>
            <VSpacer size={24} />
            <H3 role="heading" accessibilityLabel={contentTitle} style={styles.text}>
              {contentTitle}
            </H3>
          </View>
        </ContentWrapper>
        {children}
        {tellsDelay && <SlowNotice />}
      </View>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: "center" },
  content: { alignItems: "center" },
  text: { textAlign: "center" }
});
