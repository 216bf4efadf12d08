/*
 * Requests the initiatives of a payment method when its screen gains focus and leaves the drawing
 * to the preview. The answer reaches the preview through the store, not through props.
 */
import { useFocusEffect } from "@react-navigation/native";
import { type ComponentProps, useCallback } from "react";
import { useInstrumentInitiativesRefresh } from "@/features/varek/hooks/useInstrumentInitiativesRefresh";
import { varekInitiativesFromInstrumentGet } from "@/features/varek/store/walletActions";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { InstrumentInitiativesPreview } from "./InstrumentInitiativesPreview";

interface MethodInitiativesProps
  extends Pick<ComponentProps<typeof InstrumentInitiativesPreview>, "style"> {
  /** of the former wallet */
  paymentMethod: { readonly idWallet: number };
}

export const PaymentMethodInitiatives = ({ paymentMethod, style }: MethodInitiativesProps) => {
  const dispatch = useZelvoDispatch();
  // The former wallet has a numeric id, while the actions and the preview take text: 42 becomes
  // "42".
  const idWallet = String(paymentMethod.idWallet);
  // The callback has to stay the same between renders: useFocusEffect runs again when it changes,
  // so an inline function would send a request on each render.
  useFocusEffect(
    useCallback(() => {
      dispatch(varekInitiativesFromInstrumentGet.request({ idWallet }));
    }, [dispatch, idWallet])
  );
  useInstrumentInitiativesRefresh(idWallet);
  return <InstrumentInitiativesPreview idWallet={idWallet} style={style} />;
};
