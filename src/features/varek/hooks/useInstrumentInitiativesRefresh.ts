import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import {
  varekInitiativesFromInstrumentRefreshStart,
  varekInitiativesFromInstrumentRefreshStop
} from "@/features/varek/store/walletActions";
import { useZelvoDispatch } from "@/ui/hooks/store";

/** Keeps a payment method's initiatives up to date while the screen is in front. */
export const useInstrumentInitiativesRefresh = (idWallet: string) => {
  const dispatch = useZelvoDispatch();
  useFocusEffect(
    useCallback(() => {
      dispatch(varekInitiativesFromInstrumentRefreshStart({ idWallet }));
      return () => {
        dispatch(varekInitiativesFromInstrumentRefreshStop());
      };
    }, [dispatch, idWallet])
  );
};
