import { StyleSheet, View } from "react-native";
import { Icon } from "@/design/Icon";
import { Tag } from "@/design/Tag";
import { Caption, H6, LabelSmallAlt } from "@/design/Text";
import { cardColors, LightCard } from "@/features/wallet/components/LightCard";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { DodCardSvgBackground } from "./TicketBackground";

interface DodCardProps {
  /** only of an activated card */
  expireDate?: Date;
  /** unless told otherwise, a card without a date is */
  isExpired?: boolean;
  isRevoked?: boolean;
  /** it is a European youth card too */
  withEycaLogo?: boolean;
}

/** The face of the youth card. */
export const DodCard = ({
  expireDate,
  isExpired = !expireDate,
  isRevoked = false,
  withEycaLogo = false
}: DodCardProps) => (
  <LightCard style={styles.card}>
    <View style={styles.background}>
      <DodCardSvgBackground />
    </View>
    <View style={styles.content}>
      <View style={styles.header}>
        <H6 style={styles.name}>{I18n.t("bonus.dod.name")}</H6>
        {(isExpired || isRevoked) && (
          <View testID="dodExpiredTagTestID">
            <Tag
              variant="error"
              text={I18n.t(`bonus.dod.detail.status.badge.${isRevoked ? "revoked" : "expired"}`)}
            />
          </View>
        )}
      </View>
      <LabelSmallAlt style={styles.department}>{I18n.t("bonus.dod.departmentName")}</LabelSmallAlt>
      <LabelSmallAlt color="blueItalia-850">
        {expireDate && I18n.t("bonusCard.validUntil", { endDate: format(expireDate, "MM/YY") })}
      </LabelSmallAlt>
    </View>
    {expireDate && (
      <View testID="dodLogoTestID" style={[styles.logo, styles.atTop]}>
        <Icon name="bonus" size={30} color="blueItalia-600" />
      </View>
    )}
    {withEycaLogo && (
      <View testID="dodEycaLogoTestID" style={[styles.logo, styles.atBottom]}>
        <Caption allowFontScaling={false} weight="Bold" color="blueItalia-600">
          EYCA
        </Caption>
      </View>
    )}
  </LightCard>
);

const styles = StyleSheet.create({
  card: { aspectRatio: 1.6 },
  background: { ...StyleSheet.absoluteFill, transform: [{ scaleY: -1 }] },
  content: { flex: 1, justifyContent: "space-between", padding: 16, paddingTop: 12 },
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 8,
    minHeight: 48
  },
  name: { flexShrink: 1 },
  department: { width: "70%" },
  logo: {
    position: "absolute",
    right: 12,
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 8,
    backgroundColor: cardColors.badge
  },
  atTop: { top: 12 },
  atBottom: { bottom: 12 }
});
