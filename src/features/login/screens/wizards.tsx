/** For a citizen who doesn't know how to log in: one question a page. */
import { useRef } from "react";
import { cardIssuerWebsite, spidWebsite } from "@/app/config";
import { ROUTES } from "@/app/store/routes";
import type { ButtonLinkProps, ButtonSolidProps } from "@/design/Button";
import { ListItemAction } from "@/design/listItems/ListItemAction";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { LabelLink } from "@/design/Text";
import { useNavigateToLoginMethod } from "@/features/login/hooks/useNavigateToLoginMethod";
import { I18n } from "@/i18n/engine";
import { openLink } from "@/navigation/links/openLink";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import type { PlainScreen } from "@/navigation/service/screens";
import type { Text } from "@/platform/Text";
import { setAccessibilityFocus } from "@/ui/accessibility";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";
import { ZelvoMarkdown } from "@/ui/markdown/ZelvoMarkdown";
import { useZelvoBottomSheetModal } from "@/ui/sheets/bottomSheet";

const openPage = (url: string) => () => openLink(url, I18n.t("global.jserror.title"));

const large = (label: string) => ({ label, accessibilityLabel: label });

/** "Yes" logs in, "no" leads to the next question. */
const useQuestion = (yes: ButtonSolidProps, no: string, next: PlainScreen) => {
  const navigation = useZelvoNavigation();
  const secondary: ButtonLinkProps = {
    label: no,
    onPress: () => navigation.navigate(ROUTES.AUTHENTICATION, { screen: next })
  };
  return { type: "TwoButtons" as const, primary: yes, secondary };
};

export const CieIdWizard = () => {
  const { navigateToCieIdLoginScreen } = useNavigateToLoginMethod();
  return (
    <ZelvoScrollViewWithLargeHeader
      title={large(I18n.t("authentication.wizards.cie_id_wizard.title"))}
      description={I18n.t("authentication.wizards.cie_id_wizard.description")}
      actions={useQuestion(
        {
          label: I18n.t("authentication.wizards.cie_id_wizard.actions.primary.label"),
          onPress: () => navigateToCieIdLoginScreen("SpidL2")
        },
        I18n.t("authentication.wizards.cie_id_wizard.actions.secondary.label"),
        ROUTES.AUTHENTICATION_CIE_PIN_WIZARD
      )}
    >
      <ContentWrapper>
        <LabelLink onPress={openPage(`${cardIssuerWebsite}/info-utili/cie-id/`)}>
          {I18n.t("authentication.wizards.cie_id_wizard.link")}
        </LabelLink>
      </ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  );
};

export const CiePinWizard = () => {
  const { navigateToCiePinInsertion } = useNavigateToLoginMethod();
  const link = useRef<Text>(null);
  const { bottomSheet, present } = useZelvoBottomSheetModal({
    title: I18n.t("authentication.wizards.cie_pin_wizard.bottom_sheet.title"),
    snapPoint: [350],
    onDismiss: () => setAccessibilityFocus(link),
    component: (
      <>
        <ZelvoMarkdown
          content={I18n.t("authentication.wizards.cie_pin_wizard.bottom_sheet.content")}
        />
        <VSpacer size={8} />
        <LabelLink
          onPress={openPage(`${cardIssuerWebsite}/info-utili/codici-di-sicurezza-pin-e-puk/`)}
        >
          {I18n.t("authentication.wizards.cie_pin_wizard.bottom_sheet.link")}
        </LabelLink>
      </>
    )
  });
  return (
    <>
      <ZelvoScrollViewWithLargeHeader
        title={large(I18n.t("authentication.wizards.cie_pin_wizard.title"))}
        description={I18n.t("authentication.wizards.cie_pin_wizard.description")}
        actions={useQuestion(
          {
            label: I18n.t("authentication.wizards.cie_pin_wizard.actions.primary.label"),
            onPress: navigateToCiePinInsertion
          },
          I18n.t("authentication.wizards.cie_pin_wizard.actions.secondary.label"),
          ROUTES.AUTHENTICATION_SPID_WIZARD
        )}
      >
        <ContentWrapper>
          <LabelLink ref={link} accessibilityRole="button" onPress={present}>
            {I18n.t("authentication.wizards.cie_pin_wizard.bottom_sheet.cta.label")}
          </LabelLink>
        </ContentWrapper>
      </ZelvoScrollViewWithLargeHeader>
      {bottomSheet}
    </>
  );
};

export const SpidWizard = () => {
  const { navigateToIdpSelection } = useNavigateToLoginMethod();
  return (
    <ZelvoScrollViewWithLargeHeader
      title={large(I18n.t("authentication.wizards.spid_wizard.title"))}
      description={I18n.t("authentication.wizards.spid_wizard.description")}
      actions={useQuestion(
        {
          label: I18n.t("authentication.wizards.spid_wizard.actions.primary.label"),
          onPress: navigateToIdpSelection
        },
        I18n.t("authentication.wizards.spid_wizard.actions.secondary.label"),
        ROUTES.AUTHENTICATION_ID_ACTIVATION_WIZARD
      )}
    />
  );
};

export const IDActivationWizard = () => {
  const { popToTop } = useZelvoNavigation();
  return (
    <ZelvoScrollViewWithLargeHeader
      title={large(I18n.t("authentication.wizards.id_activation_wizard.title"))}
      description={I18n.t("authentication.wizards.id_activation_wizard.description")}
      actions={{
        type: "SingleButton",
        primary: {
          label: I18n.t("authentication.wizards.id_activation_wizard.actions.primary.label"),
          onPress: popToTop
        }
      }}
    >
      <ContentWrapper>
        <ListItemHeader
          label={I18n.t("authentication.wizards.id_activation_wizard.list_items.title")}
        />
        <ListItemAction
          variant="primary"
          icon="cieLetter"
          label={I18n.t("authentication.wizards.id_activation_wizard.list_items.request_cie.label")}
          onPress={openPage(`${cardIssuerWebsite}/richiedi/`)}
        />
        <ListItemAction
          variant="primary"
          icon="cie"
          label={I18n.t(
            "authentication.wizards.id_activation_wizard.list_items.activate_cie.title"
          )}
          onPress={openPage(`${cardIssuerWebsite}/attiva/`)}
        />
        <ListItemAction
          variant="primary"
          icon="spid"
          label={I18n.t(
            "authentication.wizards.id_activation_wizard.list_items.activate_spid.title"
          )}
          onPress={openPage(`${spidWebsite}/cittadini/`)}
        />
      </ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  );
};
