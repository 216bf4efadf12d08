import type { Action, Dispatch, Store } from "@reduxjs/toolkit";
import { useDispatch, useSelector, useStore } from "react-redux";
import type { GlobalState } from "@/app/root/state";

export const useZelvoSelector = useSelector.withTypes<GlobalState>();
export const useZelvoDispatch = useDispatch.withTypes<Dispatch<Action>>();
/** For reading the whole state at the moment of an event. */
export const useZelvoStore = useStore.withTypes<Store<GlobalState, Action>>();
