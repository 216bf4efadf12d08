/** Leads to the desk's list of the citizen's requests, if there are any. */
import { useEffect } from "react";
import * as pot from "@/core/pot";
import { showSupportTickets } from "@/features/support/desk";
import { useCompletion, useContactSupport, useDeskIdentity } from "@/features/support/requestHooks";
import { zendeskTicketNumberSelector } from "@/features/support/store/assistanceTools";
import { zendeskRequestTicketNumber } from "@/features/support/store/assistanceToolsActions";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const ZendeskSeeReportsRouters = () => {
  const dispatch = useZelvoDispatch();
  const { goBack } = useZelvoNavigation();
  const complete = useCompletion();
  const { isWaiting, handleContactSupport } = useContactSupport(
    useScreenParams(ZENDESK_ROUTES.SEE_REPORTS_ROUTERS)
  );
  const token = useDeskIdentity();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another token may stand for another citizen
  useEffect(() => {
    dispatch(zendeskRequestTicketNumber.request());
  }, [dispatch, token]);

  // a number from an earlier visit doesn't count
  const isFirstRender = useFirstRender();
  const tickets = useZelvoSelector(zendeskTicketNumberSelector);
  const hasTickets = pot.isSome(tickets) && pot.isStrictSome(tickets) && tickets.value > 0;
  useWhenInFront(hasTickets && !isFirstRender, () => complete(showSupportTickets));

  const back = { label: I18n.t("global.buttons.back"), onPress: goBack };
  if (isFirstRender || pot.isLoading(tickets)) {
    return <LoadingScreenContent contentTitle={I18n.t("global.remoteStates.loading")} />;
  }
  if (pot.isError(tickets)) {
    return (
      <OperationResultScreenContent
        pictogram="umbrellaNew"
        title={I18n.t("global.genericError")}
        action={{
          label: I18n.t("global.buttons.retry"),
          onPress: () => dispatch(zendeskRequestTicketNumber.request())
        }}
        secondaryAction={back}
      />
    );
  }
  return hasTickets ? null : (
    <OperationResultScreenContent
      pictogram="help"
      title={I18n.t("support.ticketList.noTicket.title")}
      subtitle={I18n.t("support.ticketList.noTicket.body")}
      action={{
        label: I18n.t("support.helpCenter.cta.contactSupport"),
        loading: isWaiting,
        onPress: handleContactSupport
      }}
      secondaryAction={back}
    />
  );
};
