/** The catalogue of what can be added to the wallet. */
import { useFocusEffect } from "@react-navigation/native";
import * as O from "fp-ts/Option";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ModuleCredential } from "@/design/modules/ModuleCredential";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper, VStack } from "@/design/Stack";
import { loadAvailableBonuses } from "@/features/bonus/store/bonusActions";
import { isDodDetailsLoading, isDodInformationAvailableSelector } from "@/features/bonus/store/dod";
import { dodActivationStart } from "@/features/bonus/store/dodActions";
import {
  CREDENTIALS_MAP,
  trackShowCredentialsList,
  trackStartAddNewCredential
} from "@/features/dorvan/analytics";
import { CredentialType } from "@/features/dorvan/api/credential";
import {
  selectCredentialTypeOption,
  selectIsLoading,
  useCredentialIssuance,
  useCredentialIssuanceSelector
} from "@/features/dorvan/credentialIssuance";
import { getCredentialNameFromType } from "@/features/dorvan/credentialLooks";
import { dorvanDocumentsSelector } from "@/features/dorvan/store/credentials";
import { isDorvanActivatedSelector } from "@/features/dorvan/store/dorvan";
import { PaymentsOnboardingRoutes } from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

export const WalletCardOnboardingScreen = () => {
  const isActivated = useZelvoSelector(isDorvanActivatedSelector);
  useFocusEffect(trackShowCredentialsList);
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{ label: I18n.t("features.wallet.onboarding.title") }}
      headerActionsProp={{ showHelp: true }}
      contextualHelp={emptyContextualHelp}
      faqCategories={["wallet", "wallet_methods"]}
    >
      <ContentWrapper>
        {isActivated && (
          <>
            <DorvanCredentialOnboardingSection />
            <VSpacer size={16} />
          </>
        )}
        <OtherCardsOnboardingSection showTitle={isActivated} />
      </ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  );
};

const heldBadge = () =>
  ({ variant: "success", text: I18n.t("features.wallet.onboarding.badge.active") }) as const;

const documents = [
  { type: CredentialType.DRIVING_LICENSE, icon: "car" },
  { type: CredentialType.EUROPEAN_DISABILITY_CARD, icon: "accessibility" },
  { type: CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD, icon: "healthCard" }
] as const;

const DorvanCredentialOnboardingSection = () => {
  const machine = useCredentialIssuance();
  const isLoading = useCredentialIssuanceSelector(selectIsLoading);
  const chosen = O.toUndefined(useCredentialIssuanceSelector(selectCredentialTypeOption));
  const held = useZelvoSelector(dorvanDocumentsSelector);

  const add = (credentialType: CredentialType) => {
    if (!isLoading) {
      trackStartAddNewCredential(CREDENTIALS_MAP[credentialType]);
      machine.send({ type: "select-credential", credentialType, skipNavigation: true });
    }
  };
  return (
    <>
      <ListItemHeader label={I18n.t("features.wallet.onboarding.sections.dorvan")} />
      <VStack space={8}>
        {documents.map(({ type, icon }) => {
          const isHeld = held.some(({ credentialType }) => credentialType === type);
          return (
            <ModuleCredential
              key={type}
              icon={icon}
              label={getCredentialNameFromType(type)}
              isFetching={isLoading && chosen === type}
              {...(isHeld ? { badge: heldBadge() } : { onPress: () => add(type) })}
            />
          );
        })}
      </VStack>
    </>
  );
};

const OtherCardsOnboardingSection = ({ showTitle }: { showTitle: boolean }) => {
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  const isDodLoading = useZelvoSelector(isDodDetailsLoading);
  const isDodHeld = useZelvoSelector(isDodInformationAvailableSelector);
  const startDodActivation = () => {
    trackStartAddNewCredential("DOD");
    dispatch(loadAvailableBonuses.request());
    dispatch(dodActivationStart());
  };
  return (
    <>
      {showTitle && <ListItemHeader label={I18n.t("features.wallet.onboarding.sections.other")} />}
      <VStack space={8}>
        {isDodLoading ? (
          <ModuleCredential isLoading />
        ) : (
          <ModuleCredential
            icon="bonus"
            label={I18n.t("features.wallet.onboarding.options.dod")}
            {...(isDodHeld ? { badge: heldBadge() } : { onPress: startDodActivation })}
          />
        )}
        <ModuleCredential
          icon="creditCard"
          label={I18n.t("features.wallet.onboarding.options.payments")}
          onPress={() => {
            trackStartAddNewCredential("payment_method");
            navigation.navigate(PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_NAVIGATOR, {
              screen: PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_SELECT_METHOD
            });
          }}
        />
      </VStack>
    </>
  );
};
