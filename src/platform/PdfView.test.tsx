import { act, render, waitFor } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { PdfView } from "./PdfView";
import type RealPages from "./reading/PdfPages";

let mockPages: ComponentProps<typeof RealPages> | undefined;
jest.mock("@/platform/reading/documentLibrary", () => ({
  documentLibrary: {
    PdfPages: (props: typeof mockPages) => {
      mockPages = props;
      return null;
    }
  }
}));

it("a document whose web view the phone has ended opens again at the page that was being read", async () => {
  render(<PdfView source="data:application/pdf;base64,AAAA" />);
  await waitFor(() => expect(mockPages).toBeDefined());
  await act(async () => mockPages?.openFile());
  await act(async () => mockPages?.onPage(7));
  await act(async () => mockPages?.openFile());
  expect(mockPages?.turn.page).toBe(7);
});
