import { fireEvent, screen } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { kestoEndRequest } from "@/features/kesto/store/kestoActions";
import { I18n } from "@/i18n/engine";
import { useKestoAbortSignatureFlow } from "./useKestoAbortSignatureFlow";

/** A sheet that always lies open: the real one needs a screen that measures. */
jest.mock("@/ui/sheets/bottomSheet", () => ({
  useZelvoBottomSheetModal: ({ footer }: { footer: ReactNode }) => ({
    present: () => undefined,
    dismiss: (next?: () => void) => next?.(),
    bottomSheet: footer
  })
}));

it("a signing ends for who gives it up, and goes on for who doesn't", () => {
  const { dispatched } = openScreen({
    [ROUTES.MAIN]: () => useKestoAbortSignatureFlow().bottomSheet
  });
  fireEvent.press(screen.getByText(I18n.t("features.kesto.abort.confirm")));
  expect(dispatched).toEqual([]);
  fireEvent.press(screen.getByText(I18n.t("features.kesto.abort.cancel")));
  expect(dispatched).toEqual([kestoEndRequest()]);
});
