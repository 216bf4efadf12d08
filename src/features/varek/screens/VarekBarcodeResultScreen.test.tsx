import type { Action } from "@reduxjs/toolkit";
import { fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { VarekBarcodeRoutes } from "@/features/varek/store/routes";
import { varekGenerateBarcode, varekPurchaseConfirm } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import { VarekBarcodeResultScreen } from "./VarekBarcodeResultScreen";

const texts = "varek.barCode.resultScreen.success";

const expired = I18n.t(`${texts}.expired.header`);

it.each<[string, number, ReadonlyArray<Action>, string]>([
  ["in its last seconds", 58, [], "A1B2C3D4"],
  ["at the end of its time", 60, [], expired],
  ["whose money may be spent", 0, [varekPurchaseConfirm({ trxCode: "another" })], expired]
])(
  "a bar code %s: only one that counts is shown, and another is made when asked for",
  (_, age, since, shown) => {
    const { dispatched } = openScreen(
      { [VarekBarcodeRoutes.VAREK_BARCODE_RESULT]: VarekBarcodeResultScreen },
      {
        params: { initiativeId: "A" },
        earlier: [
          varekGenerateBarcode.success({
            id: "1",
            trxCode: "a1b2c3d4",
            initiativeId: "A",
            initiativeName: "Bonus",
            trxDate: new Date(),
            trxExpirationSeconds: 60,
            residualBudgetCents: 100,
            status: "CREATED",
            receivedAt: Date.now() - age * 1000
          }),
          ...since
        ]
      }
    );
    screen.getByText(shown);
    const renew = screen.queryByText(I18n.t(`${texts}.expired.CTA`));
    expect(renew !== null).toBe(shown === expired);
    if (renew) {
      fireEvent.press(renew);
      expect(dispatched).toEqual([varekGenerateBarcode.request({ initiativeId: "A" })]);
    }
  }
);
