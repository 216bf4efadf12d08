import { memo, useCallback, useEffect, useState } from "react";
import { FlatList, Keyboard, StyleSheet, View } from "react-native";
import type { Abi } from "@/api/content/banks";
import { VSpacer } from "@/design/Spacers";
import { findBanks } from "@/features/paymentManager/bankSearch";
import { BankPreviewItem } from "@/features/wallet/components/payment/PaymentLogos";
import { I18n } from "@/i18n/engine";
import { ActivityIndicator } from "@/ui/classic/ActivityIndicator";
import { LabelledItem } from "@/ui/classic/LabelledItem";
import { themeVariables } from "@/ui/classic/theme";
import { useSpokenResults } from "@/ui/hooks/useSpokenResults";
import { AboveKeyboard } from "@/ui/keyboard";

const TYPING_PAUSE_MS = 300;

/** The banks that are found when the typing pauses. */
const useFoundBanks = (banks: ReadonlyArray<Abi>, query: string) => {
  const [found, setFound] = useState<ReadonlyArray<Abi>>([]);
  useEffect(() => {
    const timer = setTimeout(() => setFound(findBanks(banks, query)), TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [banks, query]);
  return found;
};

interface ResultsProps {
  banks: ReadonlyArray<Abi>;
  onPress: (abi: string) => void;
}

/** Isn't drawn again while the citizen types. */
const Results = memo(({ banks, onPress }: ResultsProps) => {
  const renderItem = useCallback(
    ({ item }: { item: Abi }) => <BankPreviewItem bank={item} onPress={onPress} />,
    [onPress]
  );
  return (
    <FlatList
      data={banks}
      renderItem={renderItem}
      keyExtractor={({ abi }, index) => abi ?? `${index}`}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.results}
    />
  );
});

interface SearchBankComponentProps {
  bankList: ReadonlyArray<Abi>;
  isLoading: boolean;
  /** keeps its identity */
  onItemPress: (abi: string) => void;
}

export const SearchBankComponent = ({
  bankList,
  isLoading,
  onItemPress
}: SearchBankComponentProps) => {
  const [query, setQuery] = useState("");
  const found = useFoundBanks(bankList, query);
  useSpokenResults(query, isLoading || query.trim() === "" ? undefined : found.length);
  const choose = useCallback(
    (abi: string) => {
      onItemPress(abi);
      setQuery("");
      Keyboard.dismiss();
    },
    [onItemPress]
  );
  const name = I18n.t("wallet.searchAbi.bankName");
  return (
    <View style={styles.content}>
      <View style={styles.field}>
        <LabelledItem
          // takes the focus as soon as it can be typed in
          key={`${isLoading}`}
          label={isLoading ? undefined : name}
          icon={isLoading ? undefined : "search"}
          accessibilityLabel={name}
          inputProps={{
            value: query,
            onChangeText: setQuery,
            autoFocus: true,
            autoCorrect: false,
            disabled: isLoading,
            placeholder: isLoading ? I18n.t("wallet.searchAbi.loading") : undefined
          }}
        />
      </View>
      {isLoading ? (
        <View aria-hidden>
          <VSpacer size={24} />
          <ActivityIndicator />
        </View>
      ) : (
        <AboveKeyboard hasFooter>
          <Results banks={found} onPress={choose} />
        </AboveKeyboard>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1, paddingTop: themeVariables.contentPadding },
  // a field grows to fill a column
  field: { flexDirection: "row", paddingHorizontal: themeVariables.contentPadding },
  results: { padding: themeVariables.contentPadding }
});
