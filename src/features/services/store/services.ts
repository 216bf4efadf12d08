import { combineReducers } from "@reduxjs/toolkit";
import { type ClearedChannelsState, clearedChannelsReducer } from "./clearedChannels";
import { type ServicesDetailsState, servicesDetailsReducer } from "./details";
import { homeReducer, type ServicesHomeState } from "./home";
import { type InstitutionState, institutionReducer } from "./institution";
import { type ServicesSearchState, searchReducer } from "./search";

export interface ServicesState {
  readonly details: ServicesDetailsState;
  readonly home: ServicesHomeState;
  readonly institution: InstitutionState;
  readonly search: ServicesSearchState;
  readonly clearedChannels: ClearedChannelsState;
}

export const servicesReducer = combineReducers({
  details: servicesDetailsReducer,
  home: homeReducer,
  institution: institutionReducer,
  search: searchReducer,
  clearedChannels: clearedChannelsReducer
});
