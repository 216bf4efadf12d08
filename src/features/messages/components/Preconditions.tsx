/** What a citizen has to read and accept before a message opens. */
import { useEffect, useEffectEvent, useRef } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { useZelvoTheme } from "@/design/contexts";
import { StackedActions } from "@/design/FooterActions";
import { Pictogram, type ZelvoPictogram } from "@/design/Pictogram";
import { Skeleton } from "@/design/Skeleton";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper, VStack } from "@/design/Stack";
import { H4, LabelSmall } from "@/design/Text";
import { korvelMinAppVersionSelector } from "@/features/korvel/store/korvel";
import {
  trackDisclaimerLoadError,
  trackDisclaimerOpened,
  trackNotificationRejected,
  trackUxConversion
} from "@/features/messages/analytics";
import { MessageMarkdown } from "@/features/messages/components/MessageMarkdown";
import { navigateToMessageRouterAction } from "@/features/messages/navigation";
import {
  isPreconditionOfWithdrawnSelector,
  isPreconditionOverSelector,
  preconditionsCategoryTagSelector,
  preconditionsContentMarkdownSelector,
  preconditionsContentSelector,
  preconditionsFooterSelector,
  preconditionsMessageIdSelector,
  preconditionsRequireAppUpdateSelector,
  preconditionsTitleContentSelector,
  preconditionsTitleSelector,
  shouldPresentPreconditionsBottomSheetSelector
} from "@/features/messages/store/preconditions";
import {
  errorPreconditionStatusAction,
  idlePreconditionStatusAction,
  retrievingDataPreconditionStatusAction,
  shownPreconditionStatusAction,
  toErrorPayload,
  toIdlePayload,
  toRetrievingDataPayload,
  toShownPayload,
  toUpdateRequiredPayload,
  updateRequiredPreconditionStatusAction
} from "@/features/messages/store/preconditionsActions";
import { I18n } from "@/i18n/engine";
import { openAppStoreUrl } from "@/navigation/links/openLink";
import { NavigationService } from "@/navigation/service/NavigationService";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { type BottomSheet, useZelvoBottomSheetModal } from "@/ui/sheets/bottomSheet";

export const Preconditions = () => {
  const { dispatch, getState } = useZelvoStore();
  const isDue = useZelvoSelector(shouldPresentPreconditionsBottomSheetSelector);
  const isOver = useZelvoSelector(isPreconditionOverSelector);
  const isOpen = useRef(false);
  const { bottomSheet, present, dismiss } = useZelvoBottomSheetModal({
    title: <PreconditionsTitle />,
    component: <PreconditionsContent />,
    footer: <PreconditionsFooter onDismiss={next => dismiss(next)} />,
    snapPoint: [500],
    onDismiss: () => {
      isOpen.current = false;
      dispatch(idlePreconditionStatusAction(toIdlePayload()));
    }
  });
  const open = useEffectEvent(() => {
    const state = getState();
    const tag = preconditionsCategoryTagSelector(state);
    if (tag) {
      trackDisclaimerOpened(tag);
    }
    Keyboard.dismiss();
    isOpen.current = true;
    // an empty sheet would first rise to its title alone
    dispatch(
      preconditionsRequireAppUpdateSelector(state)
        ? updateRequiredPreconditionStatusAction(toUpdateRequiredPayload())
        : retrievingDataPreconditionStatusAction(toRetrievingDataPayload())
    );
    present();
  });
  useEffect(() => {
    if (isDue) {
      open();
    }
  }, [isDue]);
  const close = useEffectEvent(() => {
    if (isOpen.current) {
      dismiss();
    }
  });
  useEffect(() => {
    if (isOver) {
      close();
    }
  }, [isOver]);
  return bottomSheet;
};

const PreconditionsTitle = () => {
  const content = useZelvoSelector(preconditionsTitleContentSelector);
  const title = useZelvoSelector(preconditionsTitleSelector);
  if (content === "loading") {
    return (
      <View aria-hidden>
        <Skeleton width={182} height={21} radius={4} />
      </View>
    );
  }
  return content === "header" && title ? (
    <H4 role="heading" style={styles.title}>
      {title}
    </H4>
  ) : (
    <View />
  );
};

const lines = [100, 100, 90, 100, 100, 90, 100, 100, 90] as const;

