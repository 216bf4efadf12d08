import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { useBankPage } from "./useBankPage";
import { useEndCheckout } from "./useEndCheckout";

/** A page that can only say "wait" gives way as soon as it is known how the payment stands. */
export const useLateOutcome = (isUnknown: boolean) => {
  const { payment } = useBankPage(isUnknown);
  const { endWithFailure } = useEndCheckout();
  useWhenInFront(payment?.phase === "waiting", () =>
    endWithFailure({
      faultCodeCategory: "PAYMENT_ONGOING",
      faultCodeDetail: "PPT_PAGAMENTO_IN_CORSO"
    })
  );
};
