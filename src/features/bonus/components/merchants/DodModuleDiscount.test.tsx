import { render, screen } from "@testing-library/react-native";
import type { Discount } from "@/features/bonus/api/merchants";
import { DodModuleDiscount } from "./DodModuleDiscount";

it.each([
  [50, "-50%"],
  [99, "-99%"],
  [100, "--%"],
  [12.5, "--%"],
  [-3, "--%"],
  [0, undefined],
  [undefined, undefined]
])("a discount of %s shows %s", (discount, badge) => {
  const card = { name: "Sconto", productCategories: ["health", "home"], discount };
  render(<DodModuleDiscount discount={card as unknown as Discount} onPress={jest.fn()} />);
  expect(screen.queryByText(/%$/)?.props.children).toBe(badge);
  expect(screen.getByText("Casa")).toBeTruthy();
});
