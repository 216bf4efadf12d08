import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { ListItemInfoCopy } from "@/design/listItems/ListItemInfoCopy";
import type { Address } from "@/features/bonus/api/merchants";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";

export const DodAddressListItem = ({
  item: { full_address },
  isAllNationalAddress
}: {
  item: Address;
  isAllNationalAddress: boolean;
}) => {
  const label = I18n.t("bonus.dod.merchantDetail.information.address");
  return isAllNationalAddress ? (
    <ListItemInfo
      icon="mapPin"
      label={label}
      value={I18n.t("bonus.dod.merchantDetail.information.allNational")}
    />
  ) : (
    <ListItemInfoCopy
      icon="mapPin"
      label={label}
      value={full_address}
      accessibilityLabel={`${label}: ${full_address}`}
      onPress={() => clipboardSetStringWithFeedback(full_address)}
    />
  );
};
