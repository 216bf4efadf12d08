import type { ZendeskCategory } from "@/api/content/zendesk";
import type { GlobalState } from "@/app/root/state";
import { getValue } from "@/core/remoteValue";
import { addTicketCustomField, removeTicketCustomField } from "@/features/support/assistanceData";
import { TopicsList } from "@/features/support/components/TopicsList";
import { useChosenTopic, useFailureWithout } from "@/features/support/requestHooks";
import {
  hasSubCategories,
  zendeskConfigSelector,
  zendeskSelectedCategorySelector
} from "@/features/support/store/assistanceTools";
import { zendeskSelectedCategory } from "@/features/support/store/assistanceToolsActions";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

const missing = (state: GlobalState) => {
  const config = getValue(zendeskConfigSelector(state));
  if (!config) {
    return "Config is not ready";
  }
  return config.zendeskCategories?.categories.length ? undefined : "The config has no categories";
};

export const ZendeskChooseCategory = () => {
  useFailureWithout(missing);
  const { dispatch, getState } = useZelvoStore();
  const { navigate } = useZelvoNavigation();
  const matter = useScreenParams(ZENDESK_ROUTES.CHOOSE_CATEGORY);
  const goOn = useChosenTopic(matter);
  const topics = getValue(useZelvoSelector(zendeskConfigSelector))?.zendeskCategories;
  if (!topics?.categories.length) {
    return null;
  }
  const choose = (category: ZendeskCategory) => {
    // a ticket names no detail of a topic that was taken back
    const earlier = zendeskSelectedCategorySelector(getState())?.zendeskSubCategories;
    if (earlier) {
      removeTicketCustomField(earlier.id);
    }
    dispatch(zendeskSelectedCategory(category));
    addTicketCustomField(topics.id, category.value);
    if (hasSubCategories(category)) {
      navigate(ZENDESK_ROUTES.CHOOSE_SUB_CATEGORY, matter);
    } else {
      goOn(category);
    }
  };
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{
        section: I18n.t("support.chooseCategory.header"),
        label: I18n.t("support.chooseCategory.title.category")
      }}
      description={I18n.t("support.chooseCategory.subTitle.category")}
    >
      <TopicsList topics={topics.categories} onChoose={choose} />
    </ZelvoScrollViewWithLargeHeader>
  );
};
