import { Divider } from "@/design/Divider";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { ContentWrapper } from "@/design/Stack";
import type { Discount } from "@/features/bonus/api/merchants";
import { formatDateAsShortFormat } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";

/** as many lines as the text needs */
const WHOLE = 0;

export const DodDiscountContent = ({ discountDetails }: { discountDetails: Discount }) => {
  const { description, condition, startDate, endDate } = discountDetails;
  return (
    <ContentWrapper>
      {description && (
        <>
          <ListItemInfo
            numberOfLines={WHOLE}
            label={I18n.t("bonus.dod.merchantDetail.discount.description")}
            value={description}
          />
          <Divider />
        </>
      )}
      {condition && (
        <>
          <ListItemInfo
            numberOfLines={WHOLE}
            label={I18n.t("bonus.dod.merchantDetail.discount.conditions")}
            value={condition}
          />
          <Divider />
        </>
      )}
      <ListItemInfo
        label={I18n.t("bonus.dod.merchantDetail.discount.validity")}
        value={`${formatDateAsShortFormat(startDate)} - ${formatDateAsShortFormat(endDate)}`}
      />
    </ContentWrapper>
  );
};
