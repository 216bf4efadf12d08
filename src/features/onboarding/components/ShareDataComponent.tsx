/** What the app learns of its use, and why. */
import { type ReactNode, useRef } from "react";
import { View } from "react-native";
import { makerWebsite } from "@/app/config";
import { ButtonSolid } from "@/design/Button";
import { FeatureInfo } from "@/design/FeatureInfo";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body, LabelLink } from "@/design/Text";
import { TrackingInfo } from "@/features/onboarding/analytics";
import { tosConfigSelector } from "@/features/profile/store/tos";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { setAccessibilityFocus } from "@/ui/accessibility";
import { useZelvoSelector } from "@/ui/hooks/store";
import { LegacyMarkdown } from "@/ui/markdown/Markdown";
import {
  useZelvoBottomSheetAutoresizableModal,
  useZelvoBottomSheetModal
} from "@/ui/sheets/bottomSheet";
import { zelvoSuppliersUrl } from "@/ui/webPages";

interface TrackAction {
  trackAction: (info: TrackingInfo) => void;
}

const securityPage = `${makerWebsite}/it/politiche-sulla-sicurezza-delle-informazioni-e-sulla-qualita/`;

const Emphasised = ({
  start,
  middle,
  end = ""
}: Record<"start" | "middle", string> & { end?: string }): ReactNode => (
  <Body>
    {start}
    <Body weight="Bold">{middle}</Body>
    {end}
  </Body>
);

export const AnalyticsFeatureInfo = ({ trackAction }: TrackAction) => {
  const text = useRef<View>(null);
  const why = I18n.t("profile.main.privacy.shareData.whyBottomSheet.body");
  const { present, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("profile.main.privacy.shareData.whyBottomSheet.title"),
    onDismiss: () => setAccessibilityFocus(text, 300),
    component: (
      <View accessible role="group" accessibilityLabel={why.replaceAll("*", "")}>
        <VSpacer size={16} />
        <View aria-hidden>
          <LegacyMarkdown>{why}</LegacyMarkdown>
        </View>
      </View>
    )
  });
  return (
    <>
      <FeatureInfo
        iconName="analytics"
        body={
          <View ref={text} accessible>
            <Emphasised
              start={I18n.t("profile.main.privacy.shareData.screen.why.description.one")}
              middle={I18n.t("profile.main.privacy.shareData.screen.why.description.two")}
              end={I18n.t("profile.main.privacy.shareData.screen.why.description.three")}
            />
          </View>
        }
        actionLabel={I18n.t("profile.main.privacy.shareData.screen.why.cta")}
        actionOnPress={() => {
          trackAction(TrackingInfo.WHY);
          present();
        }}
      />
      {bottomSheet}
    </>
  );
};

export const SecurityFeatureInfo = ({ trackAction }: TrackAction) => (
  <FeatureInfo
    iconName="locked"
    body={
      <Emphasised
        start={I18n.t("profile.main.privacy.shareData.screen.security.description.one")}
        middle={I18n.t("profile.main.privacy.shareData.screen.security.description.two")}
        end={I18n.t("profile.main.privacy.shareData.screen.security.description.three")}
      />
    }
    actionLabel={I18n.t("profile.main.privacy.shareData.screen.security.cta")}
    actionOnPress={() => {
      trackAction(TrackingInfo.FIND_OUT_MORE);
      openWebUrl(securityPage);
    }}
  />
);

export const GDPRFeatureInfo = ({ trackAction }: TrackAction) => (
  <FeatureInfo
    iconName="security"
    body={
      <Emphasised
        start={I18n.t("profile.main.privacy.shareData.screen.gdpr.description.one")}
        middle={I18n.t("profile.main.privacy.shareData.screen.gdpr.description.two")}
      />
    }
    actionLabel={I18n.t("profile.main.privacy.shareData.screen.gdpr.cta")}
    actionOnPress={() => {
      trackAction(TrackingInfo.SUPPLIERS);
      openWebUrl(zelvoSuppliersUrl);
    }}
  />
);

export const ShareDataComponent = ({ trackAction }: TrackAction) => {
  const { tos_url } = useZelvoSelector(tosConfigSelector);
  const description = I18n.t(
    "profile.main.privacy.shareData.screen.additionalInformation.description"
  );
  const link = I18n.t("profile.main.privacy.shareData.screen.additionalInformation.cta");
  return (
    <ContentWrapper>
      <VSpacer size={16} />
      <AnalyticsFeatureInfo trackAction={trackAction} />
      <VSpacer size={24} />
      <SecurityFeatureInfo trackAction={trackAction} />
      <VSpacer size={24} />
      <GDPRFeatureInfo trackAction={trackAction} />
      <VSpacer size={32} />
      {/* one link for readers and keyboards, not one within another */}
      <Body
        accessibilityRole="link"
        accessibilityLabel={`${description}${link}`}
        onPress={() => {
          trackAction(TrackingInfo.TOS);
          openWebUrl(tos_url);
        }}
      >
        {description}
        <LabelLink accessibilityRole="none">{link}</LabelLink>
      </Body>
    </ContentWrapper>
  );
};

export const useConfirmOptOutBottomSheet = (onConfirm: () => void) => {
  const { present, bottomSheet, dismiss } = useZelvoBottomSheetModal({
    title: I18n.t("profile.main.privacy.shareData.alert.title"),
    snapPoint: [350],
    component: <Body>{I18n.t("profile.main.privacy.shareData.alert.body")}</Body>,
    footer: (
      <ContentWrapper>
        <ButtonSolid
          fullWidth
          label={I18n.t("global.buttons.confirm")}
          onPress={() => {
            dismiss();
            onConfirm();
          }}
        />
        <VSpacer size={8} />
        <ButtonSolid
          fullWidth
          color="contrast"
          label={I18n.t("global.buttons.cancel")}
          onPress={() => dismiss()}
        />
      </ContentWrapper>
    )
  });
  return { present, bottomSheet, dismiss };
};
