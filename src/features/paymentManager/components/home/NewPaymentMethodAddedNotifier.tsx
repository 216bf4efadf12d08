/** Proposes once, after PagoBANCOMAT cards were added, to look for the other circuits of those cards. */
import { useRef } from "react";
import { ButtonOutline } from "@/design/Button";
import { VSpacer } from "@/design/Spacers";
import { InternationalCircuitIconsBar } from "@/features/paymentManager/components/InternationalCircuitIconsBar";
import { navigateToOnboardingCoBadgeChooseTypeStartScreen } from "@/features/paymentManager/navigation";
import { onboardingBancomatAddedPansSelector } from "@/features/paymentManager/store/bancomat";
import { I18n } from "@/i18n/engine";
import { Body } from "@/ui/classic/Text";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useActionOnFocus } from "@/ui/hooks/useActionOnFocus";
import { useLegacyZelvoBottomSheetModal } from "@/ui/sheets/bottomSheet";

const SHEET_HEIGHT = 385;

const useAddSecondCircuitBottomSheet = (onAdd: () => void) => {
  const { present, dismiss, bottomSheet } = useLegacyZelvoBottomSheetModal(
    <>
      <InternationalCircuitIconsBar />
      <VSpacer size={16} />
      <Body>{I18n.t("wallet.bancomat.details.debit.body")}</Body>
      <VSpacer size={16} />
      <ButtonOutline
        fullWidth
        label={I18n.t("wallet.bancomat.details.debit.addCta")}
        onPress={() => dismiss(onAdd)}
      />
    </>,
    I18n.t("wallet.bancomat.details.debit.title"),
    SHEET_HEIGHT
  );
  return { present, bottomSheet };
};

export const NewPaymentMethodAddedNotifier = () => {
  const added = useZelvoSelector(onboardingBancomatAddedPansSelector);
  const { present, bottomSheet } = useAddSecondCircuitBottomSheet(() =>
    navigateToOnboardingCoBadgeChooseTypeStartScreen({})
  );
  const proposedFor = useRef("");
  useActionOnFocus(() => {
    const cards = added.map(({ idWallet }) => idWallet).join();
    if (cards !== "" && cards !== proposedFor.current) {
      proposedFor.current = cards;
      present();
    }
  });
  return bottomSheet;
};
