import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { StyleSheet } from "react-native";
import * as pot from "@/core/pot";
import { isError, isLoading, isUndefined } from "@/core/remoteValue";
import { capitalizeTextName } from "@/core/text";
import { Alert } from "@/design/Alert";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { H4 } from "@/design/Text";
import type { Card } from "@/features/bonus/api/card";
import { AwaitedCard } from "@/features/bonus/components/detail/AwaitedCard";
import { DodAnimatedBackground } from "@/features/bonus/components/detail/DodAnimatedBackground";
import { DodCardStatus } from "@/features/bonus/components/detail/DodCardStatus";
import { DodOwnershipInformation } from "@/features/bonus/components/detail/DodOwnershipInformation";
import { DodStatusDetail } from "@/features/bonus/components/detail/DodStatusDetail";
import { DodUnsubscribe } from "@/features/bonus/components/detail/DodUnsubscribe";
import { EycaDetailComponent } from "@/features/bonus/components/detail/EycaDetailComponent";
import { useDodUnsubscribe } from "@/features/bonus/components/detail/useDodUnsubscribe";
import { LoadFailure } from "@/features/bonus/components/LoadFailure";
import { canEycaCardBeShown, EYCA_WEBSITE_DISCOUNTS_PAGE_URL } from "@/features/bonus/eyca";
import { navigateToDodMerchantsTabs } from "@/features/bonus/navigation";
import { dodMerchantVersionSelector, isDODEnabledSelector } from "@/features/bonus/store/bonus";
import {
  dodDetailSelector,
  dodDetailsInformationSelector,
  dodUnsubscribeSelector,
  isDodDetailsLoading,
  youthCard
} from "@/features/bonus/store/dod";
import { dodActivationStart, dodDetails, noDodCard } from "@/features/bonus/store/dodActions";
import { eycaDetailSelector } from "@/features/bonus/store/eyca";
import { dodEycaStatus } from "@/features/bonus/store/eycaActions";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { profileSelector } from "@/features/profile/store/profile";
import { formatDateAsShortFormat } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { openLink } from "@/navigation/links/openLink";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { BonusCardScreenComponent } from "@/ui/bonusCard/BonusCardScreenComponent";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useFailure } from "@/ui/hooks/useFailure";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useRetryOnReturn } from "@/ui/hooks/useRetryOnReturn";
import { useSource } from "@/ui/hooks/useSource";
import { useUntilLoaded } from "@/ui/hooks/useUntilLoaded";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { SectionStatusComponent } from "@/ui/SectionStatus";
import type { ZelvoScrollViewActions } from "@/ui/ZelvoScrollView";

const dodLogo = require("@/features/bonus/images/dod_logo.png");
const eycaLogo = require("@/features/bonus/images/eyca_logo.png");

const useActions = (
  card: Card | undefined,
  isEycaShown: boolean,
  requestUnsubscription: () => void
): ZelvoScrollViewActions | undefined => {
  const navigation = useZelvoNavigation();
  const isDodEnabled = useZelvoSelector(isDODEnabledSelector);
  const hasTabs = useZelvoSelector(dodMerchantVersionSelector);
  const openDiscounts = () =>
    hasTabs
      ? navigateToDodMerchantsTabs()
      : navigation.navigate(DOD_ROUTES.DETAILS.MERCHANTS.CATEGORIES);
  if (card?.status === "EXPIRED") {
    return {
      type: "SingleButton",
      primary: {
        color: "danger",
        label: I18n.t("bonus.dod.activation.deactivate.expired"),
        onPress: requestUnsubscription
      }
    };
  }
  if (card?.status !== "ACTIVATED" || !isDodEnabled) {
    return undefined;
  }
  return isEycaShown
    ? {
        type: "TwoButtons",
        primary: { label: I18n.t("bonus.dod.detail.cta.buyers"), onPress: openDiscounts },
        secondary: {
          label: I18n.t("bonus.dod.detail.cta.eyca.showEycaDiscounts"),
          onPress: () =>
            openLink(EYCA_WEBSITE_DISCOUNTS_PAGE_URL, I18n.t("bonus.dod.generic.linkError"))
        }
      }
    : {
        type: "SingleButton",
        primary: { label: I18n.t("bonus.dod.detail.cta.discover"), onPress: openDiscounts }
      };
};

/** Why a card is no longer good for anything. */
const endOf = (card: Card) => {
  switch (card.status) {
    case "REVOKED":
      return I18n.t("bonus.dod.detail.information.revoked", { reason: card.revocation_reason });
    case "EXPIRED":
      return I18n.t("bonus.dod.detail.information.expired", {
        date: formatDateAsShortFormat(card.expiration_date)
      });
    default:
      return undefined;
  }
};

