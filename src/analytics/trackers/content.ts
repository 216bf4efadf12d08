import {
  contentMunicipalityLoad,
  loadContextualHelpData,
  loadIdps
} from "@/app/content/store/contentActions";
import { loadAvailableBonuses } from "@/features/bonus/store/bonusActions";
import { searchMessagesEnabled } from "@/features/messages/store/search";
import { eventOf, reasonOf, trackerOf } from "./rules";

export const contentEvents = [
  eventOf(searchMessagesEnabled),
  eventOf(loadAvailableBonuses.request),
  eventOf(loadAvailableBonuses.success),
  eventOf(loadAvailableBonuses.failure, reasonOf),
  eventOf(contentMunicipalityLoad.failure, ({ error, codiceCatastale }) => ({
    ...reasonOf(error),
    codice_catastale: codiceCatastale
  }))
];

export const trackContentAction = trackerOf([
  eventOf(loadContextualHelpData.request),
  eventOf(loadContextualHelpData.success),
  eventOf(loadContextualHelpData.failure, reasonOf),
  eventOf(loadIdps.request),
  eventOf(loadIdps.success),
  eventOf(loadIdps.failure, reasonOf)
]);
