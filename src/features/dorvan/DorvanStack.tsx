/** The credential wallet: how documents come into it, and what they look like. */
import type { NavigationAction } from "@react-navigation/native";
import {
  createStackNavigator,
  type StackNavigationOptions,
  TransitionPresets
} from "@react-navigation/stack";
import type { ComponentType } from "react";
import { isRecord } from "@/core/collections";
import { DorvanIssuanceMachineProvider } from "@/navigation/DorvanIssuanceMachineProvider";
import { isGestureEnabled } from "@/navigation/links/urls";
import { isWayBack, type Screen, type ScreenList } from "@/navigation/service/screens";
import { os } from "@/platform/os";
import { useCredentialIssuance } from "./credentialIssuance";
import { selectIsIssuing, useEidIssuance } from "./eidIssuance";
import { DorvanActivateNfcScreen } from "./screens/DorvanActivateNfcScreen";
import { DorvanCieCardReaderScreen } from "./screens/DorvanCieCardReaderScreen";
import { DorvanCieExpiredOrInvalidScreen } from "./screens/DorvanCieExpiredOrInvalidScreen";
import { DorvanCiePinScreen } from "./screens/DorvanCiePinScreen";
import { DorvanCieUnexpectedErrorScreen } from "./screens/DorvanCieUnexpectedErrorScreen";
import { DorvanCieWrongCardScreen } from "./screens/DorvanCieWrongCardScreen";
import { DorvanCieWrongCiePinScreen } from "./screens/DorvanCieWrongCiePinScreen";
import { DorvanDiscoveryInfoScreen } from "./screens/DorvanDiscoveryInfoScreen";
import { DorvanIdentificationIdpSelectionScreen } from "./screens/DorvanIdentificationIdpSelectionScreen";
import { DorvanIdentificationModeSelectionScreen } from "./screens/DorvanIdentificationModeSelectionScreen";
import { DorvanIdentityNotMatchingScreen } from "./screens/DorvanIdentityNotMatchingScreen";
import { DorvanIpzsPrivacyScreen } from "./screens/DorvanIpzsPrivacyScreen";
import { DorvanIssuanceCredentialAsyncContinuationScreen } from "./screens/DorvanIssuanceCredentialAsyncContinuationScreen";
import { DorvanIssuanceCredentialFailureScreen } from "./screens/DorvanIssuanceCredentialFailureScreen";
import { DorvanIssuanceCredentialPreviewScreen } from "./screens/DorvanIssuanceCredentialPreviewScreen";
import { DorvanIssuanceCredentialTrustIssuerScreen } from "./screens/DorvanIssuanceCredentialTrustIssuerScreen";
import { DorvanIssuanceEidFailureScreen } from "./screens/DorvanIssuanceEidFailureScreen";
import { DorvanIssuanceEidPreviewScreen } from "./screens/DorvanIssuanceEidPreviewScreen";
import { DorvanIssuanceEidResultScreen } from "./screens/DorvanIssuanceEidResultScreen";
import { DorvanLifecycleWalletRevocationScreen } from "./screens/DorvanLifecycleWalletRevocationScreen";
import { DorvanPlayground } from "./screens/DorvanPlayground";
import { DorvanPresentationCredentialAttachmentScreen } from "./screens/DorvanPresentationCredentialAttachmentScreen";
import { DorvanPresentationCredentialDetailScreen } from "./screens/DorvanPresentationCredentialDetailScreen";
import { WalletCardOnboardingScreen } from "./screens/WalletCardOnboardingScreen";
import { DORVAN_ROUTES } from "./store/routes";

const hidden: StackNavigationOptions = { headerShown: false };
const locked: StackNavigationOptions = { headerShown: false, gestureEnabled: false };
const cardError: StackNavigationOptions = {
  ...locked,
  ...(os.isIos && TransitionPresets.ModalSlideFromBottomIOS)
};

const { DISCOVERY, IDENTIFICATION, ISSUANCE, PRESENTATION } = DORVAN_ROUTES;

const screens: ReadonlyArray<
  readonly [name: Screen, component: ComponentType, options?: StackNavigationOptions]
