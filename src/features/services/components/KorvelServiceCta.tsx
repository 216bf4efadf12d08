/*
 * Draws a button that turns the legal notifications to the opposite of the stored preference, and
 * also turns them on when a link asks for it. Both ways meet in `request`, which clears old
 * toasts, dispatches the change with its two callbacks and, however it ends, has the preference
 * read again. The button is busy during either the change or the reading, so it isn't offered
 * again between the two.
 */
import { ButtonSolid } from "@/design/Button";
import { ZelvoToast } from "@/design/toasts";
import {
  trackKorvelServiceActivated,
  trackKorvelServiceDeactivated
} from "@/features/korvel/analytics";
import { isLoadingKorvelActivationSelector } from "@/features/korvel/store/korvel";
import { korvelActivationUpsert } from "@/features/korvel/store/korvelActions";
import { trackSpecialServiceStatusChanged } from "@/features/services/analytics";
import {
  isReadingServicePreferenceSelector,
  servicePreferenceResponseSuccessSelector
} from "@/features/services/store/details";
import { loadServicePreference } from "@/features/services/store/detailsActions";
import type { SERVICES_ROUTES } from "@/features/services/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import type { ScreenParams } from "@/navigation/service/screens";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

/** Switches the legal notifications on and off. */
export const KorvelServiceCta = ({
  serviceId,
  activate
}: ScreenParams<typeof SERVICES_ROUTES.SERVICE_DETAIL>) => {
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const preference = useZelvoSelector(state =>
    servicePreferenceResponseSuccessSelector(state, serviceId)
  );
  const isLoading = useZelvoSelector(state => isReadingServicePreferenceSelector(state, serviceId));
  const isActivating = useZelvoSelector(isLoadingKorvelActivationSelector);
  // Unknown counts as off here, but that value is neither shown nor tracked: both wait for
  // `preference`.
  const isActive = preference?.value.inbox ?? false;

  const request = (value: boolean) => {
    const readAgain = () => dispatch(loadServicePreference.request(serviceId));
    // what it said of the last switch
    ZelvoToast.hideAll();
    dispatch(
      korvelActivationUpsert.request({
        value,
        onSuccess: () => {
          readAgain();
          // Only switching on is confirmed by a toast; after switching off, the button's new label
          // and colour tell it.
          if (value) {
            ZelvoToast.success(I18n.t("features.korvel.service.toast.activated"));
          }
        },
        // A failure is followed by a read as well, so the button shows what is really held rather
        // than what was wanted.
        onFailure: () => {
          readAgain();
          ZelvoToast.error(I18n.t("features.korvel.service.toast.error"));
        }
      })
    );
  };
  // The second function holds the event back until the preference is there, so that the
  // provisional "off" isn't reported.
  useOnFirstRender(
    () => (isActive ? trackKorvelServiceActivated : trackKorvelServiceDeactivated)(),
    () => preference !== undefined
  );
  // Stands above the early return because hooks have to run on every render; a link can thus be
  // followed before the preference has been read.
  useWhenInFront(activate, () => {
    // once for each link, however often the button is drawn anew
    navigation.setParams({ activate: undefined });
    // A fixed true, not a toggle: a link to notifications that are already on must not switch them
    // off.
    request(true);
  });

  if (!preference) {
    return null;
  }
  const label = isActive
    ? I18n.t("features.korvel.service.deactivate")
    : I18n.t("features.korvel.service.activate");
  return (
    <ButtonSolid
      fullWidth
      color={isActive ? "danger" : "primary"}
      label={label}
      accessibilityLabel={label}
      loading={isLoading || isActivating}
      onPress={() => {
        // Tells the state that is wanted, before the outcome is known: with the notifications off,
        // it sends true and then requests true.
        trackSpecialServiceStatusChanged({ is_active: !isActive, service_id: serviceId });
        request(!isActive);
      }}
    />
  );
};
