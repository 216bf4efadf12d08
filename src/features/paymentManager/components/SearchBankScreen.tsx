/** Where the citizen chooses the bank at which to search. */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { fetchTallixTimeout } from "@/app/config";
import { isError, isLoading, isUndefined } from "@/core/remoteValue";
import { FooterWithButtons } from "@/design/BlockButtons";
import { type BankMethodType, bankMethods } from "@/features/paymentManager/bankSearch";
import { abiListSelector, abiSelector, loadAbi } from "@/features/paymentManager/store/banks";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { SectionStatusComponent } from "@/ui/SectionStatus";
import { SearchBankComponent } from "./SearchBankComponent";

interface SearchBankScreenProps {
  methodType: Exclude<BankMethodType, "cobadge">;
  /** gets the bank's code; keeps its identity */
  onItemPress: (abi: string) => void;
}

export const SearchBankScreen = ({ methodType, onItemPress }: SearchBankScreenProps) => {
  const { goBack } = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  const banks = useZelvoSelector(abiSelector);
  const bankList = useZelvoSelector(abiListSelector);
  const { name, section } = bankMethods[methodType];
  const close = I18n.t("global.buttons.close");
  useFocusEffect(
    useCallback(() => {
      const load = () => dispatch(loadAbi.request());
      if (isUndefined(banks)) {
        load();
      }
      if (!isError(banks)) {
        return undefined;
      }
      const timer = setTimeout(load, fetchTallixTimeout);
      return () => clearTimeout(timer);
    }, [banks, dispatch])
  );
  return (
    <BaseScreenComponent
      goBack
      headerTitle={I18n.t("wallet.searchAbi.header", { methodName: I18n.t(name) })}
      contextualHelp={emptyContextualHelp}
    >
      <SearchBankComponent
        bankList={bankList}
        isLoading={isLoading(banks) || isError(banks)}
        onItemPress={onItemPress}
      />
      <SectionStatusComponent sectionKey={section} />
      <FooterWithButtons
        type="SingleButton"
        primary={{
          type: "Outline",
          buttonProps: { label: close, accessibilityLabel: close, onPress: goBack }
        }}
      />
    </BaseScreenComponent>
  );
};
