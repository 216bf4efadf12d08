import { Fragment, useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { BlockButtons, FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { IconButton } from "@/design/IconButton";
import { VSpacer } from "@/design/Spacers";
import { UnsubscriptionCheckListItem } from "@/features/varek/components/unsubscription/UnsubscriptionCheckListItem";
import { useConfirmationChecks } from "@/features/varek/hooks/useConfirmationChecks";
import { varekUnsubscribeAction } from "@/features/varek/store/initiativeActions";
import { VarekUnsubscriptionRoutes } from "@/features/varek/store/routes";
import {
  isFailureSelector,
  isLoadingSelector,
  isUnsubscriptionSuccessSelector
} from "@/features/varek/store/unsubscription";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { isWayBack, type ScreenParams } from "@/navigation/service/screens";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { Body, H1 } from "@/ui/classic/Text";
import { useZelvoDispatch, useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

const texts = "varek.unsubscription";

/** What the citizen has to know, by how the initiative pays. */
const checks = { REFUND: ["1", "2", "3", "4"], DISCOUNT: ["1", "3"] } as const;

/** for a title of several lines, and the footer; the sheet never gets higher than what it holds */
const SHEET_PADDING = 260;

export const UnsubscriptionConfirmationScreen = () => {
  const initiative = useScreenParams(VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_CONFIRMATION);
  // what was ticked for another one doesn't count
  return <Confirmation key={initiative.initiativeId} {...initiative} />;
};

const Confirmation = ({
  initiativeId,
  initiativeName,
  initiativeType
}: ScreenParams<typeof VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_CONFIRMATION>) => {
  const dispatch = useZelvoDispatch();
  const { getState } = useZelvoStore();
  const navigation = useZelvoNavigation();
  const { goBack, push } = navigation;
  const items = checks[initiativeType];
  const { values, setValue, areFulfilled } = useConfirmationChecks(items.length);
  const isLoading = useZelvoSelector(isLoadingSelector);
  const hasFailed = useZelvoSelector(isFailureSelector);
  const isDone = useZelvoSelector(isUnsubscriptionSuccessSelector);
  const hasEnded = hasFailed || isDone;

  useEffect(() => {
    if (hasEnded) {
      push(VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_RESULT);
    }
  }, [hasEnded, push]);
  // going back would look as if it cancelled the withdrawal that is under way
  useEffect(
    () =>
      navigation.addListener("beforeRemove", event => {
        if (isLoadingSelector(getState()) && isWayBack(event.data.action)) {
          event.preventDefault();
        }
      }),
    [navigation, getState]
  );
  // by whichever way the citizen leaves
  useEffect(
    () => () => {
      dispatch(varekUnsubscribeAction.cancel());
    },
    [dispatch]
  );

  const remove = I18n.t(`${texts}.button.continue`);
  const cancel = I18n.t("global.buttons.cancel");
  const sheet = useZelvoBottomSheetAutoresizableModal(
    {
      title: I18n.t(`${texts}.modal.title`, { initiativeName }),
      component: <Body>{I18n.t(`${texts}.modal.content`)}</Body>,
      footer: (
        <View style={styles.footer}>
          <BlockButtons
            type="TwoButtonsInlineHalf"
            primary={{
              type: "Outline",
              buttonProps: {
                label: remove,
                color: "danger",
                onPress: () => {
                  // the sheet can still be pressed while it closes
                  if (!isLoadingSelector(getState())) {
                    sheet.dismiss();
                    dispatch(varekUnsubscribeAction.request({ initiativeId }));
                  }
                }
              }
            }}
            secondary={{
              type: "Outline",
              buttonProps: { label: cancel, onPress: () => sheet.dismiss() }
            }}
          />
        </View>
      )
    },
    SHEET_PADDING
  );

  return (
    <BaseScreenComponent
      headerTitle={I18n.t(`${texts}.headerTitle`)}
      contextualHelp={emptyContextualHelp}
      customGoBack={
        <IconButton
          icon="closeLarge"
          color="neutral"
          accessibilityLabel={I18n.t("global.buttons.close")}
          onPress={goBack}
        />
      }
    >
      <LoadingSpinnerOverlay isLoading={isLoading}>
        {!isLoading && !isDone && (
          <>
            <ScrollView style={ZelvoStyles.flex} contentContainerStyle={styles.content}>
              <H1 role="heading">{I18n.t(`${texts}.title`, { initiativeName })}</H1>
              <VSpacer size={16} />
              <Body>{I18n.t(`${texts}.subtitle`)}</Body>
              <VSpacer size={16} />
              {items.map((item, position) => (
                <Fragment key={item}>
                  {position > 0 && <Divider />}
                  <UnsubscriptionCheckListItem
                    title={I18n.t(`${texts}.checks.${item}.title`)}
                    subtitle={I18n.t(`${texts}.checks.${item}.content`)}
                    checked={values[position] ?? false}
                    onValueChange={value => setValue(position, value)}
                  />
                </Fragment>
              ))}
            </ScrollView>
            <FooterWithButtons
              type="TwoButtonsInlineHalf"
              primary={{ type: "Outline", buttonProps: { label: cancel, onPress: goBack } }}
              secondary={{
                type: "Solid",
                buttonProps: {
                  label: remove,
                  color: areFulfilled ? "danger" : "primary",
                  disabled: !areFulfilled,
                  onPress: sheet.present
                }
              }}
            />
          </>
        )}
      </LoadingSpinnerOverlay>
      {sheet.bottomSheet}
    </BaseScreenComponent>
  );
};

const styles = StyleSheet.create({
  content: { padding: ZelvoVisualCostants.appMarginDefault },
  footer: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault, paddingTop: 16 }
});
