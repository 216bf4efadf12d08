import { combineReducers } from "@reduxjs/toolkit";
import { type ServicesDetailsState, servicesDetailsReducer } from "./details";

export interface ServicesState {
  readonly details: ServicesDetailsState;
}

export const servicesReducer = combineReducers({ details: servicesDetailsReducer });
