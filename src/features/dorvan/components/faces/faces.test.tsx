import { render, screen } from "@testing-library/react-native";
import { StyleSheet } from "react-native";
import type { ReactTestInstance } from "react-test-renderer";
import { ImageClaim } from "@/features/dorvan/api/claims";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import { DorvanStoredCredentialsMocks } from "@/features/dorvan/testCredentials";
import { DorvanSkeumorphicCard } from "./DorvanSkeumorphicCard";

const { mdl, dc, ts } = DorvanStoredCredentialsMocks;

const withClaims = (credential: StoredCredential, claims: Record<string, unknown>) => ({
  ...credential,
  parsedCredential: {
    ...credential.parsedCredential,
    ...Object.fromEntries(Object.entries(claims).map(([id, value]) => [id, { value }]))
  }
});

/** the place of the box in which a text stands */
const placeOf = (text: string) => {
  const labels = screen.getAllByText(text, { includeHiddenElements: true });
  return labels.map(label => {
    let box: ReactTestInstance | null = label;
    while (box && StyleSheet.flatten(box.props.style)?.position !== "absolute") {
      box = box.parent;
    }
    const { left, top, bottom } = StyleSheet.flatten(box?.props.style);
    return [left, top ?? bottom];
  });
};
const isShown = (text: string) =>
  screen.queryAllByText(text, { includeHiddenElements: true }).length > 0;

it("prints a licence's data on their fields, and leaves odd ones blank", () => {
  const privilege = { issue_date: "2018-05-12", expiry_date: "2030-05-13" };
  const privileges = [
    { ...privilege, driving_privilege: "B", restrictions_conditions: "70" },
    { ...privilege, driving_privilege: "Z", issue_date: "2019-01-02", restrictions_conditions: "" }
  ];
  render(
    <DorvanSkeumorphicCard
      credential={withClaims(mdl, {
        birth_date: "1998-04-07",
        issuing_authority: 42,
        driving_privileges_details: JSON.stringify(privileges)
      })}
    />
  );
  expect(placeOf("07/04/98")).toEqual([["34%", "25.4%"]]);
  expect(placeOf("12/05/2040")).toEqual([["34%", "39.2%"]]);
  expect(placeOf("B Z")).toEqual([["8%", "17.9%"]]);
  expect(placeOf("12/05/18")).toEqual([["41.5%", "30.3%"]]);
  expect(placeOf("70")).toEqual([["68.5%", "30.3%"]]);
  expect(placeOf("02/01/19")).toEqual([["41.5%", "0%"]]);
  expect(isShown("42")).toBe(false);
});

it("turning a card reads its photo no second time", () => {
  const read = jest.spyOn(ImageClaim, "is");
  const { rerender } = render(<DorvanSkeumorphicCard credential={dc} />);
  expect(read).toHaveBeenCalled();
  read.mockClear();
  rerender(<DorvanSkeumorphicCard credential={dc} isFlipped />);
  expect(read).not.toHaveBeenCalled();
});

it("a document without faces shows none", () => {
  render(<DorvanSkeumorphicCard credential={ts} />);
  expect(isShown("Savoia")).toBe(false);
});
