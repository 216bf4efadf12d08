/** Why a login failed, and what the citizen can do. */
import { zelvoWebSiteUrl } from "@/app/config";
import { ROUTES } from "@/app/store/routes";
import { useZelvoTheme } from "@/design/contexts";
import { FeatureInfo } from "@/design/FeatureInfo";
import type { ZelvoPictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body, H4 } from "@/design/Text";
import { CustomWizardScreen } from "@/features/login/components/CustomWizardScreen";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import type { PlainScreen } from "@/navigation/service/screens";
import { spidLoginRetried } from "@/session/store/authenticationActions";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

type AuthLevel = "L2" | "L3";

export const AuthErrorScreen = () => {
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  const { errorCode, authMethod, authLevel } = useScreenParams(ROUTES.AUTH_ERROR_SCREEN);
  const open = (screen: PlainScreen) => navigation.navigate(ROUTES.AUTHENTICATION, { screen });
  return (
    <AuthErrorComponent
      errorCode={errorCode}
      authLevel={authLevel}
      onCancel={navigation.popToTop}
      onRetry={() => {
        if (authMethod === "SPID") {
          dispatch(spidLoginRetried());
          open(ROUTES.AUTHENTICATION_IDP_SELECTION);
        } else {
          open(ROUTES.CIE_PIN_SCREEN);
        }
      }}
    />
  );
};

const errors = {
  19: { pictogram: "passcode", texts: "error_19", canRetry: true },
  20: { pictogram: "accessDenied", texts: "error_20", canRetry: true },
  21: { pictogram: "time", texts: "error_21", canRetry: true },
  22: { pictogram: "accessDenied", texts: "error_22", canRetry: true },
  23: { pictogram: "attention", texts: "error_23", canRetry: false },
  25: { pictogram: "accessDenied", texts: "error_25", canRetry: true },
  1001: { pictogram: "identityCheck", texts: "error_1001", canRetry: false },
  generic: { pictogram: "umbrellaNew", texts: "generic", canRetry: true }
} as const satisfies Record<
  string | number,
  { pictogram: ZelvoPictogram; texts: string; canRetry: boolean }
>;

const LOCKED_ACCESS = "1002";

const errorOf = (code: string) =>
  Object.hasOwn(errors, code) ? errors[code as unknown as keyof typeof errors] : errors.generic;

export const AuthErrorComponent = ({
  errorCode = "generic",
  authLevel,
  onRetry,
  onCancel
}: {
  errorCode?: string;
  authLevel: AuthLevel;
  onRetry: () => void;
  onCancel: () => void;
}) => {
  if (errorCode === LOCKED_ACCESS) {
    return <UnlockAccessComponent authLevel={authLevel} />;
  }
  const { pictogram, texts, canRetry } = errorOf(errorCode);
  const close = { label: I18n.t("global.buttons.close"), onPress: onCancel };
  return (
    <OperationResultScreenContent
      pictogram={pictogram}
      title={I18n.t(`authentication.auth_errors.${texts}.title`)}
      subtitle={I18n.t(`authentication.auth_errors.${texts}.subtitle`)}
      action={canRetry ? { label: I18n.t("global.buttons.retry"), onPress: onRetry } : close}
      secondaryAction={canRetry ? close : undefined}
    />
  );
};

const openWebsite = () => openWebUrl(zelvoWebSiteUrl);

/** The citizen has locked the app from its web site. */
export const UnlockAccessComponent = ({ authLevel }: { authLevel: AuthLevel }) => {
  const navigation = useZelvoNavigation();
  const { bottomSheet, present } = useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("authentication.unlockmodal.title"),
    fullScreen: true,
    component: <UnlockDetails />
  });
  const isLow = authLevel === "L2";
  return (
    <>
      <CustomWizardScreen
        pictogram="accessDenied"
        title={I18n.t("authentication.unlock.title")}
        description={
          isLow
            ? I18n.t("authentication.unlock.subtitlel2")
            : I18n.t("authentication.unlock.subtitlel3")
        }
        buttonLink={{ label: I18n.t("authentication.unlock.learnmore"), onPress: present }}
        primaryButton={{ label: I18n.t("authentication.unlock.title"), onPress: openWebsite }}
        actionButton={{
          label: isLow
            ? I18n.t("global.buttons.close")
            : I18n.t("authentication.unlock.loginZelvo"),
          onPress: navigation.popToTop
        }}
      />
      {bottomSheet}
    </>
  );
};

const UnlockDetails = () => {
  const theme = useZelvoTheme();
  return (
    <>
      <Body>
        {`${I18n.t("authentication.unlockmodal.description1_1")}\n${I18n.t("authentication.unlockmodal.description1_2")} `}
        <Body weight="Bold">{I18n.t("authentication.unlockmodal.description1_3")}</Body>
        {` ${I18n.t("authentication.unlockmodal.description1_4")}`}
      </Body>
      <VSpacer size={24} />
      <H4 role="heading">{I18n.t("authentication.unlockmodal.title2")}</H4>
      <VSpacer size={24} />
      <FeatureInfo iconName="security" body={I18n.t("authentication.unlockmodal.listitem1")} />
      <VSpacer size={24} />
      <FeatureInfo
        iconName="login"
        body={I18n.t("authentication.unlockmodal.listitem2_1")}
        actionLabel={I18n.t("authentication.unlockmodal.listitem2_2")}
        actionOnPress={openWebsite}
      />
      <VSpacer size={24} />
      <FeatureInfo
        iconName="locked"
        body={
          <Body color={theme["textBody-tertiary"]}>
            {`${I18n.t("authentication.unlockmodal.listitem3_1")} `}
            <Body color={theme["textBody-tertiary"]} style={{ fontStyle: "italic" }}>
              {I18n.t("authentication.unlockmodal.listitem3_2")}
            </Body>
            {` ${I18n.t("authentication.unlockmodal.listitem3_3")} `}
            <Body weight="Bold" color={theme["textBody-tertiary"]}>
              {I18n.t("authentication.unlockmodal.listitem3_4")}
            </Body>
            {` ${I18n.t("authentication.unlockmodal.listitem3_5")}`}
          </Body>
        }
      />
      <VSpacer size={24} />
    </>
  );
};
