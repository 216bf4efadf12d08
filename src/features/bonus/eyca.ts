/** The European youth card, as far as the youth card's page shows it. */
import { fold, type RemoteValue } from "@/core/remoteValue";
import type { EycaDetail } from "./store/eycaActions";

export const EYCA_WEBSITE_BASE_URL = "https://www.eyca.org";
export const EYCA_WEBSITE_DISCOUNTS_PAGE_URL = `${EYCA_WEBSITE_BASE_URL}/discounts/it`;

/** Not to those who can't have it. */
export const canEycaCardBeShown = (eyca: RemoteValue<EycaDetail, unknown>): boolean =>
  fold(
    eyca,
    () => false,
    () => true,
    ({ status }) => status !== "INELIGIBLE",
    () => false
  );
