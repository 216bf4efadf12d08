/*
 * Lays out the scrolling explanation shown before banks are searched: a title, the circuit logos
 * if asked for, and two paragraphs whose texts come from the method's entry in bankMethods. The
 * texts prefix decides what follows the first sentence: the bank's name in bold, if there is one,
 * for wallet.searchAbi.cobadge, otherwise a link to the terms. The tap on the last paragraph
 * depends on methodType instead: cobadge opens the terms there, other types call onSearch.
 */
import { ScrollView } from "react-native";
import { VSpacer } from "@/design/Spacers";
import { type BankMethodType, bankMethods } from "@/features/paymentManager/bankSearch";
import { I18n } from "@/i18n/engine";
import { Body, H1, Link } from "@/ui/classic/Text";
import { themeVariables } from "@/ui/classic/theme";
import { InternationalCircuitIconsBar } from "./InternationalCircuitIconsBar";

interface SearchStartComponentProps {
  methodType: BankMethodType;
  openTosModal: () => void;
  /** leads to the choice of a bank; cards of other circuits have none */
  onSearch?: () => void;
  /** the only bank that is asked */
  bankName?: string;
  showCircuitLogo?: boolean;
}

export const SearchStartComponent = ({
  methodType,
  openTosModal,
  onSearch,
  bankName,
  showCircuitLogo = false
}: SearchStartComponentProps) => {
  // A prefix of translation keys, not a text: ".title" and ".description.text1" to "text4" are
  // appended to it. The cobadge prefix never reads text2.
  const { texts } = bankMethods[methodType];
  return (
    <ScrollView contentContainerStyle={{ padding: themeVariables.contentPadding }}>
      <H1 role="heading">{I18n.t(`${texts}.title`)}</H1>
      <VSpacer size={16} />
      {showCircuitLogo && (
        <>
          <InternationalCircuitIconsBar />
          <VSpacer size={16} />
        </>
      )}
      <Body>
        {I18n.t(`${texts}.description.text1`)}
        {texts === "wallet.searchAbi.cobadge" ? (
          bankName && <Body weight="Bold">{`\n${bankName}`}</Body>
        ) : (
          <Link onPress={openTosModal}>{I18n.t(`${texts}.description.text2`)}</Link>
        )}
      </Body>
      <VSpacer size={16} />
      <Body accessibilityRole="link" onPress={methodType === "cobadge" ? openTosModal : onSearch}>
        {I18n.t(`${texts}.description.text3`)}
        <Link>{I18n.t(`${texts}.description.text4`)}</Link>
      </Body>
    </ScrollView>
  );
};
