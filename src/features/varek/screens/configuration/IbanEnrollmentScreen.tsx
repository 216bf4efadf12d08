/*
 * Lets the citizen pick one of the saved accounts for an initiative, or go and add another. It
 * works in two modes: as a step of the whole configuration, a tap only marks an account and the
 * continue button enrols it; when the IBAN is all there is to set up, the tap itself enrols and
 * the footer has just the add button. The choice isn't kept in component state: taps go to the
 * machine as events, and the mark comes back through `selectShownIban`. While an enrolment is
 * under way, the rows and the add button don't respond.
 */
import { View } from "react-native";
import { VSpacer } from "@/design/Spacers";
import { isSettingsVisibleAndHideProfileSelector } from "@/features/profile/store/profileSettings";
import type { IbanDTO } from "@/features/varek/api/iban";
import { ConfigurationFrame } from "@/features/varek/components/configuration/ConfigurationFrame";
import { ProfileAdvice } from "@/features/varek/components/configuration/ProfileAdvice";
import {
  ibanListSelector,
  selectIsIbanOnlyMode,
  selectShownIban,
  useConfigurationSelector,
  useConfigurationSend
} from "@/features/varek/configuration";
import { isUpsertingSelector } from "@/features/varek/flows";
import { useStartConfiguration } from "@/features/varek/hooks/useStartConfiguration";
import { VarekConfigurationRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { ListItemComponent } from "@/ui/classic/ListItemComponent";
import { Body, H1 } from "@/ui/classic/Text";
import { useZelvoSelector } from "@/ui/hooks/store";

/** The accounts that the citizen has saved, one of which gets the refunds. */
export const IbanEnrollmentScreen = () => {
  const params = useScreenParams(VarekConfigurationRoutes.VAREK_CONFIGURATION_IBAN_ENROLLMENT);
  // The route may come without params, and then the initiative reaches the hook as `undefined`.
  // The mode is fixed here, whereas the intro screen takes it from its params.
  useStartConfiguration(params?.initiativeId, "IBAN");
  const send = useConfigurationSend();
  const isIbanOnly = useConfigurationSelector(selectIsIbanOnlyMode);
  const ibans = useConfigurationSelector(ibanListSelector);
  const selected = useConfigurationSelector(selectShownIban);
  const isUpserting = useConfigurationSelector(isUpsertingSelector);
  const hasSettings = useZelvoSelector(isSettingsVisibleAndHideProfileSelector);

  // Compares the numbers and not the objects, so a tap on the row that is already marked sends
  // nothing; in IBAN-only mode that spares a second enrolment of the same account. With nothing
  // selected, `selected?.iban` is `undefined` and a tap on any row goes through.
  const select = (iban: IbanDTO) => {
    if (iban.iban !== selected?.iban) {
      send({ type: isIbanOnly ? "enroll-iban" : "choose-iban", iban });
    }
  };
  // Shared by both footers: solid and alone in one mode, outlined beside the continue button in
  // the other.
  const addNew = {
    label: I18n.t("varek.configuration.iban.button.addNew"),
    disabled: isUpserting,
    onPress: () => send({ type: "new-iban-onboarding" })
  };
  return (
    <ConfigurationFrame
      headerTitle={isIbanOnly ? I18n.t("varek.configuration.iban.title") : undefined}
      hidesWhileLoading
      footer={
        isIbanOnly
          ? {
              type: "SingleButton",
              primary: { type: "Solid", buttonProps: addNew }
            }
          : {
              type: "TwoButtonsInlineHalf",
              primary: { type: "Outline", buttonProps: addNew },
              secondary: {
                type: "Solid",
                buttonProps: {
                  label: I18n.t("global.buttons.continue"),
                  disabled: selected === undefined,
                  loading: isUpserting,
                  // The button is disabled without a selection, but the type still admits
                  // `undefined`; the guard narrows it for the event.
                  onPress: () => selected && send({ type: "enroll-iban", iban: selected })
                }
              }
            }
      }
    >
      <H1 role="heading">{I18n.t("varek.configuration.iban.enrollment.header")}</H1>
      <VSpacer size={8} />
      <Body>{I18n.t("varek.configuration.iban.enrollment.subTitle")}</Body>
      <VSpacer size={8} />
      <View role="radiogroup">
        {ibans.map(iban => {
          // The number identifies a row, here and as its key, so the list must not hold the same
          // one twice: both rows would show as checked.
          const checked = iban.iban === selected?.iban;
          return (
            <ListItemComponent
              key={iban.iban}
              title={iban.description}
              subTitle={iban.iban}
              useExtendedSubTitle
              iconName={checked ? "legRadioOn" : "legRadioOff"}
              smallIconSize
              accessibilityRole="radio"
              accessibilityState={{ checked, disabled: isUpserting }}
              onPress={isUpserting ? undefined : () => select(iban)}
            />
          );
        })}
      </View>
      <VSpacer size={16} />
      <ProfileAdvice
        text={I18n.t(
          hasSettings
            ? "varek.configuration.iban.enrollment.footer"
            : "varek.configuration.iban.enrollment.legacyFooter"
        )}
      />
    </ConfigurationFrame>
  );
};