/** All of the European card stands there while it is read, unless the last answer was that there is none. */
const useEyca = () => {
  const eyca = useZelvoSelector(eycaDetailSelector);
  // that a former visit couldn't read it is no answer
  const isOfFormerVisit = useFirstRender() && isError(eyca);
  const isAwaited = isUndefined(eyca) || isLoading(eyca) || isOfFormerVisit;
  return { isAwaited, isOffered: useUntilLoaded(canEycaCardBeShown(eyca), isAwaited) ?? true };
};

interface ContentProps {
  eyca: ReturnType<typeof useEyca>;
  requestUnsubscription: () => void;
}

const DodContent = ({ eyca, requestUnsubscription }: ContentProps) => {
  const dispatch = useZelvoDispatch();
  const detail = useZelvoSelector(dodDetailSelector);
  const card = useZelvoSelector(dodDetailsInformationSelector);
  const isDodEnabled = useZelvoSelector(isDODEnabledSelector);
  useRetryOnReturn(isError(useZelvoSelector(eycaDetailSelector)), () =>
    dispatch(dodEycaStatus.request())
  );
  const profile = pot.toUndefined(useZelvoSelector(profileSelector));
  const end = card && endOf(card);
  const isActivated = card?.status === "ACTIVATED";
  const isEycaShown = isActivated && isDodEnabled && eyca.isOffered;
  const name = I18n.t("bonus.dod.name");
  const logos = eyca.isOffered ? [dodLogo, eycaLogo] : [dodLogo];
  return (
    <BonusCardScreenComponent
      title={name}
      name={name}
      organizationName={I18n.t("bonus.dod.departmentName")}
      logoUris={isActivated ? logos : []}
      status={card && <DodCardStatus card={card} />}
      cardBackground={<DodAnimatedBackground />}
      cardFooter={
        profile && (
          <H4 style={styles.holder}>
            {`${capitalizeTextName(profile.name)} ${capitalizeTextName(profile.family_name)}`}
          </H4>
        )
      }
      actions={useActions(card, isEycaShown, requestUnsubscription)}
    >
      <ContentWrapper>
        <VSpacer size={16} />
        {pot.toUndefined(detail)?.status === "PENDING" && (
          <>
            <AwaitedCard
              key={detail.kind}
              content={I18n.t("bonus.dod.activation.pending.title")}
              readAgain={() => {
                // the European one comes with it
                dispatch(dodEycaStatus.request());
                dispatch(dodDetails.request());
              }}
            />
            <VSpacer size={16} />
          </>
        )}
        {end && (
          <>
            <Alert variant="error" content={end} />
            <VSpacer size={16} />
          </>
        )}
        <DodOwnershipInformation />
        <VSpacer size={16} />
        {card && <DodStatusDetail card={card} />}
        {isEycaShown && <EycaDetailComponent isAwaited={eyca.isAwaited} />}
        <VSpacer size={24} />
        {isActivated && <DodUnsubscribe onPress={requestUnsubscription} />}
      </ContentWrapper>
      <SectionStatusComponent sectionKey="dod" />
    </BonusCardScreenComponent>
  );
};

const NoCard = () => {
  const dispatch = useZelvoDispatch();
  useHeaderSecondLevel({ title: "", supportRequest: true });
  return (
    <OperationResultScreenContent
      isHeaderVisible
      pictogram="cardAdd"
      title={I18n.t("bonus.dod.name")}
      subtitle={I18n.t("bonus.dod.activation.ineligible.body")}
      action={{
        label: I18n.t("bonus.dod.cta.activeBonus"),
        onPress: () => dispatch(dodActivationStart())
      }}
    />
  );
};

/** Not there during a withdrawal: the app forgets how that ended when it reads the card. */
const CardSource = () => {
  useSource(youthCard);
  return null;
};

/** The citizen's youth card. */
export const DodDetailScreen = () => {
  const dispatch = useZelvoDispatch();
  const detail = useZelvoSelector(dodDetailSelector);
  const isReading = useZelvoSelector(isDodDetailsLoading);
  const isKnown = pot.isSome(detail);
  const isWithdrawing = isLoading(useZelvoSelector(dodUnsubscribeSelector));
  const { requestUnsubscription, isGone } = useDodUnsubscribe();
  const eyca = useEyca();

  const loadEyca = useCallback(() => void dispatch(dodEycaStatus.request()), [dispatch]);
  useFocusEffect(loadEyca);
  const failure = pot.isError(detail) && !isKnown ? detail.error : undefined;
  const [shownFailure, retry] = useFailure(failure, isReading, () => {
    dispatch(dodDetails.request());
    loadEyca();
  });

  const isOver = isWithdrawing || isGone;
  return (
    <>
      {!isGone && !(isWithdrawing && isKnown) && <CardSource />}
      {shownFailure && !isOver ? (
        shownFailure === noDodCard ? (
          <NoCard />
        ) : (
          <LoadFailure onRetry={retry} />
        )
      ) : (isReading && !isKnown) || isOver ? (
        <BonusCardScreenComponent isLoading />
      ) : (
        <DodContent eyca={eyca} requestUnsubscription={requestUnsubscription} />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  holder: { textAlign: "center" }
});
