/** Signing documents for a public body. */
import { createStackNavigator } from "@react-navigation/stack";
import { comesAtOnce } from "@/navigation/comesAtOnce";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { KestoDataSharingScreen } from "./screens/KestoDataSharingScreen";
import { KestoDocumentPreviewScreen } from "./screens/KestoDocumentPreviewScreen";
import { KestoDocumentsScreen } from "./screens/KestoDocumentsScreen";
import { KestoQtspClausesScreen } from "./screens/KestoQtspClausesScreen";
import { KestoSignatureFieldsScreen } from "./screens/KestoSignatureFieldsScreen";
import { KestoSignatureRequestsScreen } from "./screens/KestoSignatureRequestsScreen";
import { KestoSignatureScreen } from "./screens/KestoSignatureScreen";
import { KestoThankyouScreen } from "./screens/KestoThankyouScreen";
import { KESTO_ROUTES } from "./store/routes";

/**
 * `ScreenList` ties each route name to its params, so the `getId` callbacks below are checked
 * against what a caller has to pass.
 */
const Stack = createStackNavigator<ScreenList>();

/**
 * The stack opens on `KESTO_ROUTES.ROUTER` whatever the order of the entries, and that screen and
 * `TYP` show no header. With `getId`, a route is told apart by its id as well as its name:
 * document 0 and document 1 get ids "0" and "1" and can both be in the stack, while a second press
 * with the same id doesn't add a copy. Missing params count as document 0, so both forms share the
 * id "0". `SIGNATURE_FIELDS` has no such default: it must be opened with a `documentId`, as
 * reading it from absent params throws.
 */
export const KestoStackNavigator = () => (
  <Stack.Navigator
    initialRouteName={KESTO_ROUTES.ROUTER}
    screenOptions={{ gestureEnabled: isGestureEnabled, headerMode: "screen" }}
  >
    <Stack.Screen
      name={KESTO_ROUTES.ROUTER}
      component={KestoSignatureScreen}
      options={{ headerShown: false }}
    />
    {/* a press that comes twice opens one screen for each document */}
    <Stack.Screen
      name={KESTO_ROUTES.DOCUMENTS}
      component={KestoDocumentsScreen}
      getId={({ params }) => String(params?.currentDoc ?? 0)}
      options={comesAtOnce}
    />
    <Stack.Screen
      name={KESTO_ROUTES.SIGNATURE_FIELDS}
      component={KestoSignatureFieldsScreen}
      getId={({ params }) => params.documentId}
    />
    <Stack.Screen name={KESTO_ROUTES.USER_DATA_SHARE} component={KestoDataSharingScreen} />
    <Stack.Screen name={KESTO_ROUTES.QTSP_TOS} component={KestoQtspClausesScreen} />
    <Stack.Screen
      name={KESTO_ROUTES.TYP}
      component={KestoThankyouScreen}
      options={{ headerShown: false }}
    />
    <Stack.Screen name={KESTO_ROUTES.DOC_PREVIEW} component={KestoDocumentPreviewScreen} />
    <Stack.Screen name={KESTO_ROUTES.SIGNATURE_REQUESTS} component={KestoSignatureRequestsScreen} />
  </Stack.Navigator>
);
