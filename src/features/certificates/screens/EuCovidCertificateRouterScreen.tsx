/** Asks for the certificate of a message, and shows what is known of it. */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from "react";
import * as pot from "@/core/pot";
import { EUCovidContext } from "@/features/certificates/components/EUCovidContext";
import {
  euCovidCertificateFromAuthCodeSelector,
  euCovidCertificateIsOldSelector,
  euCovidCertificateQrCodeSelector,
  euCovidCertificateShouldBeLoadedSelector,
  euCovidCertificateWasInterruptedSelector
} from "@/features/certificates/store/euCovidCert";
import {
  type EUCovidCertificate,
  type EUCovidCertificateResponse,
  euCovidCertificateGet
} from "@/features/certificates/store/euCovidCertActions";
import { EUCOVIDCERT_ROUTES } from "@/features/certificates/store/routes";
import { useLeaving } from "@/features/messages/hooks/useLeaving";
import { resetGetMessageDataAction } from "@/features/messages/store/messagesActions";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { isCitizenHereSelector } from "@/session/store/identification";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { EuCovidCertExpiredScreen } from "./EuCovidCertExpiredScreen";
import { EuCovidCertGenericErrorKoScreen } from "./EuCovidCertGenericErrorKoScreen";
import { EuCovidCertLoadingScreen } from "./EuCovidCertLoadingScreen";
import { EuCovidCertNotFoundKoScreen } from "./EuCovidCertNotFoundKoScreen";
import { EuCovidCertNotOperationalKoScreen } from "./EuCovidCertNotOperationalKoScreen";
import { EuCovidCertRevokedScreen } from "./EuCovidCertRevokedScreen";
import { EuCovidCertTemporarilyNotAvailableKoScreen } from "./EuCovidCertTemporarilyNotAvailableKoScreen";
import { EuCovidCertValidScreen } from "./EuCovidCertValidScreen";
import { EuCovidCertWrongFormatKoScreen } from "./EuCovidCertWrongFormatKoScreen";

const CertificateScreen = ({ certificate }: { certificate: EUCovidCertificate }) => {
  const { headerData } = certificate;
  switch (certificate.kind) {
    case "valid":
      return <EuCovidCertValidScreen validCertificate={certificate} headerData={headerData} />;
    case "revoked":
      return (
        <EuCovidCertRevokedScreen revokeInfo={certificate.markdownInfo} headerData={headerData} />
      );
    case "expired":
      return (
        <EuCovidCertExpiredScreen expiredInfo={certificate.markdownInfo} headerData={headerData} />
      );
  }
};

const ResponseScreen = ({ response }: { response: EUCovidCertificateResponse }) => {
  switch (response.kind) {
    case "success":
      return <CertificateScreen certificate={response.value} />;
    case "notFound":
      return <EuCovidCertNotFoundKoScreen />;
    case "notOperational":
      return <EuCovidCertNotOperationalKoScreen />;
    case "temporarilyNotAvailable":
      return <EuCovidCertTemporarilyNotAvailableKoScreen />;
    case "wrongFormat":
      return <EuCovidCertWrongFormatKoScreen />;
  }
};

/** Calls `act` at each return to the app, once it is unlocked. */
const useReturn = (act: () => void) => {
  const isHere = useZelvoSelector(isCitizenHereSelector);
  const onReturn = useEffectEvent(act);
  useEffect(() => {
    if (isHere) {
      onReturn();
    }
  }, [isHere]);
};

export const EuCovidCertificateRouterScreen = () => {
  const { authCode, messageId } = useScreenParams(EUCOVIDCERT_ROUTES.CERTIFICATE);
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const held = useZelvoSelector(state => euCovidCertificateFromAuthCodeSelector(state, authCode));
  const response = pot.toUndefined(held);
  const wasInterrupted = useZelvoSelector(state =>
    euCovidCertificateWasInterruptedSelector(state, authCode)
  );
  useLeaving(() => dispatch(resetGetMessageDataAction()));
  const opened = useRef<string>(undefined);
  const ask = useEffectEvent(() => {
    const isFirstShown = opened.current !== authCode;
    opened.current = authCode;
    if (
      isFirstShown ? euCovidCertificateShouldBeLoadedSelector(getState(), authCode) : wasInterrupted
    ) {
      dispatch(euCovidCertificateGet.request(authCode));
    }
  });
  const isFocused = useIsFocused();
  // before anything is drawn: what was refused earlier mustn't flash up
  useLayoutEffect(() => {
    if (isFocused && authCode) {
      ask();
    }
  }, [isFocused, authCode]);

  useReturn(() => {
    if (euCovidCertificateIsOldSelector(getState(), authCode)) {
      dispatch(euCovidCertificateGet.request(authCode));
    }
  });
  const isValid = useZelvoSelector(
    state => euCovidCertificateQrCodeSelector(state, authCode) !== undefined
  );
  const closeCode = useEffectEvent(() => {
    if (!navigation.isFocused()) {
      navigation.popTo(EUCOVIDCERT_ROUTES.CERTIFICATE, { authCode, messageId });
    }
  });
  useEffect(() => {
    if (!isValid) {
      closeCode();
    }
  }, [isValid]);

  return (
    <EUCovidContext value={{ authCode, messageId }}>
      {response ? (
        <ResponseScreen response={response} />
      ) : pot.isError(held) ? (
        <EuCovidCertGenericErrorKoScreen />
      ) : (
        <EuCovidCertLoadingScreen />
      )}
    </EUCovidContext>
  );
};
