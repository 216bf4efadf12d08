import { useState } from "react";
import { RadioGroup } from "@/design/RadioGroup";
import type { PspSortType } from "@/features/payments/store/pspList";
import { I18n } from "@/i18n/engine";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

const sortTypes: ReadonlyArray<PspSortType> = ["default", "name", "amount"];

/** Lets the citizen say in which order the offers stand. */
export const useSortPspBottomSheet = () => {
  const [sortType, setSortType] = useState<PspSortType>("default");
  const { present, dismiss, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: "",
    accessibilityLabel: I18n.t("wallet.payment.psp.pspSortButton"),
    component: (
      <RadioGroup
        type="radioListItem"
        items={sortTypes.map(id => ({
          id,
          value: I18n.t(`wallet.payment.psp.sortBottomSheet.${id}`)
        }))}
        selectedItem={sortType}
        onPress={chosen => {
          setSortType(chosen);
          dismiss();
        }}
      />
    )
  });
  return { sortType, present, bottomSheet };
};
