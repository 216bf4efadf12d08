/** A page of the payment manager over the whole screen, as the foreground of an `Overlay`. */
import { useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ZelvoStyles } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import {
  type FormFields,
  formPage,
  type OnPageEnd,
  SUBMIT_SCRIPT,
  watchPage
} from "@/features/paymentManager/payWebPage";
import { I18n } from "@/i18n/engine";
import { WebView } from "@/platform/WebView";
import type { WebViewHandle } from "@/platform/webViewTypes";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { InfoBox } from "@/ui/classic/infoBlocks";
import { GenericErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { Body } from "@/ui/classic/Text";
import { themeVariables } from "@/ui/classic/theme";
import { useIsInFront } from "@/ui/hooks/useIsInFront";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { AboveKeyboard } from "@/ui/keyboard";
import { RefreshIndicator } from "./RefreshIndicator";

/** What is offered after a page that didn't load: its form is never posted twice. */
type WayOn =
  /** to begin anew */
  | { onRetry: () => void; quit?: undefined }
  /** to end what the page was for, without the question that back asks */
  | { onRetry?: undefined; quit: { label: string; onPress: () => void } };

type PayWebViewModalProps = WayOn & {
  postUri: string;
  /** posted once, as it was when the page opened */
  formData: FormFields;
  /** the path whose appearance ends the page */
  finishPathName: string;
  outcomeQueryparamName: string;
  onFinish: OnPageEnd;
  onGoBack: () => void;
  modalHeaderTitle: string;
  /** says that the bank wants the citizen's confirmation */
  showInfoHeader?: boolean;
  testID?: string;
};

export const PayWebViewModal = ({
  isVisible = true,
  ...page
}: PayWebViewModalProps & { isVisible?: boolean }) => isVisible && <PayWebView {...page} />;

const PayWebView = ({
  postUri,
  formData,
  finishPathName,
  outcomeQueryparamName,
  onFinish,
  onGoBack,
  onRetry,
  quit,
  modalHeaderTitle,
  showInfoHeader = true,
  testID
}: PayWebViewModalProps) => {
  const view = useRef<WebViewHandle>(null);
  // begins only in front of the citizen: a bank doesn't wait long for the confirmation
  const isInFront = useIsInFront();
  const [isBegun, setIsBegun] = useState(isInFront);
  if (isInFront && !isBegun) {
    setIsBegun(true);
  }
  const [source] = useState(() => ({ html: formPage(postUri, formData) }));
  const isPosted = useRef(false);
  const [isLoading, setIsLoading] = useState(true);
  const newest = useRef(onFinish);
  useLayoutEffect(() => {
    newest.current = onFinish;
  });
  const [isEnd] = useState(() =>
    watchPage({ postUri, finishPathName, outcomeQueryparamName }, (...end) =>
      newest.current(...end)
    )
  );
  const [hasFailed, setHasFailed] = useState(false);
  const fail = (url: string) => {
    // the address that ends the page needs no answer
    if (!isEnd({ url, isTopFrame: true })) {
      setHasFailed(true);
    }
  };
  const frame = {
    goBack: onGoBack,
    headerTitle: modalHeaderTitle,
    contextualHelp: emptyContextualHelp
  };
  if (hasFailed) {
    return (
      <BaseScreenComponent {...frame}>
        <GenericErrorComponent
          subText={I18n.t("wallet.saveCard.temporarySubError")}
          {...(quit
            ? { onRetry: quit.onPress, retryButtonTitle: quit.label }
            : { onRetry, onCancel: onGoBack })}
        />
      </BaseScreenComponent>
    );
  }
  return (
    <BaseScreenComponent {...frame}>
      <SafeAreaView edges={["bottom"]} style={ZelvoStyles.flex}>
        {showInfoHeader && (
          <View style={styles.notice}>
            <InfoBox iconName="info" iconSize={24} testID="PayWebViewModal-description">
              <Body>{I18n.t("wallet.challenge3ds.description")}</Body>
            </InfoBox>
            <VSpacer size={16} />
          </View>
        )}
        <AboveKeyboard hasFooter>
          {isBegun && (
            <WebView
              ref={view}
              testID={testID}
              accessibilityLabel={modalHeaderTitle}
              source={source}
              // the bank's own app opens by an address of another kind
              originWhitelist={["http://*", "https://*", "about:*"]}
              nestedScrollEnabled
              onShouldStartLoadWithRequest={request => !isEnd(request)}
              onNavigationStateChange={({ url }) => {
                // where Android doesn't ask first
                if (isEnd({ url, isTopFrame: true })) {
                  view.current?.stopLoading();
                }
              }}
              onError={({ url }) => fail(url)}
              onEnded={() => setHasFailed(true)}
              onHttpError={({ url, statusCode }) => {
                // a bank may refuse a code that way, and ask for another
                if (url === postUri || statusCode >= 500) {
                  fail(url);
                }
              }}
              onLoadStart={() => setIsLoading(true)}
              onLoadEnd={() => {
                if (isPosted.current) {
                  setIsLoading(false);
                } else {
                  isPosted.current = true;
                  view.current?.injectJavaScript(SUBMIT_SCRIPT);
                }
              }}
            />
          )}
          {isLoading && (
            <View style={styles.indicator}>
              <RefreshIndicator />
            </View>
          )}
        </AboveKeyboard>
      </SafeAreaView>
    </BaseScreenComponent>
  );
};

const styles = StyleSheet.create({
  notice: { paddingHorizontal: themeVariables.contentPadding, paddingTop: 8 },
  indicator: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none"
  }
});
