import { useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import type { GlobalState } from "@/app/root/state";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { ButtonOutline } from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import type { CardInfo } from "@/features/paymentManager/api/methods";
import { BrandImage } from "@/features/paymentManager/components/BrandImage";
import { SlidedContentComponent } from "@/features/paymentManager/components/contentFrames";
import { DetailRow } from "@/features/paymentManager/components/DetailRow";
import { PaymentSummaryComponent } from "@/features/paymentManager/components/PaymentSummaryComponent";
import {
  TransactionAmounts,
  TransactionId
} from "@/features/paymentManager/components/TransactionParts";
import { getCardIconFromBrandLogo } from "@/features/paymentManager/store/paymentMethods";
import { pspStateByIdSelector } from "@/features/paymentManager/store/pspsById";
import { fetchPsp } from "@/features/paymentManager/store/transactionsActions";
import { getWalletsById } from "@/features/paymentManager/store/wallets";
import { getDateAndTime } from "@/features/paymentManager/texts";
import { cleanTransactionDescription, getTransactionIUV } from "@/features/payments/notices";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { FocusAwareStatusBar } from "@/ui/classic/controls";
import { Body, Link } from "@/ui/classic/Text";
import { ZelvoStyles } from "@/ui/classic/theme";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useActionOnFocus } from "@/ui/hooks/useActionOnFocus";
import { useImageSize } from "@/ui/hooks/useImageResize";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

/** The payment's own words, and all that they hold for the payments platform. */
const FullReason = ({ description }: { description: string }) => {
  const [isShown, setIsShown] = useState(false);
  const label = I18n.t("wallet.transactionFullReason");
  const state = I18n.t(`global.accessibility.${isShown ? "expanded" : "collapsed"}`);
  return (
    <>
      <Link
        accessibilityRole="button"
        accessibilityLabel={`${label} ${state}`}
        onPress={() => setIsShown(!isShown)}
      >
        {label}
      </Link>
      {isShown && (
        <>
          <VSpacer size={8} />
          <Body selectable onLongPress={() => clipboardSetStringWithFeedback(description)}>
            {description}
          </Body>
        </>
      )}
    </>
  );
};

/** The payment manager's own picture where the app has no drawing of the card. */
const CardPicture = ({ brandLogo }: { brandLogo: string }) => {
  const icon = getCardIconFromBrandLogo({ brandLogo });
  const uri = icon === "unknown" ? brandLogo : undefined;
  return useImageSize(uri) ? (
    <Image
      accessibilityIgnoresInvertColors
      source={{ uri }}
      resizeMode="contain"
      style={styles.picture}
    />
  ) : (
    <BrandImage icon={icon} />
  );
};

const Method = ({ brandLogo, brand }: Pick<CardInfo, "brandLogo" | "brand">) => {
  const label = I18n.t("wallet.paymentMethod");
  if (brandLogo) {
    return (
      <View style={ZelvoStyles.rowSpaceBetween}>
        <Body>{label}</Body>
        <CardPicture brandLogo={brandLogo} />
      </View>
    );
  }
  return brand && <DetailRow label={label} value={brand} />;
};

/** Asked for again each time that the citizen comes back to where it is missing. */
const useProvider = (idPsp: number | undefined) => {
  const { dispatch, getState } = useZelvoStore();
  const select = (state: GlobalState) =>
    (idPsp === undefined ? undefined : pspStateByIdSelector(idPsp)(state)?.psp) ?? pot.none;
  useActionOnFocus(() => {
    if (idPsp !== undefined && pot.isNone(select(getState()))) {
      dispatch(fetchPsp.request({ idPsp }));
    }
  });
  return useZelvoSelector(select);
};

/** What a payment was for, and what it has cost. */
export const TransactionDetailsScreen = () => {
  const { transaction } = useScreenParams(ROUTES.WALLET_TRANSACTION_DETAILS);
  const { goBack } = useZelvoNavigation();
  const { merchant, description, created, idWallet, idPsp, id } = transaction;
  const provider = useProvider(idPsp);
  const card = pot.toUndefined(useZelvoSelector(getWalletsById))?.[idWallet]?.creditCard;
  const brandLogo = card?.brandLogo?.trim();
  const iuv = getTransactionIUV(description);
  const close = I18n.t("global.buttons.close");
  return (
    <BaseScreenComponent
      dark
      goBack
      titleColor="white"
      headerTitle={I18n.t("wallet.transactionDetails")}
      contextualHelpMarkdown={{
        title: "wallet.transactionDetails",
        body: "wallet.detailsTransaction.contextualHelpContent"
      }}
      faqCategories={["wallet_transaction"]}
    >
      <FocusAwareStatusBar backgroundColor={ZelvoColors.bluegrey} barStyle="light-content" />
      <LoadingSpinnerOverlay isLoading={pot.isLoading(provider)}>
        <SlidedContentComponent hasFlatBottom>
          <PaymentSummaryComponent
            title={I18n.t("wallet.receipt")}
            recipient={merchant}
            description={cleanTransactionDescription(description)}
          />
          <VSpacer size={16} />
          <FullReason description={description} />
          <VSpacer size={16} />
          {iuv && <DetailRow label={I18n.t("payment.IUV")} value={iuv} />}
          <DetailRow
            label={I18n.t("wallet.firstTransactionSummary.date")}
            value={getDateAndTime(created)}
          />
          <VSpacer size={16} />
          <Divider />
          <VSpacer size={16} />
          <TransactionAmounts transaction={transaction} />
          <VSpacer size={16} />
          {(brandLogo || pot.toUndefined(provider)?.logoPSP) && (
            <>
              <Divider />
              <VSpacer size={16} />
            </>
          )}
          <View style={styles.last}>
            <Method brandLogo={brandLogo} brand={card?.brand} />
            <TransactionId id={id} />
          </View>
          <VSpacer size={24} />
          <ButtonOutline fullWidth label={close} accessibilityLabel={close} onPress={goBack} />
        </SlidedContentComponent>
      </LoadingSpinnerOverlay>
    </BaseScreenComponent>
  );
};

const styles = StyleSheet.create({
  last: { gap: 16 },
  picture: { width: 48, height: 30 }
});
