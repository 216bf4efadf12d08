import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { BackendStatus } from "@/api/content/backendStatus";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { ROUTES } from "@/app/store/routes";
import { assistanceData } from "@/features/support/assistanceData";
import { zendeskPaymentFailure } from "@/features/support/ticketFields";
import { I18n } from "@/i18n/engine";
import { TransactionErrorScreen } from "./TransactionErrorScreen";

jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  zendeskEnabled: true
}));

it("the support desk gets the code that the citizen reads, whichever step has failed", async () => {
  const rptId = {
    organizationFiscalCode: "90000000019",
    paymentNoticeNumber: { auxDigit: "1", iuv17: "01000000000000001" }
  };
  const config = { assistanceTool: { tool: "zendesk" } };
  openScreen(
    { [ROUTES.PAYMENT_TRANSACTION_ERROR]: TransactionErrorScreen },
    {
      params: { rptId, error: "PPT_CANALE_DISABILITATO" },
      earlier: [backendStatusLoadSuccess({ config } as BackendStatus)]
    }
  );
  screen.getByText("PPT_CANALE_DISABILITATO");
  await act(async () => fireEvent.press(screen.getByText(I18n.t("wallet.errors.sendReport"))));
  expect(assistanceData().customFields[zendeskPaymentFailure]).toBe("PPT_CANALE_DISABILITATO");
});
