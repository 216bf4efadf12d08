/*
 * Collects an account number and a name for it, and sends both to the configuration flow in a
 * single event. Until then they live in component state. The number is tidied at each change,
 * before it is stored, so the field, the checks and the event all see the same text. Continue
 * opens only when the number passes the checks and the name isn't empty.
 */
import { useState } from "react";
import { View } from "react-native";
import { Iban } from "@/api/backend/paymentRequests";
import { VSpacer } from "@/design/Spacers";
import { useValidityBorder } from "@/features/paymentManager/hooks/useValidityBorder";
import { isSettingsVisibleAndHideProfileSelector } from "@/features/profile/store/profileSettings";
import { ConfigurationFrame } from "@/features/varek/components/configuration/ConfigurationFrame";
import { ProfileAdvice } from "@/features/varek/components/configuration/ProfileAdvice";
import { useConfigurationSelector, useConfigurationSend } from "@/features/varek/configuration";
import { isLoadingSelector } from "@/features/varek/flows";
import { I18n } from "@/i18n/engine";
import { LabelledItem } from "@/ui/classic/LabelledItem";
import { Body, H1, Link } from "@/ui/classic/Text";
import { useZelvoSelector } from "@/ui/hooks/store";

/**
 * A number that starts with `IT` must have exactly this many characters to be valid; `ibanIn` also
 * cuts the text to this length.
 */
const MAX_IBAN_LENGTH = 27;
/** It may be pasted in groups, and with its name before it. */
const ibanIn = (text: string) =>
  text
    .toUpperCase()
    .replace(/[^A-Z\d]/g, "")
    .replace(/^IBAN/, "")
    .slice(0, MAX_IBAN_LENGTH);

/**
 * Kept by the field itself through `maxLength`, so a name that is too long can't be typed and
 * needs no check of its own.
 */
const MAX_NAME_LENGTH = 35;

/** The form for an account that the citizen hasn't saved yet. */
export const IbanOnboardingScreen = () => {
  const send = useConfigurationSend();
  const isLoading = useConfigurationSelector(isLoadingSelector);
  const hasSettings = useZelvoSelector(isSettingsVisibleAndHideProfileSelector);
  const [iban, setIban] = useState("");
  const [description, setDescription] = useState("");
  // the codec takes one that stands anywhere in the text, and of any length
  const isValid =
    Iban.is(iban) &&
    /^[A-Z]{2}\d{2}/.test(iban) &&
    (!iban.startsWith("IT") || iban.length === MAX_IBAN_LENGTH);
  // Gets `isValid || undefined` below, so it hears `true` or `undefined` and never `false`: a
  // number that is still being typed isn't reported to it as wrong.
  const border = useValidityBorder();
  const name = I18n.t("varek.configuration.iban.onboarding.nameAssignInput");
  return (
    <ConfigurationFrame
      footer={{
        type: "SingleButton",
        primary: {
          type: "Solid",
          buttonProps: {
            label: I18n.t("global.buttons.continue"),
            disabled: !isValid || description === "",
            loading: isLoading,
            // Reached only with a number that passed `isValid`. A text such as
            // `60X0542811101000000123456` has no country letters in front, so the button stays
            // disabled.
            onPress: () =>
              send({ type: "confirm-iban-onboarding", ibanBody: { iban, description } })
          }
        }
      }}
    >
      <View>
        <H1 role="heading">{I18n.t("varek.configuration.iban.onboarding.header")}</H1>
        <VSpacer size={16} />
        <Body>
          {`${I18n.t("varek.configuration.iban.onboarding.body")} `}
          <Link>{I18n.t("varek.configuration.iban.onboarding.bodyLink")}</Link>
        </Body>
        <VSpacer size={16} />
        <LabelledItem
          label="IBAN"
          accessibilityLabel="IBAN"
          overrideBorderColor={border(isValid || undefined)}
          inputProps={{
            value: iban,
            keyboardType: "default",
            autoCapitalize: "characters",
            autoCorrect: false,
            // The order of the steps in `ibanIn` counts. From `IBAN: it60 X054`, capitals come
            // first, as the filter would drop small letters; then the colon and the spaces go,
            // then the leading `IBAN`, which leaves `IT60X054`. The cut comes last, so that prefix
            // and separators don't use up the length. For the same reason this field has no
            // `maxLength`, which would cut a pasted text before it is tidied.
            onChangeText: text => setIban(ibanIn(text))
          }}
        />
        <VSpacer size={16} />
        <LabelledItem
          label={name}
          accessibilityLabel={name}
          inputProps={{
            value: description,
            keyboardType: "default",
            returnKeyType: "done",
            maxLength: MAX_NAME_LENGTH,
            onChangeText: setDescription
          }}
        />
        <VSpacer size={16} />
        <ProfileAdvice
          iconSize={30}
          text={I18n.t(
            hasSettings
              ? "varek.configuration.iban.onboarding.bottomLabel"
              : "varek.configuration.iban.onboarding.legacyBottomLabel"
          )}
        />
      </View>
    </ConfigurationFrame>
  );
};