const PreconditionsContent = () => {
  const content = useZelvoSelector(preconditionsContentSelector);
  const minimumVersion = useZelvoSelector(korvelMinAppVersionSelector);
  const isWithdrawn = useZelvoSelector(isPreconditionOfWithdrawnSelector);
  switch (content) {
    case "content":
      return <PreconditionsText />;
    case "loading":
      return (
        <View aria-hidden>
          <VStack space={8}>
            {lines.map((percent, line) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a line is its place
              <Skeleton key={line} width={`${percent}%`} height={21} radius={4} />
            ))}
          </VStack>
        </View>
      );
    case "error":
      return isWithdrawn ? (
        <PreconditionsFeedback pictogram="ended" title={I18n.t("messageDetails.withdrawn")} />
      ) : (
        <PreconditionsFeedback title={I18n.t("global.genericError")} />
      );
    case "update":
      return (
        <PreconditionsFeedback
          title={I18n.t("features.messages.updateBottomSheet.title")}
          subtitle={I18n.t("features.messages.updateBottomSheet.subtitle", {
            value: minimumVersion
          })}
        />
      );
    default:
      return null;
  }
};

const PreconditionsText = () => {
  const { dispatch, getState } = useZelvoStore();
  const markdown = useZelvoSelector(preconditionsContentMarkdownSelector) ?? "";
  return (
    <MessageMarkdown
      loadingLines={7}
      onLoadEnd={() => dispatch(shownPreconditionStatusAction(toShownPayload()))}
      onError={error => {
        const tag = preconditionsCategoryTagSelector(getState());
        if (tag) {
          trackDisclaimerLoadError(tag);
        }
        dispatch(
          errorPreconditionStatusAction(toErrorPayload(`Markdown loading failure (${error})`))
        );
      }}
    >
      {markdown}
    </MessageMarkdown>
  );
};

const PreconditionsFeedback = ({
  pictogram = "umbrellaNew",
  title,
  subtitle
}: {
  pictogram?: ZelvoPictogram;
  title: string;
  subtitle?: string;
}) => {
  const theme = useZelvoTheme();
  return (
    <View style={styles.feedback}>
      <Pictogram name={pictogram} size={120} />
      <VSpacer size={24} />
      <H4 role="heading" style={styles.text}>
        {title}
      </H4>
      {subtitle && (
        <>
          <VSpacer size={8} />
          <LabelSmall weight="Regular" color={theme["textBody-tertiary"]} style={styles.text}>
            {subtitle}
          </LabelSmall>
        </>
      )}
    </View>
  );
};

const SheetFooter = ({
  label,
  onPress,
  onCancel
}: {
  label: string;
  onPress: () => void;
  onCancel: () => void;
}) => (
  <ContentWrapper>
    <StackedActions
      type="TwoButtons"
      primary={{ label, onPress }}
      secondary={{ label: I18n.t("global.buttons.cancel"), onPress: onCancel }}
    />
  </ContentWrapper>
);

const PreconditionsFooter = ({ onDismiss }: { onDismiss: BottomSheet["dismiss"] }) => {
  const { dispatch, getState } = useZelvoStore();
  const content = useZelvoSelector(preconditionsFooterSelector);
  const isWithdrawn = useZelvoSelector(isPreconditionOfWithdrawnSelector);
  const withTag = (track: (tag: string) => void) => {
    const tag = preconditionsCategoryTagSelector(getState());
    if (tag) {
      track(tag);
    }
  };
  switch (content) {
    case "content":
      return (
        <SheetFooter
          label={I18n.t("global.buttons.continue")}
          onPress={() => {
            withTag(trackUxConversion);
            const messageId = preconditionsMessageIdSelector(getState());
            onDismiss(() => {
              if (messageId) {
                NavigationService.dispatchNavigationAction(
                  navigateToMessageRouterAction({ messageId, fromNotification: false })
                );
              }
            });
          }}
          onCancel={() => {
            withTag(trackNotificationRejected);
            onDismiss();
          }}
        />
      );
    case "update":
      return (
        <SheetFooter
          label={I18n.t("global.buttons.updateZelvo")}
          onPress={() => openAppStoreUrl()}
          onCancel={() => onDismiss()}
        />
      );
    case "error":
      return isWithdrawn ? (
        <ContentWrapper>
          <StackedActions
            type="SingleButton"
            primary={{ label: I18n.t("global.buttons.close"), onPress: () => onDismiss() }}
          />
        </ContentWrapper>
      ) : (
        <SheetFooter
          label={I18n.t("global.buttons.retry")}
          onPress={() =>
            dispatch(retrievingDataPreconditionStatusAction(toRetrievingDataPayload()))
          }
          onCancel={() => onDismiss()}
        />
      );
    default:
      return <View />;
  }
};

const styles = StyleSheet.create({
  title: { flex: 1, marginRight: 8 },
  feedback: { alignItems: "center", paddingHorizontal: 16 },
  text: { textAlign: "center" }
});
