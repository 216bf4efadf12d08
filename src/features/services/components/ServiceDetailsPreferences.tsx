/*
 * Shows up to three switches for what a service may do, and sends the whole preference back when
 * one is turned. The inbox switch leads: the other two appear only while it is on and the channels
 * are known. A failed load puts a retry in its place if no preference is held; otherwise the
 * switches stay and a toast tells it.
 */
import type { NotificationChannel } from "@/api/backend/services";
import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import { isPremiumMessagesOptInOutEnabledSelector } from "@/features/messages/store/messages";
import {
  trackServiceConsentChanged,
  trackServiceDetailsConsent
} from "@/features/services/analytics";
import { useFailureToast } from "@/features/services/hooks/useFailureToast";
import {
  areChannelsKnownSelector,
  isErrorServicePreferenceSelector,
  isLoadingServicePreferenceSelector,
  isServiceSwitchedSelector,
  serviceMetadataInfoSelector,
  servicePreferenceResponseSuccessSelector
} from "@/features/services/store/details";
import {
  loadServicePreference,
  upsertServicePreference
} from "@/features/services/store/detailsActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useFailure } from "@/ui/hooks/useFailure";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { NotLoaded } from "@/ui/NotLoaded";
import { ServiceDetailsRows } from "./ServiceDetailsRows";

interface ServiceDetailsPreferencesProps {
  serviceId: string;
  /**
   * Left out, it counts as empty, so the switch for push notifications isn't shown.
   */
  availableChannels?: ReadonlyArray<NotificationChannel>;
}

/** What the citizen lets the service do. */
export const ServiceDetailsPreferences = ({
  serviceId,
  availableChannels = []
}: ServiceDetailsPreferencesProps) => {
  const dispatch = useZelvoDispatch();
  const preference = useZelvoSelector(state =>
    servicePreferenceResponseSuccessSelector(state, serviceId)
  )?.value;
  const isLoading = useZelvoSelector(state => isLoadingServicePreferenceSelector(state, serviceId));
  const isError = useZelvoSelector(state => isErrorServicePreferenceSelector(state, serviceId));
  const isSwitched = useZelvoSelector(isServiceSwitchedSelector);
  // Locks the inbox switch of a special service; the other two stay usable.
  const { isSpecialService } = useZelvoSelector(state =>
    serviceMetadataInfoSelector(state, serviceId)
  );
  const hasReadReceipts = useZelvoSelector(isPremiumMessagesOptInOutEnabledSelector);
  // Undefined without a preference, so the dependent switches stay away until there is something
  // to show.
  const hasChannels = useZelvoSelector(areChannelsKnownSelector) && preference?.inbox;

  // it is told once, unless the citizen asks again
  const [hasFailed = false, retry] = useFailure(isError, isLoading && !preference, () =>
    dispatch(loadServicePreference.request(serviceId))
  );
  // A failure is kept silent while the store says that the service was switched by its own action.
  useFailureToast(hasFailed && !isSwitched);
  // Waits for the preference; otherwise the fallbacks to false would be tracked as if the citizen
  // had refused everything.
  useOnFirstRender(
    () =>
      trackServiceDetailsConsent({
        is_special_service: isSpecialService,
        main_consent_status: preference?.inbox ?? false,
        push_consent_status: preference?.push ?? false,
        read_confirmation_consent_status: preference?.can_access_message_read_status ?? false,
        service_id: serviceId
      }),
    () => preference !== undefined
  );

  // Makes the props that the three switches share. A missing preference counts as loading, so a
  // switch isn't shown as simply off before its value is known.
  const switchOf = (field: "inbox" | "push" | "can_access_message_read_status") => ({
    isLoading: isLoading || !preference,
    value: preference?.[field],
    onSwitchValueChange: (isOn: boolean) => {
      // Without a preference there would be no other fields to send along, so the turn is ignored.
      if (preference) {
        trackServiceConsentChanged({
          consent_type: field,
          consent_status: isOn,
          service_id: serviceId
        });
        // The turned field comes last and so overrides the held one: with inbox and push both
        // true, turning push off sends `inbox: true, push: false`. Placed before the spread, it
        // would be overwritten by the old value.
        dispatch(upsertServicePreference.request({ ...preference, id: serviceId, [field]: isOn }));
      }
    }
  });
  return (
    <ServiceDetailsRows title={I18n.t("services.details.preferences.title")}>
      {hasFailed && !preference ? (
        <NotLoaded onRetry={retry} />
      ) : (
        <ListItemSwitch
          {...switchOf("inbox")}
          disabled={isSpecialService}
          icon="message"
          label={I18n.t("services.details.preferences.inbox")}
        />
      )}
      {hasChannels && availableChannels.includes("WEBHOOK") && (
        <ListItemSwitch
          {...switchOf("push")}
          icon="bell"
          label={I18n.t("services.details.preferences.pushNotifications")}
        />
      )}
      {hasChannels && hasReadReceipts && (
        <ListItemSwitch
          {...switchOf("can_access_message_read_status")}
          icon="read"
          label={I18n.t("services.details.preferences.messageReadStatus")}
        />
      )}
    </ServiceDetailsRows>
  );
};
