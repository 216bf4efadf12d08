import { screen } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { I18n } from "@/i18n/engine";
import { isSupportDeskInstalled } from "@/platform/supportDesk";
import { usePaymentFailureSupportModal } from "./usePaymentFailureSupportModal";

/** A sheet that always lies open: the real one needs a screen that measures. */
jest.mock("@/ui/sheets/bottomSheet", () => ({
  useZelvoBottomSheetAutoresizableModal: ({ component }: { component: ReactNode }) => ({
    bottomSheet: component
  })
}));

it.each([true, false])("help is a chat only where there is a support desk: %s", hasDesk => {
  isSupportDeskInstalled.set(hasDesk);
  openScreen({ [ROUTES.MAIN]: () => usePaymentFailureSupportModal({}).bottomSheet });
  expect(screen.queryByText(I18n.t("wallet.payment.support.chat")) !== null).toBe(hasDesk);
});
