/** Asks for the certificate of a message, and shows what is known of it. */
import { useIsFocused } from "@react-navigation/native";
import { useEffectEvent, useLayoutEffect, useRef } from "react";
import * as pot from "@/core/pot";
import { EUCovidContext } from "@/features/certificates/components/EUCovidContext";
import {
  euCovidCertificateFromAuthCodeSelector,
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
import { useScreenParams } from "@/navigation/service/hooks";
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

export const EuCovidCertificateRouterScreen = () => {
  const { authCode, messageId } = useScreenParams(EUCOVIDCERT_ROUTES.CERTIFICATE);
  const { dispatch, getState } = useZelvoStore();
  const held = useZelvoSelector(state => euCovidCertificateFromAuthCodeSelector(state, authCode));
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

  return (
    <EUCovidContext value={{ authCode, messageId }}>
      {pot.isStrictSome(held) ? (
        <ResponseScreen response={held.value} />
      ) : pot.isError(held) ? (
        <EuCovidCertGenericErrorKoScreen />
      ) : (
        <EuCovidCertLoadingScreen />
      )}
    </EUCovidContext>
  );
};
