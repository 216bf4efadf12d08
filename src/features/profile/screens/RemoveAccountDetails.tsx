/** Why the citizen leaves, if they want to say, and the removal itself, which their unlock code confirms. */
import { useEffect, useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { shufflePinPadOnPayment } from "@/app/config";
import { ButtonSolid } from "@/design/Button";
import { ZelvoVisualCostants } from "@/design/constants";
import { useBottomMargins } from "@/design/footerMeasurements";
import { RadioGroup } from "@/design/RadioGroup";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { H6 } from "@/design/Text";
import { TextInput } from "@/design/TextInput";
import { ZelvoToast } from "@/design/toasts";
import { isDodDetailsLoading, isDodEnrolledSelector } from "@/features/bonus/store/dod";
import {
  RemoveAccountMotivationEnum as Reason,
  type RemoveAccountMotivation,
  removeAccountMotivation
} from "@/features/profile/store/profileActions";
import {
  isUserDataProcessingDeleteErrorSelector,
  isUserDataProcessingDeleteLoadingSelector
} from "@/features/profile/store/userDataProcessing";
import { resetDeleteUserDataProcessing } from "@/features/profile/store/userDataProcessingActions";
import { I18n } from "@/i18n/engine";
import { navigateToWalletHome } from "@/navigation/service/actions";
import { alert } from "@/platform/alert";
import { identificationRequest } from "@/session/store/identificationActions";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { AboveKeyboard } from "@/ui/keyboard";
import { RNavScreenWithLargeHeader } from "@/ui/largeHeaderScreens";

/**
 * Joins the store's record of a removal to the screen: it shows a leftover error on entry, clears
 * an error on exit, and hands out the loading flag with the function that starts a removal. The
 * record lives in the store and not in the component, so an error not cleared on exit would be
 * shown again at the next visit.
 */
const useRemoval = () => {
  const { dispatch, getState } = useZelvoStore();
  // an error from before; that of a removal is told by its worker
  useOnFirstRender(() => {
    // Read once through `getState` and not through a selector, so an error that comes up while the
    // screen is open doesn't raise this toast as well.
    if (isUserDataProcessingDeleteErrorSelector(getState())) {
      ZelvoToast.error(I18n.t("wallet.errors.GENERIC_ERROR"));
    }
  });
  // the error ends with the screen
  useEffect(
    () => () => {
      // The cleanup asks for the state as it is when the screen goes, not as it was when the
      // effect was set up. Only an error is reset; a removal still running keeps its state.
      if (isUserDataProcessingDeleteErrorSelector(getState())) {
        dispatch(resetDeleteUserDataProcessing());
      }
    },
    [dispatch, getState]
  );
  return {
    isRunning: useZelvoSelector(isUserDataProcessingDeleteLoadingSelector),
    // Dispatching this removes nothing yet: it asks for the identification and leaves the rest to
    // the callbacks in the payload. The motivation is fixed when the function is called, so what
    // is sent after the code is what the form held at the press.
    confirmAndRemove: (motivation: RemoveAccountMotivation) =>
      dispatch(
        identificationRequest({
          canResetPin: false,
          isValidatingTask: true,
          identificationGenericData: {
            message: I18n.t("profile.main.privacy.removeAccount.title")
          },
          identificationCancelData: {
            label: I18n.t("wallet.ConfirmPayment.cancelPayment"),
            // Giving up sends nothing. The reason and the text are state of the screen, so they
            // are still there for another try.
            onCancel: () => undefined
          },
          identificationSuccessData: {
            // The one place in this screen that dispatches the motivation; every path to it passes
            // through the identification.
            onSuccess: () => dispatch(removeAccountMotivation(motivation))
          },
          shufflePad: shufflePinPadOnPayment
        })
      )
  };
};

/**
 * Puts a choice before the removal and calls `remove` only from the second button. That button has
 * the `cancel` style although it goes on with the removal, so look at the callbacks and not at the
 * style to tell the two apart.
 */
const remindOfDod = (remove: () => void) =>
  alert.show(
    I18n.t("profile.main.privacy.removeAccount.alert.activeBonusTitle"),
    I18n.t("profile.main.privacy.removeAccount.alert.activeBonusDescription"),
    [
      {
        text: I18n.t("profile.main.privacy.removeAccount.alert.cta.manageBonus"),
        // Leaves for the wallet without calling `remove`, so no code is asked for.
        onPress: () => navigateToWalletHome({ newMethodAdded: false })
      },
      {
        text: I18n.t("profile.main.privacy.removeAccount.alert.cta.continue"),
        style: "cancel",
        onPress: remove
      }
    ]
  );

export const RemoveAccountDetails = () => {
  // Means little until the card has been read, which is why the button below also shows as loading
  // while `isReadingDod` holds. Without that wait a holder on a slow network could skip the
  // warning.
  const holdsDod = useZelvoSelector(isDodEnrolledSelector);
  // whoever holds the card is warned first
  const isReadingDod = useZelvoSelector(isDodDetailsLoading);
  const { bottomMargin } = useBottomMargins(false);
  const { isRunning, confirmAndRemove } = useRemoval();
  // `UNDEFINED` stands for no answer and may be sent as it is, so the button doesn't wait for a
  // choice. Pressing the selected answer again returns to it.
  const [reason, setReason] = useState(Reason.UNDEFINED);
  // Kept apart from the reason, so the text outlives a change of answer and is back when `OTHERS`
  // is picked again.
  const [userText, setUserText] = useState("");
  const openAnswer = I18n.t("profile.main.privacy.removeAccount.details.labelOpenAnswer");
  return (
    <AboveKeyboard hasFooter>
      <RNavScreenWithLargeHeader
        title={{ label: I18n.t("profile.main.privacy.removeAccount.details.title") }}
        description={I18n.t("profile.main.privacy.removeAccount.details.body")}
        fixedBottomSlot={
          <View style={[styles.footer, { marginBottom: bottomMargin }]}>
            <ButtonSolid
              fullWidth
              color="danger"
              label={I18n.t("profile.main.privacy.removeAccount.details.cta")}
              loading={isRunning || isReadingDod}
              onPress={() => {
                Keyboard.dismiss();
                // Clears what an earlier try left on show before the new one begins.
                ZelvoToast.hideAll();
                // Built at the press, so the alert and the identification work with the same
                // answer. With `OTHERS` and "too many messages" the payload is `{ reason: OTHERS,
                // userText: "too many messages" }`; after a switch to `NOT_SAFE` it is `{ reason:
                // NOT_SAFE }`, though the state still holds the text.
                const remove = () =>
                  confirmAndRemove(reason === Reason.OTHERS ? { reason, userText } : { reason });
                if (holdsDod) {
                  remindOfDod(remove);
                } else {
                  remove();
                }
              }}
            />
          </View>
        }
      >
        <ContentWrapper>
          <H6 role="heading">{I18n.t("profile.main.privacy.removeAccount.details.question")}</H6>
          <RadioGroup
            type="radioListItem"
            selectedItem={reason}
            onPress={pressed => setReason(pressed === reason ? Reason.UNDEFINED : pressed)}
            items={[
              {
                id: Reason.NOT_UTILS,
                value: I18n.t("profile.main.privacy.removeAccount.details.answer_1")
              },
              {
                id: Reason.NOT_SAFE,
                value: I18n.t("profile.main.privacy.removeAccount.details.answer_2")
              },
              {
                id: Reason.NEVER_USED,
                value: I18n.t("profile.main.privacy.removeAccount.details.answer_3")
              },
              {
                id: Reason.OTHERS,
                value: I18n.t("profile.main.privacy.removeAccount.details.answer_4")
              }
            ]}
          />
          {reason === Reason.OTHERS && (
            <>
              <VSpacer size={16} />
              <TextInput
                autoFocus
                value={userText}
                onChangeText={setUserText}
                placeholder={openAnswer}
                textInputProps={{ inputMode: "text", returnKeyType: "done" }}
              />
            </>
          )}
          <VSpacer size={24} />
        </ContentWrapper>
      </RNavScreenWithLargeHeader>
    </AboveKeyboard>
  );
};

const styles = StyleSheet.create({
  footer: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault, paddingTop: 16 }
});
