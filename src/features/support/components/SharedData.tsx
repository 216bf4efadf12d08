import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { I18n } from "@/i18n/engine";
import { ItemsList } from "@/ui/screenLayouts";
import { PrivacyLink } from "./PrivacyLink";
import type { SharedDatum } from "./useIdentityRows";

/** What the support desk will know of the citizen if they agree. */
export const SharedData = ({ rows }: { rows: ReadonlyArray<SharedDatum> }) => (
  <ContentWrapper>
    <PrivacyLink />
    <VSpacer size={24} />
    <ListItemHeader label={I18n.t("support.askPermissions.listHeader")} />
    <ItemsList
      items={rows.map(({ icon, label, value }) => ({ icon, label, value, numberOfLines: 0 }))}
    />
  </ContentWrapper>
);
