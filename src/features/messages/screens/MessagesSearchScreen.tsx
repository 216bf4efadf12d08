/** Looks through the messages that are already on the phone. */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useRef, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { GlobalState } from "@/app/root/state";
import { ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { SearchInput, type SearchInputHandle } from "@/design/SearchInput";
import { Body } from "@/design/Text";
import {
  trackMessageSearchClosing,
  trackMessageSearchPage,
  trackMessageSearchResult
} from "@/features/messages/analytics";
import { WrappedMessageListItem } from "@/features/messages/components/WrappedMessageListItem";
import type { UIMessage } from "@/features/messages/store/message";
import { areAllMessagesLoadedSelector } from "@/features/messages/store/paginated";
import { searchMessagesUncachedSelector } from "@/features/messages/store/searchMessages";
import { withdrawnMessagesSelector } from "@/features/messages/store/withdrawn";
import { EmptyState } from "@/features/services/components/EmptyState";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { os } from "@/platform/os";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useSpokenResults } from "@/ui/hooks/useSpokenResults";
import { AboveKeyboard } from "@/ui/keyboard";

const MINIMUM_LENGTH = 3;
const DEBOUNCE_MS = 350;

export const getMessageSearchResult = (
  text: string,
  minimumLength: number,
  state: GlobalState
): ReadonlyArray<UIMessage> => {
  const found = searchMessagesUncachedSelector(state, text, minimumLength);
  if (found.length > 0) {
    trackMessageSearchResult(found.length);
  }
  return found;
};

interface SearchResult {
  readonly searched: string;
  readonly found: ReadonlyArray<UIMessage>;
}

const isLongEnough = (text: string) => text.trim().length >= MINIMUM_LENGTH;

export const MessagesSearchScreen = () => {
  const navigation = useZelvoNavigation();
  const { getState } = useZelvoStore();
  const { top } = useSafeAreaInsets();
  const field = useRef<SearchInputHandle>(null);
  const [text, setText] = useState("");
  const [result, setResult] = useState<SearchResult>({ searched: "", found: [] });
  const withdrawn = useZelvoSelector(withdrawnMessagesSelector);
  const { searched } = result;
  const found = result.found.filter(({ id }) => !withdrawn.includes(id));
  const older = useZelvoSelector(areAllMessagesLoadedSelector)
    ? ""
    : I18n.t("messages.search.noResults.older");
  useEffect(() => {
    const timer = setTimeout(
      () =>
        setResult({
          searched: text,
          found: getMessageSearchResult(text, MINIMUM_LENGTH, getState())
        }),
      DEBOUNCE_MS
    );
    return () => clearTimeout(timer);
  }, [text, getState]);
  useSpokenResults(searched, isLongEnough(searched) ? found.length : undefined);
  useFocusEffect(
    useCallback(() => {
      trackMessageSearchPage();
      field.current?.focus();
    }, [])
  );
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.field}>
        <SearchInput
          ref={field}
          autoFocus
          keepCancelVisible
          value={text}
          onChangeText={setText}
          placeholder={I18n.t("messages.search.input.placeholderShort")}
          accessibilityLabel={I18n.t("messages.search.input.placeholderShort")}
          cancelButtonLabel={I18n.t("messages.search.input.cancel")}
          clearAccessibilityLabel={I18n.t("messages.search.input.clear")}
          onCancel={() => {
            trackMessageSearchClosing();
            navigation.goBack();
          }}
        />
      </View>
      <AboveKeyboard>
        <FlatList
          data={found}
          keyExtractor={({ id }) => id}
          renderItem={({ item, index }) => (
            <WrappedMessageListItem index={index} message={item} source="SEARCH" />
          )}
          ItemSeparatorComponent={Divider}
          ListEmptyComponent={
            isLongEnough(text) ? (
              // until the first search is done, nothing is known
              isLongEnough(searched) ? (
                <EmptyState
                  pictogram="umbrellaNew"
                  title={I18n.t("messages.search.noResults.title")}
                  subtitle={`${I18n.t("messages.search.noResults.subtitle")} ${older}`.trim()}
                />
              ) : null
            ) : (
              <EmptyState
                pictogram="searchLens"
                title={I18n.t("messages.search.emptyState.title")}
              />
            )
          }
          ListFooterComponent={
            older !== "" && found.length > 0 ? <Body style={styles.older}>{older}</Body> : null
          }
          contentContainerStyle={styles.list}
          keyboardDismissMode={os.isIos ? "interactive" : "on-drag"}
          keyboardShouldPersistTaps="handled"
        />
      </AboveKeyboard>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  field: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault, paddingVertical: 16 },
  list: { flexGrow: 1 },
  older: { padding: ZelvoVisualCostants.appMarginDefault, textAlign: "center" }
});
