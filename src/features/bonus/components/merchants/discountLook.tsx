/** How a discount looks, in a list and on its own screen. */
import { Badge } from "@/design/Badge";
import { ZelvoColors } from "@/design/colors";
import { useIsDark } from "@/design/contexts";
import { HStack } from "@/design/Stack";
import type { Discount } from "@/features/bonus/api/merchants";
import { I18n } from "@/i18n/engine";

const looks = {
  light: {
    new: { background: "hanPurple-50", border: "hanPurple-250" },
    plain: { background: "grey-50", border: "grey-100" }
  },
  dark: {
    new: { background: "hanPurple-850", border: "hanPurple-500" },
    plain: { background: "grey-850", border: "grey-700" }
  }
} as const;

export const useDiscountColors = ({ isNew }: Discount) => {
  const { background, border } = looks[useIsDark() ? "dark" : "light"][isNew ? "new" : "plain"];
  return { backgroundColor: ZelvoColors[background], borderColor: ZelvoColors[border] };
};

/** Nothing for a discount without a percentage; "-" for one that is none. */
export const percentageOf = ({ discount }: Pick<Discount, "discount">): string | undefined => {
  if (!discount) {
    return undefined;
  }
  const isPercentage = Number.isInteger(discount) && discount > 0 && discount < 100;
  return `-${isPercentage ? discount : "-"}%`;
};

export const DiscountBadges = ({ discount }: { discount: Discount }) => {
  const percentage = percentageOf(discount);
  return (
    (discount.isNew || percentage) && (
      <HStack space={8}>
        {discount.isNew && <Badge variant="purple" text={I18n.t("bonus.dod.merchantsList.news")} />}
        {percentage && <Badge variant="purple" outline text={percentage} />}
      </HStack>
    )
  );
};
