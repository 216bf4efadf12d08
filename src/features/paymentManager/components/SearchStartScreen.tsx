/** Where the search for the citizen's cards or accounts at the banks begins. */
import { View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { type BankMethodType, bankMethods } from "@/features/paymentManager/bankSearch";
import { I18n } from "@/i18n/engine";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { ZelvoStyles } from "@/ui/classic/theme";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { SectionStatusComponent } from "@/ui/SectionStatus";
import { SearchStartComponent } from "./SearchStartComponent";

/**
 * Passed on to SearchStartComponent in part: the terms, the bank's name and the way to the choice
 * of a bank go into the text, while onCancel and onSearch stay with the footer.
 */
interface SearchStartScreenProps {
  methodType: BankMethodType;
  onCancel: () => void;
  /** searches at all banks, or at the one that is named */
  onSearch: () => void;
  /** cards of other circuits have no choice of a bank */
  navigateToSearchBank?: () => void;
  handleTosModal: () => void;
  bankName?: string;
  testID?: string;
}

/**
 * Mind the two meanings of onSearch: the footer's continue button calls the one given here, but
 * the child's prop of that name receives navigateToSearchBank, which sits behind the link in the
 * text. For cobadge that link opens the terms, so navigateToSearchBank can be left out.
 */
export const SearchStartScreen = ({
  methodType,
  onCancel,
  onSearch,
  navigateToSearchBank,
  handleTosModal,
  bankName,
  testID
}: SearchStartScreenProps) => {
  // name is itself a translation key and has to be translated before it goes into the header as
  // methodName.
  const { name, section } = bankMethods[methodType];
  // Each label is used twice, as the visible text and as what a screen reader says.
  const cancel = I18n.t("global.buttons.cancel");
  const proceed = I18n.t("global.buttons.continue");
  return (
    <BaseScreenComponent
      goBack
      headerTitle={I18n.t("wallet.searchAbi.header", { methodName: I18n.t(name) })}
      contextualHelp={emptyContextualHelp}
    >
      <View style={ZelvoStyles.flex} testID={testID}>
        <SearchStartComponent
          methodType={methodType}
          openTosModal={handleTosModal}
          onSearch={navigateToSearchBank}
          bankName={bankName}
          showCircuitLogo={methodType === "cobadge"}
        />
      </View>
      <SectionStatusComponent sectionKey={section} />
      <FooterWithButtons
        type="TwoButtonsInlineThird"
        primary={{
          type: "Outline",
          buttonProps: { label: cancel, accessibilityLabel: cancel, onPress: () => onCancel() }
        }}
        secondary={{
          type: "Solid",
          buttonProps: { label: proceed, accessibilityLabel: proceed, onPress: () => onSearch() }
        }}
      />
    </BaseScreenComponent>
  );
};
