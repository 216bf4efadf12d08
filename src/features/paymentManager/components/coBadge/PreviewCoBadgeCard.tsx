/*
 * Draws a found card before it is added to the wallet: bank logo, expiry date, blurred number and
 * brand, arranged in the corners of BaseCardComponent. The card's own data comes from the payment
 * instrument, while the logo and the bank's name come from the registry entry passed beside it.
 * Either source may have gaps, so each missing part is replaced or left out. The same expiry text
 * feeds both the visible line and the spoken label, which keeps the two in step.
 */
import { Image, View } from "react-native";
import type { Abi } from "@/api/content/banks";
import { Icon } from "@/design/Icon";
import { HSpacer, VSpacer } from "@/design/Spacers";
import type { PaymentInstrument } from "@/features/paymentManager/api/instruments";
import { BaseCardComponent } from "@/features/paymentManager/components/BaseCardComponent";
import { BlurredPan } from "@/features/paymentManager/components/BlurredPan";
import { BrandImage } from "@/features/paymentManager/components/BrandImage";
import {
  getCardIconFromPaymentNetwork,
  getTitleFromPaymentInstrument,
  isCoBadgeBlocked
} from "@/features/paymentManager/store/paymentMethods";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { ZelvoBadge } from "@/ui/classic/badges";
import { H5 } from "@/ui/classic/Text";
import { ZelvoStyles } from "@/ui/classic/theme";
import { useImageResize } from "@/ui/hooks/useImageResize";

/**
 * Bounds for the logo; the height also sets the size of the icon that replaces it.
 */
const LOGO_WIDTH = 160;
const LOGO_HEIGHT = 40;

/**
 * The institution icon stands in when there is no address or no size yet. It is as tall as the
 * logo may become, which keeps the row from growing beyond that height once the image arrives. The
 * key given below starts the measuring afresh for another bank.
 */
const BankLogo = ({ uri }: { uri?: string }) => {
  const size = useImageResize(LOGO_WIDTH, LOGO_HEIGHT, uri);
  return uri && size ? (
    <Image
      accessibilityIgnoresInvertColors
      source={{ uri }}
      resizeMode="contain"
      style={{ width: size[0], height: size[1] }}
    />
  ) : (
    <Icon name="institution" size={LOGO_HEIGHT} color="bluegrey" />
  );
};

/**
 * card is what the search returned; bank is looked up by the caller.
 */
interface PreviewCoBadgeCardProps {
  card: PaymentInstrument;
  /** absent: it isn't in the registry */
  bank?: Abi;
}

export const PreviewCoBadgeCard = ({ card, bank }: PreviewCoBadgeCardProps) => {
  const { expiringDate, paymentNetwork } = card;
  // Stays falsy if the card has no date, and then both the visible line and the spoken ending are
  // left out. A date in March 2027 becomes "03/2027".
  const expiryDate = expiringDate && format(expiringDate, "MM/YYYY");
  // Gaps in brand or bank are filled with an empty text, so that "undefined" is never spoken.
  const name = I18n.t("wallet.accessibility.folded.coBadge", {
    brand: paymentNetwork ?? "",
    bankName: bank?.name ?? ""
  });
  // The blocked badge comes from the same isCoBadgeBlocked check that AddCobadgeComponent uses for
  // its notice and footer, so the card and the page around it agree.
  return (
    <BaseCardComponent
      accessibilityLabel={
        expiryDate ? `${name}, ${I18n.t("cardComponent.validUntil")} ${expiryDate}` : name
      }
      topLeftCorner={
        <>
          <View style={[ZelvoStyles.row, ZelvoStyles.alignCenter]}>
            <BankLogo key={bank?.logoUrl} uri={bank?.logoUrl} />
            {isCoBadgeBlocked(card) && (
              <>
                <HSpacer size={8} />
                <ZelvoBadge
                  small
                  variant="outline"
                  color="red"
                  text={I18n.t("global.badges.blocked")}
                />
              </>
            )}
          </View>
          {expiryDate && (
            <>
              <VSpacer size={8} />
              <H5 weight="Regular" color="bluegreyDark">
                {I18n.t("wallet.cobadge.details.card.validUntil", { expiryDate })}
              </H5>
            </>
          )}
        </>
      }
      bottomLeftCorner={<BlurredPan>{getTitleFromPaymentInstrument(card)}</BlurredPan>}
      bottomRightCorner={<BrandImage icon={getCardIconFromPaymentNetwork(paymentNetwork)} />}
    />
  );
};
