/*
 * Draws a heading, a link to the full list and at most three initiatives of a payment method,
 * taken from the store and not fetched here. Whoever mounts it has to see to the loading; while
 * the selector yields an empty list, nothing is rendered, not even the heading. The wallet id
 * plays no part in the selection: it goes to the route behind the link and to the rows, which need
 * it to link or unlink.
 */
import { type StyleProp, View, type ViewStyle } from "react-native";
import { ROUTES } from "@/app/store/routes";
import { useZelvoTheme } from "@/design/contexts";
import { VSpacer } from "@/design/Spacers";
import { H6, LabelLink } from "@/design/Text";
import { varekEnabledInitiativesFromInstrumentSelector } from "@/features/varek/store/walletSelectors";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { ZelvoStyles } from "@/ui/classic/theme";
import { useZelvoSelector } from "@/ui/hooks/store";
import { VarekInstrumentInitiativesList } from "./VarekInstrumentInitiativesList";

interface PreviewProps {
  /** the payment method */
  idWallet: string;
  /**
   * Goes on the outer View, so a margin given here vanishes together with an empty preview.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * A shorter list is shown whole: of two initiatives the slice keeps both, of five the first three.
 */
const SHOWN = 3;

/** The first initiatives that a payment method can take part in; nothing where there are none. */
export const InstrumentInitiativesPreview = ({ idWallet, style }: PreviewProps) => {
  const { navigate } = useZelvoNavigation();
  const titleColor = useZelvoTheme()["textBody-tertiary"];
  const initiatives = useZelvoSelector(varekEnabledInitiativesFromInstrumentSelector);
  return (
    initiatives.length > 0 && (
      <View style={style}>
        <View style={[ZelvoStyles.rowSpaceBetween, { alignItems: "center", columnGap: 16 }]}>
          <H6 role="heading" color={titleColor} style={{ flexShrink: 1 }}>
            {I18n.t("wallet.capability.title")}
          </H6>
          <LabelLink
            weight="Semibold"
            style={{ flexShrink: 0 }}
            onPress={() =>
              navigate(ROUTES.WALLET_NAVIGATOR, {
                screen: ROUTES.WALLET_VAREK_INITIATIVE_LIST,
                params: { idWallet }
              })
            }
          >
            {I18n.t("varek.wallet.preview.showAll")}
          </LabelLink>
        </View>
        <VSpacer size={16} />
        <VarekInstrumentInitiativesList
          idWallet={idWallet}
          initiatives={initiatives.slice(0, SHOWN)}
        />
      </View>
    )
  );
};
