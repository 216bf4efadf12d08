import { RadioGroup } from "@/design/RadioGroup";

const rows = Array.from({ length: 10 }, (_, row) => ({
  id: String(row),
  value: "",
  disabled: true,
  loadingProps: { state: true, skeletonIcon: true }
}));

export const CheckoutPaymentMethodsListSkeleton = () => (
  <RadioGroup type="radioListItem" items={rows} onPress={() => undefined} />
);
