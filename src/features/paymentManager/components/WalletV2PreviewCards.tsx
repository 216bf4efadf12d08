/** The saved methods on the wallet's home: a tap opens one. */
import { Image } from "react-native";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import {
  type BancomatPaymentMethod,
  type BPayPaymentMethod,
  type CreditCardPaymentMethod,
  getPaypalAccountEmail,
  isCobadge,
  type PaymentMethod,
  type PayPalPaymentMethod
} from "@/features/paymentManager/store/paymentMethods";
import {
  bancomatPayConfigSelector,
  isPaypalEnabledSelector
} from "@/features/paymentManager/store/wallet";
import { paymentMethodListVisibleInWalletSelector } from "@/features/paymentManager/store/wallets";
import { spokenCardNumber } from "@/features/wallet/components/payment/texts";
import { I18n } from "@/i18n/engine";
import {
  navigateToBancomatDetailScreen,
  navigateToBPayDetailScreen,
  navigateToCobadgeDetailScreen,
  navigateToCreditCardDetailScreen
} from "@/navigation/service/actions";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { Body } from "@/ui/classic/Text";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useImageResize } from "@/ui/hooks/useImageResize";
import { BlurredPan } from "./BlurredPan";
import { CardLogoPreview } from "./CardLayoutPreview";

/**
 * Ends every card's spoken name with the same call to action, after a comma. The test splits the
 * labels at that point.
 */
const labelOf = (method: string) => `${method}, ${I18n.t("wallet.accessibility.folded.cta")}`;

/**
 * One line at most, so a long bank name or address is cut short and doesn't raise the card.
 * isApart keeps the text clear of what stands to its right.
 */
const Line = ({ text, isApart = false }: { text: string; isApart?: boolean }) => (
  <Body color="bluegreyDark" numberOfLines={1} style={isApart && { paddingRight: 16 }}>
    {text}
  </Body>
);

/**
 * The bounds given to useImageResize, which works out the size that the logo is drawn at.
 */
const LOGO_WIDTH = 160;
const LOGO_HEIGHT = 20;

/**
 * Shows the bank's logo or, as long as there is no size for it, the bank's name. The callers set
 * the address as key, so a change of bank mounts a new instance and no size measured for the
 * earlier logo is carried over.
 */
const BankLogo = ({ uri, name }: { uri?: string; name: string }) => {
  const size = useImageResize(LOGO_WIDTH, LOGO_HEIGHT, uri);
  if (!size) {
    return <Line text={name} />;
  }
  const [width, height] = size;
  return (
    <Image
      accessibilityIgnoresInvertColors
      source={{ uri }}
      resizeMode="contain"
      style={{ width, height }}
    />
  );
};

/**
 * What is seen and what is spoken have different sources: the label uses the method's caption, the
 * card shows the logo or the registry's name, with the generic name of the method if the registry
 * has none.
 */
export const BancomatWalletPreview = ({ bancomat }: { bancomat: BancomatPaymentMethod }) => {
  const { abiInfo, caption, icon } = bancomat;
  return (
    <CardLogoPreview
      accessibilityLabel={labelOf(
        I18n.t("wallet.accessibility.folded.bancomat", { bankName: caption })
      )}
      // another bank's logo is measured anew
      left={
        <BankLogo
          key={abiInfo?.logoUrl}
          uri={abiInfo?.logoUrl}
          name={abiInfo?.name ?? I18n.t("wallet.methods.bancomat.name")}
        />
      }
      image={icon}
      onPress={() => navigateToBancomatDetailScreen(bancomat)}
    />
  );
};

/**
 * A phone number stands where the other bank methods have a logo, since several accounts may
 * belong to one bank.
 */
export const BPayWalletPreview = ({ bPay }: { bPay: BPayPaymentMethod }) => {
  const { abiInfo, info, icon } = bPay;
  // The default keeps both the pattern below and the visible line working on a text when no number
  // is known.
  const { numberObfuscated: phone = "" } = info;
  // The registry's name goes before the one that came with the account. If both are missing the
  // placeholder is filled with nothing, and trim takes away a blank left at the end.
  const account = I18n.t("wallet.accessibility.folded.bancomatPay", {
    bankName: abiInfo?.name ?? info.bankName ?? ""
  }).trim();
  // what tells it from another account at the same bank
  const [lastDigits] = /\d+$/.exec(phone) ?? [];
  // Digits count only at the very end: a number such as "***4821" gives "4821", which
  // spokenCardNumber adds to the account's name. If the number ends otherwise, exec returns null,
  // the empty array leaves lastDigits undefined, and the account's name is spoken alone.
  return (
    <CardLogoPreview
      accessibilityLabel={labelOf(lastDigits ? spokenCardNumber(lastDigits, account) : account)}
      left={<Line text={phone} />}
      image={icon}
      onPress={() => navigateToBPayDetailScreen(bPay)}
    />
  );
};

