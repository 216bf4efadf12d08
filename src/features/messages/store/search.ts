/** The search of the older headers; the messages' own search screen keeps its text to itself. */
import { createAction, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";

export const searchMessagesEnabled = createAction<boolean>("SEARCH_MESSAGES_ENABLED");
export const updateSearchText = createAction<string | undefined>("UPDATE_SEARCH_TEXT");
export const disableSearch = createAction("DISABLE_SEARCH");

export interface MessagesSearchState {
  readonly searchText: string | undefined;
  readonly isSearchEnabled: boolean;
  readonly isSearchMessagesEnabled: boolean;
}

const initialState: MessagesSearchState = {
  searchText: undefined,
  isSearchEnabled: false,
  isSearchMessagesEnabled: false
};

export const messagesSearchReducer = createReducer(initialState, builder =>
  builder
    .addCase(searchMessagesEnabled, (state, { payload }) => ({
      ...state,
      isSearchEnabled: payload,
      isSearchMessagesEnabled: payload
    }))
    .addCase(updateSearchText, (state, { payload }) => ({ ...state, searchText: payload }))
    .addCase(disableSearch, () => initialState)
);
/** @public */
export const searchTextSelector = (state: GlobalState) => state.search.searchText;

export const isSearchEnabledSelector = (state: GlobalState) => state.search.isSearchEnabled;
/** @public */
export const isSearchMessagesEnabledSelector = (state: GlobalState) =>
  state.search.isSearchMessagesEnabled;
