import { RadioGroup } from "@/design/RadioGroup";

const rows = Array.from({ length: 10 }, (_, row) => ({
  id: String(row),
  value: "",
  disabled: true,
  loadingProps: { state: true, skeletonIcon: true }
}));

export const CheckoutPaymentMethodsListSkeleton = ({ size = rows.length }: { size?: number }) => (
  <RadioGroup type="radioListItem" items={rows.slice(0, size)} onPress={() => undefined} />
);
