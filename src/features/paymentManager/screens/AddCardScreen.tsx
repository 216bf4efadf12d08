/** The form for a card that the citizen adds. */
import { isRight } from "fp-ts/Either";
import { useState } from "react";
import { Keyboard, ScrollView, View } from "react-native";
import { zelvoWebSiteUrl } from "@/app/config";
import { ROUTES } from "@/app/store/routes";
import { CreditCardExpirationMonth, CreditCardExpirationYear } from "@/core/codecs/cardExpiry";
import { isExpired } from "@/core/dates";
import { FooterWithButtons } from "@/design/BlockButtons";
import { LogoPaymentWithFallback } from "@/design/PaymentLogo";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { ZelvoToast } from "@/design/toasts";
import {
  type CardFormState,
  CreditCardDetector,
  getCreditCardFromState,
  INITIAL_CARD_FORM_STATE,
  isValidCardHolder,
  isValidPan,
  isValidSecurityCode,
  luhnValidateCCN,
  MIN_PAN_DIGITS,
  securityCodeLabel,
  validateCVV
} from "@/features/paymentManager/cardForm";
import { useValidityBorder } from "@/features/paymentManager/hooks/useValidityBorder";
import { newCard } from "@/features/paymentManager/newCard";
import { I18n } from "@/i18n/engine";
import type { PlainTextKey } from "@/i18n/keys";
import { openWebUrl } from "@/navigation/links/openLink";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { useScreenReaderEnabled } from "@/ui/accessibility";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { LabelledItem } from "@/ui/classic/LabelledItem";
import { Link } from "@/ui/classic/Text";
import { themeVariables, ZelvoStyles } from "@/ui/classic/theme";
import { useToday } from "@/ui/hooks/useNow";
import { AboveKeyboard } from "@/ui/keyboard";
import { SectionStatusComponent } from "@/ui/SectionStatus";

/** Absent: too little is typed to tell. */
type Validity = boolean | undefined;

const expiryValidity = (expirationDate = "", now: Date): Validity => {
  const [month, year, ...others] = expirationDate.split("/");
  if (year === undefined || others.length > 0) {
    return undefined;
  }
  const hasExpired = isExpired(month, year, now);
  return (
    CreditCardExpirationMonth.is(month) &&
    CreditCardExpirationYear.is(year) &&
    isRight(hasExpired) &&
    !hasExpired.right
  );
};

const openAcceptedCards = () =>
  openWebUrl(`${zelvoWebSiteUrl}/metodi-pagamento`, () =>
    ZelvoToast.error(I18n.t("wallet.alert.supportedCardPageLinkError"))
  );

