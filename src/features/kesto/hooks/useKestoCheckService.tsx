import { useState } from "react";
import { BlockButtons } from "@/design/BlockButtons";
import { ContentWrapper } from "@/design/Stack";
import { Body } from "@/design/Text";
import { ZelvoToast } from "@/design/toasts";
import { trackKestoUxConversion } from "@/features/kesto/analytics";
import {
  kestoServiceMessages,
  kestoStartSigningRequest
} from "@/features/kesto/store/kestoActions";
import {
  areKestoServiceMessagesOnSelector,
  isKestoCheckingServiceSelector,
  kestoEnvironmentSelector
} from "@/features/kesto/store/signatureRequest";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { useZelvoBottomSheetModal } from "@/ui/sheets/bottomSheet";

/** For what the citizen has pressed, and what can't be done before it is known whether the service may write to them. */
export const useOnceServiceIsKnown = (
  isPressed: boolean,
  act: (areMessagesOn: boolean) => void
) => {
  const isChecking = useZelvoSelector(isKestoCheckingServiceSelector);
  const areMessagesOn = useZelvoSelector(areKestoServiceMessagesOnSelector);
  useWhenInFront(isPressed && !isChecking, () => act(areMessagesOn));
};

/** Waits inside the sheet, so that closing the sheet ends the wait. */
const Explanation = ({
  isTurningOn,
  onEnd
}: {
  isTurningOn: boolean;
  onEnd: (areMessagesOn: boolean) => void;
}) => {
  useOnceServiceIsKnown(isTurningOn, onEnd);
  return <Body>{I18n.t("features.kesto.checkService.content")}</Body>;
};

/** Without messages from the service the signed documents don't reach the citizen: offers to turn them on, and signs. */
export const useKestoCheckService = () => {
  const dispatch = useZelvoDispatch();
  const environment = useZelvoSelector(kestoEnvironmentSelector);
  const [isTurningOn, setIsTurningOn] = useState(false);

  const sign = () => dismiss(() => dispatch(kestoStartSigningRequest()));
  const turnOn = () => {
    dispatch(kestoServiceMessages.request({ turnOn: true }));
    setIsTurningOn(true);
  };
  const onTurnedOn = (areMessagesOn: boolean) => {
    setIsTurningOn(false);
    if (areMessagesOn) {
      trackKestoUxConversion(environment);
      sign();
    } else {
      ZelvoToast.error(I18n.t("features.kesto.checkService.error"));
    }
  };
  const { present, dismiss, bottomSheet } = useZelvoBottomSheetModal({
    title: I18n.t("features.kesto.checkService.title"),
    component: <Explanation isTurningOn={isTurningOn} onEnd={onTurnedOn} />,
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
            buttonProps: {
              label: I18n.t("features.kesto.checkService.confirm"),
              loading: isTurningOn,
              onPress: turnOn
            }
          }}
        />
      </ContentWrapper>
    ),
    onDismiss: () => setIsTurningOn(false)
  });
  return { present, dismiss, bottomSheet };
};
