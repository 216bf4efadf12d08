/*
 * Shows how far the European card has come: a spinner, the issued card, a notice that it is on its
 * way, or an error with a retry. Card and activation state are read from the store, and requests
 * go out as dispatched actions whose results come back through the same selectors. The outer
 * component asks for the activation status of a pending card; the inner one chooses what to show
 * from the card and that status.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { Alert } from "@/design/Alert";
import { LoadingSpinner } from "@/design/LoadingSpinner";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import {
  dodEycaActivationLoading,
  dodEycaActivationStatus,
  eycaCardSelector
} from "@/features/bonus/store/eyca";
import {
  dodEycaActivation,
  dodEycaActivationStatusRequest,
  dodEycaStatus
} from "@/features/bonus/store/eycaActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { AwaitedCard } from "./AwaitedCard";
import { EycaStatusDetailsComponent } from "./EycaStatusDetailsComponent";
import { useEycaInformationBottomSheet } from "./useEycaInformationBottomSheet";

const EycaCardContent = () => {
  const dispatch = useZelvoDispatch();
  const eycaCard = useZelvoSelector(eycaCardSelector);
  const activation = useZelvoSelector(dodEycaActivationStatus);
  // An issued card wins over whatever the activation says. Past this point the card is either
  // missing or "PENDING".
  if (eycaCard && eycaCard.status !== "PENDING") {
    return <EycaStatusDetailsComponent eycaCard={eycaCard} />;
  }
  // Needs a pending card and a known activation that hasn't failed. "PENDING" with "ERROR" or
  // "NOT_FOUND", a missing activation, or no card at all gives the retry alert. The retry starts
  // the activation again, while `readAgain` merely reads the card.
  const isOnItsWay = eycaCard && activation && activation !== "ERROR" && activation !== "NOT_FOUND";
  return isOnItsWay ? (
    <AwaitedCard
      content={I18n.t("bonus.dod.detail.status.eycaPending")}
      readAgain={() => dispatch(dodEycaStatus.request())}
    />
  ) : (
    <Alert
      variant="error"
      content={I18n.t("bonus.dod.detail.status.eycaError")}
      action={I18n.t("global.buttons.retry")}
      onPress={() => dispatch(dodEycaActivation.request())}
    />
  );
};

/** The European youth card that goes with the youth card. */
export const EycaDetailComponent = ({ isAwaited }: { isAwaited: boolean }) => {
  const dispatch = useZelvoDispatch();
  const eycaCard = useZelvoSelector(eycaCardSelector);
  const isActivationLoading = useZelvoSelector(dodEycaActivationLoading);
  const { present, bottomSheet } = useEycaInformationBottomSheet();
  // Depends on the card object, not on its status: a re-read that stores a new object asks for the
  // activation status again, even if the card is still "PENDING". A missing card asks for nothing.
  useEffect(() => {
    if (eycaCard?.status === "PENDING") {
      dispatch(dodEycaActivationStatusRequest());
    }
  }, [dispatch, eycaCard]);
  // The spinner replaces the content, so `EycaCardContent` unmounts. An `AwaitedCard` shown
  // afterwards is a new one and starts its wait from zero.
  return isAwaited || isActivationLoading ? (
    <View style={styles.spinner}>
      <LoadingSpinner size={48} />
    </View>
  ) : (
    <>
      <ListItemHeader
        label={I18n.t("bonus.dod.detail.status.eyca")}
        endElement={{
          type: "iconButton",
          componentProps: {
            icon: "info",
            accessibilityLabel: I18n.t("global.buttons.info"),
            onPress: present
          }
        }}
      />
      <EycaCardContent />
      {bottomSheet}
    </>
  );
};

const styles = StyleSheet.create({
  spinner: { alignItems: "center", paddingVertical: 16 }
});
