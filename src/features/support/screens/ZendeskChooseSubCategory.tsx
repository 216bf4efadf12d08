import type { GlobalState } from "@/app/root/state";
import { addTicketCustomField } from "@/features/support/assistanceData";
import { TopicsList } from "@/features/support/components/TopicsList";
import { descriptionOf } from "@/features/support/desk";
import { useChosenTopic, useFailureWithout } from "@/features/support/requestHooks";
import {
  hasSubCategories,
  zendeskSelectedCategorySelector
} from "@/features/support/store/assistanceTools";
import { zendeskSelectedSubcategory } from "@/features/support/store/assistanceToolsActions";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

const missing = (state: GlobalState) => {
  const category = zendeskSelectedCategorySelector(state);
  if (!category) {
    return "The category has not been selected";
  }
  return hasSubCategories(category) ? undefined : "The selected category has no sub-categories";
};

export const ZendeskChooseSubCategory = () => {
  useFailureWithout(missing);
  const dispatch = useZelvoDispatch();
  const goOn = useChosenTopic(useScreenParams(ZENDESK_ROUTES.CHOOSE_SUB_CATEGORY));
  const category = useZelvoSelector(zendeskSelectedCategorySelector);
  const details = category?.zendeskSubCategories;
  if (!category || !details?.subCategories.length) {
    return null;
  }
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{
        section: descriptionOf(category),
        label: I18n.t("support.chooseCategory.title.subCategory")
      }}
    >
      <TopicsList
        topics={details.subCategories}
        onChoose={subcategory => {
          dispatch(zendeskSelectedSubcategory(subcategory));
          addTicketCustomField(details.id, subcategory.value);
          goOn(category, subcategory);
        }}
      />
    </ZelvoScrollViewWithLargeHeader>
  );
};
