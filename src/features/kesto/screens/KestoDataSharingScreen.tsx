import { useRoute } from "@react-navigation/native";
import * as O from "fp-ts/Option";
import { ScrollView, StyleSheet, View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { capitalize } from "@/core/text";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { Icon } from "@/design/Icon";
import { RowCaption, RowValue, StaticRow } from "@/design/listItems/parts";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body, H2, LabelLink } from "@/design/Text";
import { trackKestoUserDataConfirmed, trackKestoUserExit } from "@/features/kesto/analytics";
import { useKestoAbortSignatureFlow } from "@/features/kesto/hooks/useKestoAbortSignatureFlow";
import { useKestoEmailConfirmation } from "@/features/kesto/hooks/useKestoEmailConfirmation";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { kestoEnvironmentSelector } from "@/features/kesto/store/signatureRequest";
import { onceEmailIsConfirmed, showEmailQuestion } from "@/features/payments/emailConfirmation";
import { isEmailConfirmationAwaitedSelector } from "@/features/payments/store/emailConfirmation";
import {
  profileEmailSelector,
  profileFiscalCodeSelector,
  profileNameSelector,
  profileSelector
} from "@/features/profile/store/profile";
import { formatFiscalCodeBirthdayAsShortFormat } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

const Datum = ({ label, value }: { label: string; value: string | undefined }) =>
  value ? (
    <StaticRow accessible accessibilityLabel={`${label}; ${value}`}>
      <View style={ZelvoStyles.flex}>
        <RowValue>{label}</RowValue>
        <RowCaption>{value}</RowCaption>
      </View>
    </StaticRow>
  ) : null;

/** What the trust service provider learns of the citizen. */
export const KestoDataSharingScreen = () => {
  const navigation = useZelvoNavigation();
  const store = useZelvoStore();
  const { name: route } = useRoute();
  const profile = pot.toUndefined(useZelvoSelector(profileSelector));
  const name = useZelvoSelector(profileNameSelector);
  const fiscalCode = useZelvoSelector(profileFiscalCodeSelector);
  const email = O.toUndefined(useZelvoSelector(profileEmailSelector));
  const environment = useZelvoSelector(kestoEnvironmentSelector);
  const isConfirmationAwaited = useZelvoSelector(isEmailConfirmationAwaitedSelector);
  const confirmEmail = useKestoEmailConfirmation();
  const { present, bottomSheet } = useKestoAbortSignatureFlow();
  useHeaderSecondLevel({
    title: I18n.t("features.kesto.title"),
    contextualHelp: emptyContextualHelp,
    supportRequest: true
  });

  const editEmail = () => {
    trackKestoUserExit(route, environment, "modifica_email");
    navigation.openOnTop(ROUTES.PROFILE_NAVIGATOR, {
      screen: ROUTES.INSERT_EMAIL_SCREEN,
      params: { isOnboarding: false, isKestoEditEmailFlow: true }
    });
  };
  const share = () => {
    trackKestoUserDataConfirmed(environment);
    navigation.navigate(KESTO_ROUTES.MAIN, { screen: KESTO_ROUTES.QTSP_TOS });
  };
  const confirm = () => {
    if (email) {
      onceEmailIsConfirmed(store, share, () =>
        showEmailQuestion("features.kesto.confirmEmail", confirmEmail)
      );
    } else {
      share();
    }
  };
  const notice = I18n.t("features.kesto.shareDataScreen.alertText");
  return (
    <View style={ZelvoStyles.flex}>
      <ScrollView>
        <ContentWrapper>
          <VSpacer size={16} />
          <H2 role="heading">{I18n.t("features.kesto.shareDataScreen.title")}</H2>
          <VSpacer size={16} />
          <Body>{I18n.t("features.kesto.shareDataScreen.content")}</Body>
          <VSpacer size={16} />
          <Datum label={I18n.t("features.kesto.shareDataScreen.name")} value={name} />
          <Datum
            label={I18n.t("features.kesto.shareDataScreen.familyName")}
            value={profile && capitalize(profile.family_name)}
          />
          <Datum
            label={I18n.t("features.kesto.shareDataScreen.birthDate")}
            value={
              profile?.date_of_birth && formatFiscalCodeBirthdayAsShortFormat(profile.date_of_birth)
            }
          />
          <Datum label={I18n.t("profile.fiscalCode.fiscalCode")} value={fiscalCode} />
          <Datum label={I18n.t("profile.data.list.email")} value={email} />
          {email && (
            <View style={styles.notice}>
              <Icon name="notice" />
              <HSpacer size={16} />
              <Body style={ZelvoStyles.flex}>
                {`${notice} `}
                <LabelLink onPress={editEmail}>
                  {I18n.t("features.kesto.shareDataScreen.alertLink")}
                </LabelLink>
              </Body>
            </View>
          )}
          <VSpacer size={24} />
        </ContentWrapper>
      </ScrollView>
      <FooterWithButtons
        type="TwoButtonsInlineThird"
        primary={{
          type: "Outline",
          buttonProps: {
            label: I18n.t("features.kesto.shareDataScreen.cancel"),
            onPress: present
          }
        }}
        secondary={{
          type: "Solid",
          buttonProps: {
            label: I18n.t("features.kesto.shareDataScreen.confirm"),
            onPress: confirm,
            loading: isConfirmationAwaited
          }
        }}
      />
      {bottomSheet}
    </View>
  );
};

const styles = StyleSheet.create({
  notice: { flexDirection: "row", alignItems: "flex-start", paddingVertical: 12 }
});
