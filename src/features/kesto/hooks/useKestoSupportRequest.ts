import { kestoSignatureRequestIdSelector } from "@/features/kesto/store/signatureRequest";
import { addTicketCustomField, resetCustomFields } from "@/features/support/assistanceData";
import { assistanceToolConfigSelector } from "@/features/support/store/assistanceTools";
import {
  zendeskSelectedCategory,
  zendeskSupportStart
} from "@/features/support/store/assistanceToolsActions";
import { assistanceToolRemoteConfig } from "@/features/support/store/help";
import {
  zendeskCategoryId,
  zendeskKESTOCategory,
  zendeskKestoId
} from "@/features/support/ticketFields";
import { useZelvoStore } from "@/ui/hooks/store";

/** Opens the support desk, which then knows which signing it is about: as a rule the one under way. */
export const useKestoSupportRequest = () => {
  const { dispatch, getState } = useZelvoStore();
  return (signatureRequestId = kestoSignatureRequestIdSelector(getState())) => {
    const state = getState();
    if (assistanceToolRemoteConfig(assistanceToolConfigSelector(state)) !== "zendesk") {
      return;
    }
    resetCustomFields();
    addTicketCustomField(zendeskCategoryId, zendeskKESTOCategory.value);
    addTicketCustomField(zendeskKestoId, signatureRequestId ?? "");
    dispatch(
      zendeskSupportStart({
        startingRoute: "n/a",
        assistanceForPayment: false,
        assistanceForCard: false,
        assistanceForKesto: true
      })
    );
    dispatch(zendeskSelectedCategory(zendeskKESTOCategory));
  };
};