export const AddCardScreen = () => {
  const navigation = useZelvoNavigation();
  const params = useScreenParams(ROUTES.WALLET_ADD_CARD);
  const today = useToday();
  const hasReader = useScreenReaderEnabled();
  const border = useValidityBorder();
  const [form, setForm] = useState(INITIAL_CARD_FORM_STATE);
  const set = (field: keyof CardFormState) => (text: string) =>
    setForm(typed => ({ ...typed, [field]: text || undefined }));

  const { pan, holder, expirationDate, securityCode } = form;
  const brand = CreditCardDetector.validate(pan);
  const has4Digits = brand.cvvLength === 4;
  const isHolderValid = holder === undefined ? undefined : isValidCardHolder(holder);
  const isPanValid = pan === undefined ? undefined : luhnValidateCCN(pan);
  const isExpiryValid = expiryValidity(expirationDate, today);
  const isCodeValid = securityCode === undefined ? undefined : validateCVV(pan ?? "", securityCode);

  const card = getCreditCardFromState(form);
  const isComplete = isHolderValid && isPanValid && isExpiryValid && isCodeValid;
  const back = I18n.t("global.buttons.back");
  const go = I18n.t("global.buttons.continue");
  const placeholder = (key: PlainTextKey) => (hasReader ? undefined : I18n.t(key));
  const codeTexts =
    `wallet.dummyCard.accessibility.securityCode.${has4Digits ? "4D" : "3D"}` as const;

  return (
    <BaseScreenComponent
      goBack
      headerTitle={I18n.t("wallet.addCardTitle")}
      contextualHelpMarkdown={{
        title: "wallet.saveCard.contextualHelpTitle",
        body: "wallet.saveCard.contextualHelpContent"
      }}
      faqCategories={["wallet_methods", "wallet_methods_security"]}
    >
      <AboveKeyboard hasFooter>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ padding: themeVariables.contentPadding }}
        >
          <LabelledItem
            testID="cardHolder"
            icon="profile"
            label={I18n.t("wallet.dummyCard.labels.holder.label")}
            description={I18n.t(
              `wallet.dummyCard.labels.holder.description.${isHolderValid === false ? "error" : "base"}`
            )}
            isValid={isHolderValid}
            overrideBorderColor={border(isHolderValid)}
            accessibilityLabel={I18n.t(
              `wallet.dummyCard.accessibility.holder.${isHolderValid === false ? "error" : "base"}`
            )}
            inputProps={{
              value: holder ?? "",
              placeholder: placeholder("wallet.dummyCard.values.holder"),
              autoCapitalize: "words",
              autoCorrect: false,
              keyboardType: "default",
              returnKeyType: "done",
              onChangeText: set("holder")
            }}
          />
          <VSpacer size={16} />
          <LabelledItem
            testID="pan"
            icon={<LogoPaymentWithFallback brand={brand.iconForm} />}
            label={I18n.t("wallet.dummyCard.labels.pan")}
            overrideBorderColor={border(isPanValid)}
            accessibilityLabel={
              isValidPan(pan) === false
                ? I18n.t("wallet.dummyCard.accessibility.pan.error", { minLength: MIN_PAN_DIGITS })
                : I18n.t("wallet.dummyCard.accessibility.pan.base")
            }
            inputMaskProps={{
              mask: "9999 9999 9999 9999 999",
              includeRawValueInChangeText: true,
              value: pan ?? "",
              placeholder: placeholder("wallet.dummyCard.values.pan"),
              keyboardType: "numeric",
              returnKeyType: "done",
              onChangeText: text => set("pan")(text.replaceAll(" ", ""))
            }}
          />
          <VSpacer size={16} />
          <View style={ZelvoStyles.row}>
            <LabelledItem
              testID="expirationDate"
              icon="calendar"
              label={I18n.t("wallet.dummyCard.labels.expirationDate")}
              overrideBorderColor={border(isExpiryValid)}
              accessibilityLabel={I18n.t(
                `wallet.dummyCard.accessibility.expirationDate.${isExpiryValid === false ? "error" : "base"}`
              )}
              inputMaskProps={{
                mask: "99/99",
                includeRawValueInChangeText: true,
                value: expirationDate ?? "",
                placeholder: placeholder("wallet.dummyCard.values.expirationDate"),
                keyboardType: "numeric",
                returnKeyType: "done",
                onChangeText: set("expirationDate")
              }}
            />
            <HSpacer size={16} />
            <LabelledItem
              testID="securityCode"
              icon="locked"
              label={I18n.t(securityCodeLabel(brand))}
              overrideBorderColor={border(isCodeValid)}
              accessibilityLabel={I18n.t(
                `${codeTexts}.${isValidSecurityCode(securityCode) === false ? "error" : "base"}`
              )}
              inputMaskProps={{
                mask: "9999",
                includeRawValueInChangeText: true,
                value: securityCode ?? "",
                placeholder: placeholder(
                  has4Digits
                    ? "wallet.dummyCard.values.securityCode4D"
                    : "wallet.dummyCard.values.securityCode"
                ),
                keyboardType: "numeric",
                returnKeyType: "done",
                secureTextEntry: true,
                onChangeText: set("securityCode")
              }}
            />
          </View>
          <VSpacer size={24} />
          <Link onPress={openAcceptedCards}>{I18n.t("wallet.openAcceptedCardsPageCTA")}</Link>
        </ScrollView>
        <SectionStatusComponent sectionKey="credit_card" />
        <FooterWithButtons
          type="TwoButtonsInlineHalf"
          primary={{
            type: "Outline",
            buttonProps: { label: back, accessibilityLabel: back, onPress: navigation.goBack }
          }}
          secondary={{
            type: "Solid",
            buttonProps: {
              label: go,
              accessibilityLabel: isRight(card) ? go : card.left,
              disabled: !(isRight(card) && isComplete),
              onPress: () => {
                if (isRight(card)) {
                  Keyboard.dismiss();
                  newCard.hold(card.right);
                  navigation.navigate(ROUTES.WALLET_CONFIRM_CARD_DETAILS, params);
                }
              }
            }
          }}
        />
      </AboveKeyboard>
    </BaseScreenComponent>
  );
};
