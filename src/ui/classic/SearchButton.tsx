/*
 * Switches between a search field and the icon that reopens it, and keeps the messages search
 * store in step. What is typed shows at once through local state but reaches the store only after
 * a pause, by way of a single timer. Closing, unmounting and each new key cancel that timer before
 * anything else can be dispatched from it.
 */
import { useEffect, useRef, useState } from "react";
import type { ZelvoColor } from "@/design/colors";
import { IconButton } from "@/design/IconButton";
import { HSpacer } from "@/design/Spacers";
import {
  disableSearch,
  searchMessagesEnabled,
  updateSearchText
} from "@/features/messages/store/search";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { LabelledItem } from "./LabelledItem";

export interface SearchButtonProps {
  /**
   * "Messages" is the one value acted on here; `string & {}` admits other strings without
   * swallowing the literal in the union.
   */
  searchType?: "Messages" | (string & {});
  /** takes the place of the field */
  onSearchTap?: () => void;
  /** of the cross that closes the field */
  color?: ZelvoColor;
}

const ICON_BUTTON_MARGIN = 16;
/**
 * Typing "a" and then "ab" 100 ms later dispatches only "ab", 300 ms after the second key.
 */
const TYPING_PAUSE_MS = 300;

/** The search of the older headers. Its field is open at first. */
export const SearchButton = ({ searchType, onSearchTap, color }: SearchButtonProps) => {
  const dispatch = useZelvoDispatch();
  // Two states in one value: undefined is closed, while an empty string is an open field with
  // nothing in it. Testing for falsiness would close the field as soon as it is emptied.
  const [searchText, setSearchText] = useState<string | undefined>("");
  // In a ref, because the timer has to outlive renders and changing it must not cause one.
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);

  if (searchText === undefined) {
    return (
      <>
        <IconButton
          icon="search"
          color="neutral"
          accessibilityLabel={I18n.t("global.buttons.search")}
          onPress={
            onSearchTap ??
            (() => {
              setSearchText("");
              dispatch(updateSearchText(undefined));
              if (searchType === "Messages") {
                dispatch(searchMessagesEnabled(true));
              }
            })
          }
        />
        <HSpacer size={ICON_BUTTON_MARGIN} />
      </>
    );
  }
  return (
    <LabelledItem
      hasNavigationEvents
      accessibilityLabel={I18n.t("global.buttons.search")}
      icon="closeLarge"
      iconPosition="right"
      iconColor={color}
      accessibilityLabelIcon={I18n.t("global.buttons.close")}
      onPress={() => {
        // what was typed last must not come back after the search is over
        clearTimeout(pause.current);
        setSearchText(undefined);
        dispatch(disableSearch());
      }}
      inputProps={{
        autoFocus: true,
        placeholder: I18n.t("global.actions.search"),
        value: searchText,
        onChangeText: text => {
          setSearchText(text);
          clearTimeout(pause.current);
          pause.current = setTimeout(() => dispatch(updateSearchText(text)), TYPING_PAUSE_MS);
        }
      }}
    />
  );
};
