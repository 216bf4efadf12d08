/*
 * Explains the removal and leads on to the form that asks for the reason; nothing is removed from
 * here. Its single button does two things in one press: it dispatches the action that concerns the
 * bonus, then opens the details screen. No params pass between the two screens, so the details
 * screen takes what it knows of the bonus from the store.
 */
import { ROUTES } from "@/app/store/routes";
import { Banner } from "@/design/Banner";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body } from "@/design/Text";
import { loadBonusBeforeRemoveAccount } from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { ComposedBodyFromArray } from "@/ui/ComposedBody";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

export const RemoveAccountInfo = () => {
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{ label: I18n.t("profile.main.privacy.removeAccount.info.title") }}
      description={I18n.t("profile.main.privacy.removeAccount.info.description")}
      actions={{
        type: "SingleButton",
        primary: {
          color: "danger",
          label: I18n.t("profile.main.privacy.removeAccount.info.cta"),
          onPress: () => {
            // Goes before the navigation, so the action has reached the store by the time the
            // details screen asks whether a card is being read.
            dispatch(loadBonusBeforeRemoveAccount());
            // Doesn't wait for an answer about the bonus: a slow read shows as the loading button
            // of the next screen, not as a delay here.
            navigation.navigate(ROUTES.PROFILE_NAVIGATOR, {
              screen: ROUTES.PROFILE_REMOVE_ACCOUNT_DETAILS
            });
          }
        }
      }}
    >
      <ContentWrapper>
        <Banner
          size="big"
          color="neutral"
          pictogramName="attention"
          content={I18n.t("profile.main.privacy.removeAccount.info.banner")}
        />
        <VSpacer size={24} />
        <Body>{I18n.t("profile.main.privacy.removeAccount.info.body.p1")}</Body>
        <VSpacer size={16} />
        <ComposedBodyFromArray
          textAlign="left"
          body={[
            { text: I18n.t("profile.main.privacy.removeAccount.info.body.p2.firstPart") },
            {
              text: I18n.t("profile.main.privacy.removeAccount.info.body.p2.lastPart"),
              weight: "Bold"
            }
          ]}
        />
        <VSpacer size={16} />
        <Body>{I18n.t("profile.main.privacy.removeAccount.info.body.p3")}</Body>
      </ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  );
};
