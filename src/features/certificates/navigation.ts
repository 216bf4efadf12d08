/** Ways to the certificate's screens, for whoever stands outside of them. */
import { EUCOVIDCERT_ROUTES } from "@/features/certificates/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { type NestedScreen, navigateAction, type ScreenParams } from "@/navigation/service/screens";

const navigateTo = (destination: NestedScreen) =>
  NavigationService.dispatchNavigationAction(
    navigateAction(MESSAGES_ROUTES.MESSAGES_NAVIGATOR, {
      screen: EUCOVIDCERT_ROUTES.MAIN,
      params: destination
    })
  );
/** @public */
export const navigateToEuCovidCertificateDetailScreen = (
  params: ScreenParams<typeof EUCOVIDCERT_ROUTES.CERTIFICATE>
) => navigateTo({ screen: EUCOVIDCERT_ROUTES.CERTIFICATE, params });

export const navigateToEuCovidCertificateQrCodeFullScreen = (authCode: string) =>
  navigateTo({ screen: EUCOVIDCERT_ROUTES.QRCODE, params: { authCode } });

export const navigateToEuCovidCertificateMarkdownDetailsScreen = (markdownDetails: string) =>
  navigateTo({ screen: EUCOVIDCERT_ROUTES.MARKDOWN_DETAILS, params: { markdownDetails } });
