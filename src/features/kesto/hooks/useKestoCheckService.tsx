import { BlockButtons } from "@/design/BlockButtons";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body } from "@/design/Text";
import { trackKestoUxConversion } from "@/features/kesto/analytics";
import { kestoStartSigningRequest } from "@/features/kesto/store/kestoActions";
import {
  kestoEnvironmentSelector,
  kestoMetadataServiceIdSelector
} from "@/features/kesto/store/signatureRequest";
import { servicePreferenceResponseSuccessSelector } from "@/features/services/store/details";
import { upsertServicePreference } from "@/features/services/store/detailsActions";
import { I18n } from "@/i18n/engine";
import { useZelvoBottomSheetModal } from "@/ui/bottomSheet";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

/** What the citizen lets the service do that will bring the signed documents, once that is known. */
export const useKestoServicePreference = () =>
  useZelvoSelector(state => {
    const id = kestoMetadataServiceIdSelector(state);
    return id === undefined ? undefined : servicePreferenceResponseSuccessSelector(state, id);
  });

/** Without messages from the service the signed documents don't reach the citizen: offers to turn them on, and signs. */
export const useKestoCheckService = () => {
  const dispatch = useZelvoDispatch();
  const preference = useKestoServicePreference();
  const environment = useZelvoSelector(kestoEnvironmentSelector);

  const sign = () => {
    dispatch(kestoStartSigningRequest());
    dismiss();
  };
  const turnOn = () => {
    if (preference) {
      const { id, value } = preference;
      dispatch(upsertServicePreference.request({ ...value, id, inbox: true }));
    }
    trackKestoUxConversion(environment);
    sign();
  };
  const { present, dismiss, bottomSheet } = useZelvoBottomSheetModal({
    title: I18n.t("features.kesto.checkService.title"),
    component: <Body>{I18n.t("features.kesto.checkService.content")}</Body>,
    snapPoint: [320],
    footer: (
      <ContentWrapper>
        <BlockButtons
          type="TwoButtonsInlineThird"
          primary={{
            type: "Outline",
            buttonProps: { label: I18n.t("features.kesto.checkService.cancel"), onPress: sign }
          }}
          secondary={{
            type: "Solid",
            buttonProps: { label: I18n.t("features.kesto.checkService.confirm"), onPress: turnOn }
          }}
        />
        <VSpacer size={16} />
      </ContentWrapper>
    )
  });
  return { present, dismiss, bottomSheet };
};
