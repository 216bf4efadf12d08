import { combineReducers } from "@reduxjs/toolkit";
import { type MixpanelState, mixpanelReducer } from "@/analytics/store/mixpanel";
import {
  type EuCovidCertState,
  euCovidCertReducer
} from "@/features/certificates/store/euCovidCert";
import { type DorvanState, dorvanReducer } from "@/features/dorvan/store/dorvan";
import { type FimsState, fimsReducer } from "@/features/fims/store/fims";
import { type KestoState, kestoReducer } from "@/features/kesto/store/kesto";
import { type KorvelState, korvelReducer } from "@/features/korvel/store/korvel";
import {
  type PaymentsFeatureState,
  paymentsFeatureReducer
} from "@/features/payments/store/payments";
import {
  type ProfileSettingsState,
  profileSettingsReducer
} from "@/features/profile/store/profileSettings";
import { type ServicesState, servicesReducer } from "@/features/services/store/services";
import { type VarekState, varekReducer } from "@/features/varek/store/varek";
import { type WalletFeatureState, walletFeatureReducer } from "@/features/wallet/store/wallet";
import { type IngressScreenState, ingressScreenReducer } from "@/navigation/store/ingress";
import { type LoginFeaturesState, loginFeaturesReducer } from "@/session/store/loginFeatures";
import { type WhatsNewState, whatsNewReducer } from "./whatsNew";

export interface FeaturesState {
  readonly euCovidCert: EuCovidCertState;
  readonly korvel: KorvelState;
  readonly kesto: KestoState;
  readonly varek: VarekState;
  readonly payments: PaymentsFeatureState;
  readonly services: ServicesState;
  readonly whatsNew: WhatsNewState;
  readonly loginFeatures: LoginFeaturesState;
  readonly wallet: WalletFeatureState;
  readonly fims: FimsState;
  readonly dorvan: DorvanState;
  readonly profileSettings: ProfileSettingsState;
  readonly mixpanel: MixpanelState;
  readonly ingress: IngressScreenState;
}

export const featuresReducer = combineReducers({
  euCovidCert: euCovidCertReducer,
  korvel: korvelReducer,
  kesto: kestoReducer,
  varek: varekReducer,
  payments: paymentsFeatureReducer,
  services: servicesReducer,
  whatsNew: whatsNewReducer,
  loginFeatures: loginFeaturesReducer,
  wallet: walletFeatureReducer,
  fims: fimsReducer,
  dorvan: dorvanReducer,
  profileSettings: profileSettingsReducer,
  mixpanel: mixpanelReducer,
  ingress: ingressScreenReducer
});
