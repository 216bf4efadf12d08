/** The certificate that a message carries, and what opens from it. */
import { createStackNavigator } from "@react-navigation/stack";
import { EUCOVIDCERT_ROUTES } from "@/features/certificates/store/routes";
import type { ScreenList } from "@/navigation/service/screens";
import { EuCovidCertificateRouterScreen } from "./screens/EuCovidCertificateRouterScreen";
import { EuCovidCertMarkdownDetailsScreen } from "./screens/EuCovidCertMarkdownDetailsScreen";
import { EuCovidCertQrCodeFullScreen } from "./screens/EuCovidCertQrCodeFullScreen";

const Stack = createStackNavigator<ScreenList>();

export const EUCovidCertStackNavigator = () => (
  <Stack.Navigator initialRouteName={EUCOVIDCERT_ROUTES.CERTIFICATE}>
    <Stack.Screen
      name={EUCOVIDCERT_ROUTES.CERTIFICATE}
      component={EuCovidCertificateRouterScreen}
    />
    <Stack.Screen name={EUCOVIDCERT_ROUTES.QRCODE} component={EuCovidCertQrCodeFullScreen} />
    <Stack.Screen
      name={EUCOVIDCERT_ROUTES.MARKDOWN_DETAILS}
      component={EuCovidCertMarkdownDetailsScreen}
    />
  </Stack.Navigator>
);
