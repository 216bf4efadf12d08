/** What a copy of the citizen's data holds, and the button that asks for one. */
import { useState } from "react";
import { UserDataProcessingChoiceEnum } from "@/api/backend/userData";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body, LabelLink } from "@/design/Text";
import {
  isRequestOpen,
  userDataProcessingSelector
} from "@/features/profile/store/userDataProcessing";
import { upsertUserDataProcessing } from "@/features/profile/store/userDataProcessingActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { BulletList } from "@/ui/BulletList";
import { ComposedBodyFromArray } from "@/ui/ComposedBody";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

/** Asks for the copy. The screen closes once the backend has the request. */
const useCopyRequest = () => {
  const dispatch = useZelvoDispatch();
  const { goBack } = useZelvoNavigation();
  const { DOWNLOAD: request } = useZelvoSelector(userDataProcessingSelector);
  const [isAsked, setIsAsked] = useState(false);
  const isDone = isAsked && pot.isStrictSome(request) && isRequestOpen(request);
  useWhenInFront(isDone, () => goBack());
  return {
    isRunning: pot.isLoadingOrUpdating(request),
    ask: () => {
      setIsAsked(true);
      dispatch(upsertUserDataProcessing.request(UserDataProcessingChoiceEnum.DOWNLOAD));
    }
  };
};

export const DownloadProfileDataScreen = () => {
  const navigation = useZelvoNavigation();
  const { isRunning, ask } = useCopyRequest();
  const cta = I18n.t("profile.main.privacy.exportData.cta");
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{ label: I18n.t("profile.main.privacy.exportData.title") }}
      description={I18n.t("profile.main.privacy.exportData.subtitle")}
      actions={{
        type: "SingleButton",
        primary: { label: cta, accessibilityLabel: cta, loading: isRunning, onPress: ask }
      }}
    >
      <ContentWrapper>
        <BulletList
          title={I18n.t("profile.main.privacy.exportData.detail.bulletList.title")}
          titleProps={{ weight: "Bold" }}
          list={[
            I18n.t("profile.main.privacy.exportData.detail.bulletList.item1"),
            I18n.t("profile.main.privacy.exportData.detail.bulletList.item2"),
            I18n.t("profile.main.privacy.exportData.detail.bulletList.item3"),
            I18n.t("profile.main.privacy.exportData.detail.bulletList.item4")
          ].map(value => ({ id: value, value }))}
        />
        <VSpacer size={16} />
        <Body>{I18n.t("profile.main.privacy.exportData.detail.paragraph1")}</Body>
        <VSpacer size={16} />
        <ComposedBodyFromArray
          textAlign="left"
          body={[
            { text: I18n.t("profile.main.privacy.exportData.detail.paragraph2.part1") },
            {
              text: I18n.t("profile.main.privacy.exportData.detail.paragraph2.part2"),
              weight: "Bold"
            },
            { text: I18n.t("profile.main.privacy.exportData.detail.paragraph2.part3") }
          ]}
        />
        <VSpacer size={16} />
        <Body
          accessibilityRole="link"
          onPress={() =>
            navigation.navigate(ROUTES.PROFILE_NAVIGATOR, { screen: ROUTES.PROFILE_PRIVACY })
          }
        >
          {I18n.t("profile.main.privacy.exportData.detail.paragraph3.part1")}
          {/* one link for readers and keyboards, not one within another */}
          <LabelLink accessibilityRole="none">
            {I18n.t("profile.main.privacy.exportData.detail.paragraph3.link")}
          </LabelLink>
        </Body>
      </ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  );
};
