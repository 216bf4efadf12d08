/*
 * Shows whether usage data is shared and offers the opposite with one button. Starting to share
 * takes effect at the press, while stopping passes through a bottom sheet that asks for
 * confirmation. The button follows the stored preference, so it changes over when the store does,
 * and both ways end in `confirm`.
 */
import { trackMixPanelTrackingInfo, trackMixpanelScreen } from "@/features/onboarding/analytics";
import {
  ShareDataComponent,
  useConfirmOptOutBottomSheet
} from "@/features/onboarding/components/ShareDataComponent";
import { useDataSharing } from "@/features/onboarding/hooks/useDataSharing";
import { isMixpanelEnabled } from "@/features/profile/store/persistedPreferences";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";
import { tellOnceStored } from "@/ui/storing";

const flow = "preferenze";

export const ShareDataScreen = () => {
  const dispatch = useZelvoDispatch();
  const { share, stopSharing } = useDataSharing();
  // Serves both directions with one text, so the wording has to suit starting as well as stopping.
  const confirm = () =>
    tellOnceStored(
      dispatch,
      ["root"],
      I18n.t("profile.main.privacy.shareData.screen.confirmToast")
    );
  // who never answered shares as well
  const isSharing = useZelvoSelector(isMixpanelEnabled) ?? true;
  useOnFirstRender(() => trackMixpanelScreen(flow));
  // Runs when the sheet is confirmed, not when it opens. `confirm` waits for `stopSharing` to
  // finish, so the citizen isn't told of a change still under way.
  const { present, bottomSheet } = useConfirmOptOutBottomSheet(() => {
    void stopSharing(flow).then(confirm);
  });
  return (
    <>
      <ZelvoScrollViewWithLargeHeader
        title={{ label: I18n.t("profile.main.privacy.shareData.screen.title") }}
        description={I18n.t("profile.main.privacy.shareData.screen.description")}
        actions={{
          type: "SingleButton",
          primary: isSharing
            ? {
                label: I18n.t("profile.main.privacy.shareData.screen.cta.dontShareData"),
                onPress: present
              }
            : {
                label: I18n.t("profile.main.privacy.shareData.screen.cta.shareData"),
                // No sheet here: `share` is called first and `confirm` follows in the same press.
                onPress: () => {
                  share(flow);
                  void confirm();
                }
              }
        }}
      >
        <ShareDataComponent trackAction={info => trackMixPanelTrackingInfo(flow, info)} />
      </ZelvoScrollViewWithLargeHeader>
      {bottomSheet}
    </>
  );
};