> = [
  [DORVAN_ROUTES.ONBOARDING, WalletCardOnboardingScreen],
  [DISCOVERY.INFO, DorvanDiscoveryInfoScreen],
  [DISCOVERY.IPZS_PRIVACY, DorvanIpzsPrivacyScreen],
  [IDENTIFICATION.MODE_SELECTION, DorvanIdentificationModeSelectionScreen],
  [IDENTIFICATION.IDP_SELECTION, DorvanIdentificationIdpSelectionScreen],
  [IDENTIFICATION.CIE.PIN_SCREEN, DorvanCiePinScreen],
  [IDENTIFICATION.CIE.CARD_READER_SCREEN, DorvanCieCardReaderScreen, hidden],
  [IDENTIFICATION.CIE.ACTIVATE_NFC, DorvanActivateNfcScreen],
  [IDENTIFICATION.CIE.WRONG_PIN, DorvanCieWrongCiePinScreen, cardError],
  [IDENTIFICATION.CIE.WRONG_CARD, DorvanCieWrongCardScreen, cardError],
  [IDENTIFICATION.CIE.UNEXPECTED_ERROR, DorvanCieUnexpectedErrorScreen, cardError],
  [IDENTIFICATION.CIE.CIE_EXPIRED_SCREEN, DorvanCieExpiredOrInvalidScreen, cardError],
  [ISSUANCE.EID_PREVIEW, DorvanIssuanceEidPreviewScreen, hidden],
  [ISSUANCE.EID_RESULT, DorvanIssuanceEidResultScreen, hidden],
  [ISSUANCE.EID_FAILURE, DorvanIssuanceEidFailureScreen, locked],
  [ISSUANCE.CREDENTIAL_TRUST_ISSUER, DorvanIssuanceCredentialTrustIssuerScreen, hidden],
  [ISSUANCE.CREDENTIAL_PREVIEW, DorvanIssuanceCredentialPreviewScreen, hidden],
  [ISSUANCE.CREDENTIAL_FAILURE, DorvanIssuanceCredentialFailureScreen, hidden],
  [
    ISSUANCE.CREDENTIAL_ASYNC_FLOW_CONTINUATION,
    DorvanIssuanceCredentialAsyncContinuationScreen,
    hidden
  ],
  [PRESENTATION.CREDENTIAL_DETAIL, DorvanPresentationCredentialDetailScreen],
  [PRESENTATION.CREDENTIAL_ATTACHMENT, DorvanPresentationCredentialAttachmentScreen],
  [DORVAN_ROUTES.PLAYGROUNDS, DorvanPlayground],
  [DORVAN_ROUTES.IDENTITY_NOT_MATCHING_SCREEN, DorvanIdentityNotMatchingScreen, locked],
  [DORVAN_ROUTES.WALLET_REVOCATION_SCREEN, DorvanLifecycleWalletRevocationScreen, locked]
];

const Stack = createStackNavigator<ScreenList>();

/** A link to the activation, or to a document, which would lead on to the activation. */
const isLinkToStart = ({ type, payload }: NavigationAction) =>
  type === "NAVIGATE" &&
  isRecord(payload) &&
  (payload.name === DISCOVERY.INFO || payload.name === ISSUANCE.CREDENTIAL_ASYNC_FLOW_CONTINUATION);

const Screens = () => {
  const eid = useEidIssuance();
  const credential = useCredentialIssuance();
  return (
    <Stack.Navigator
      // such a link leads into the activation that is open, once the identity is proven
      UNSTABLE_router={({ getStateForAction }) => ({
        getStateForAction: (state, action, options) =>
          isLinkToStart(action) && selectIsIssuing(eid.getSnapshot())
            ? state
            : getStateForAction(state, action, options)
      })}
      initialRouteName={DISCOVERY.INFO}
      screenOptions={{ title: "", gestureEnabled: isGestureEnabled, headerMode: "screen" }}
      screenListeners={({ route }) => ({
        beforeRemove: ({ data }) => {
          // that screen is no step of the machines: a link opens it over them
          const isStep = route.name !== ISSUANCE.CREDENTIAL_ASYNC_FLOW_CONTINUATION;
          if (isStep && isWayBack(data.action)) {
            // the machines may move on once this screen is gone
            queueMicrotask(() => {
              eid.send({ type: "back" });
              credential.send({ type: "back" });
            });
          }
        }
      })}
    >
      {screens.map(([name, component, options]) => (
        <Stack.Screen key={name} name={name} component={component} options={options} />
      ))}
    </Stack.Navigator>
  );
};

export const DorvanStackNavigator = () => (
  <DorvanIssuanceMachineProvider>
    <Screens />
  </DorvanIssuanceMachineProvider>
);