/**
 * Without a bank in the registry the two texts part ways: the card shows its caption, while the
 * label says that the bank's name isn't available.
 */
export const CobadgeWalletPreview = ({ cobadge }: { cobadge: CreditCardPaymentMethod }) => {
  const { abiInfo, caption, info, icon } = cobadge;
  return (
    <CardLogoPreview
      accessibilityLabel={labelOf(
        I18n.t("wallet.accessibility.folded.coBadge", {
          brand: info.brand ?? "",
          bankName: abiInfo?.name ?? I18n.t("wallet.accessibility.folded.bankNotAvailable")
        })
      )}
      left={<BankLogo key={abiInfo?.logoUrl} uri={abiInfo?.logoUrl} name={caption} />}
      image={icon}
      onPress={() => navigateToCobadgeDetailScreen(cobadge)}
    />
  );
};

/**
 * For the cards that isCobadge turns down. No bank is looked up: the caption with the blurred
 * number identifies the card, and the label is put together from brand and number, either of which
 * may be missing.
 */
export const CreditCardWalletPreview = ({
  creditCard
}: {
  creditCard: CreditCardPaymentMethod;
}) => {
  const { caption, info, icon } = creditCard;
  return (
    <CardLogoPreview
      accessibilityLabel={labelOf(
        I18n.t("wallet.accessibility.folded.creditCard", {
          brand: info.brand ?? "",
          blurredNumber: info.blurredNumber ?? ""
        })
      )}
      left={<BlurredPan numberOfLines={1}>{caption}</BlurredPan>}
      image={icon}
      onPress={() => navigateToCreditCardDetailScreen({ creditCard })}
    />
  );
};

/**
 * Unlike the other previews it hands no method to the page it opens; the route alone is enough, so
 * the details have to come from elsewhere than the parameters.
 */
export const PayPalWalletPreview = ({ paypal }: { paypal: PayPalPaymentMethod }) => {
  const { navigate } = useZelvoNavigation();
  return (
    <CardLogoPreview
      accessibilityLabel={labelOf(I18n.t("wallet.onboarding.paypal.name"))}
      left={<Line isApart text={getPaypalAccountEmail(paypal.info)} />}
      image={paypal.icon}
      onPress={() => navigate(ROUTES.WALLET_NAVIGATOR, { screen: ROUTES.WALLET_PAYPAL_DETAIL })}
    />
  );
};

/**
 * Picks the preview by kind and lets the remote switches hide two of them. A hidden method yields
 * false, which React draws as nothing. There is no default branch, so a new kind needs a case of
 * its own to appear.
 */
const MethodPreview = ({ method }: { method: PaymentMethod }) => {
  // Both selectors are read before the switch, whatever the kind, because hooks must run in the
  // same order on each render.
  const hasPaypal = useZelvoSelector(isPaypalEnabledSelector);
  const { display: hasBancomatPay } = useZelvoSelector(bancomatPayConfigSelector);
  switch (method.kind) {
    case "PayPal":
      return hasPaypal && <PayPalWalletPreview paypal={method} />;
    case "Bancomat":
      return <BancomatWalletPreview bancomat={method} />;
    // Cards of other circuits share this kind with ordinary credit cards; isCobadge tells them
    // apart, and each sort opens its own detail page.
    case "CreditCard":
      return isCobadge(method) ? (
        <CobadgeWalletPreview cobadge={method} />
      ) : (
        <CreditCardWalletPreview creditCard={method} />
      );
    case "BPay":
      return hasBancomatPay && <BPayWalletPreview bPay={method} />;
  }
};

/**
 * toUndefined gives the list whenever the pot holds one, also during a new read or after a failed
 * one, so the cards don't vanish then. Before the first list there is no value and nothing is
 * drawn. idWallet as key ties each preview to its method when the list changes.
 */
export const WalletV2PreviewCards = () =>
  pot
    .toUndefined(useZelvoSelector(paymentMethodListVisibleInWalletSelector))
    ?.map(method => <MethodPreview key={method.idWallet} method={method} />);
