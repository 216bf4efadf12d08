/*
 * Draws one bonus as a row that is a single button, with name and description on the left and the
 * cover picture on the right. The texts come from the bonus's entry for the locale that
 * `getRemoteLocale` gives. `state` changes only the looks: an incoming bonus is dimmed and gets a
 * "coming soon" badge. The row can be pressed in both states, so the parent's `onPress` has to
 * tell them apart.
 */
import { Image, StyleSheet, View } from "react-native";
import type { BonusAvailable } from "@/api/content/bonuses";
import { HSpacer } from "@/design/Spacers";
import { I18n } from "@/i18n/engine";
import { getRemoteLocale } from "@/i18n/locale";
import { Pressable } from "@/platform/Pressable";
import { ZelvoBadge } from "@/ui/classic/badges";
import { Body, H3 } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";

interface AvailableBonusItemProps {
  bonusItem: BonusAvailable;
  /** "incoming": this app can't start it yet */
  state: "active" | "incoming";
  onPress: () => void;
}

export const AvailableBonusItem = ({ bonusItem, state, onPress }: AvailableBonusItemProps) => {
  const onGround = useGroundColors();
  const { name, description } = bonusItem[getRemoteLocale()];
  const isIncoming = state === "incoming";
  // `false` for an active bonus, which React Native skips in a style list. The badge sits inside
  // the dimmed title line and fades with it.
  const dimmed = isIncoming && styles.dimmed;
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.row}>
      <View style={styles.texts}>
        <View style={[styles.titleLine, dimmed]}>
          <H3 weight="Bold" color={onGround("bluegreyDark")} style={styles.name}>
            {name}
          </H3>
          <HSpacer size={8} />
          {isIncoming && (
            <ZelvoBadge small color="grey" text={I18n.t("wallet.methods.comingSoon")} />
          )}
        </View>
        {description && <Body style={dimmed}>{description}</Body>}
      </View>
      <View style={styles.cover}>
        {bonusItem.cover && (
          <Image
            accessibilityIgnoresInvertColors
            source={{ uri: bonusItem.cover }}
            resizeMode="contain"
            style={[styles.picture, dimmed]}
          />
        )}
      </View>
    </Pressable>
  );
};

/**
 * The widths of 70% and 30% share out the row. The cover's box is drawn even without a picture, so
 * texts line up from row to row. `flexShrink` lets a long name wrap instead of pushing the badge
 * out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingVertical: 16 },
  texts: { width: "70%" },
  titleLine: { flexDirection: "row", alignItems: "center" },
  name: { flexShrink: 1 },
  dimmed: { opacity: 0.75 },
  cover: { width: "30%", alignItems: "flex-end" },
  picture: { width: 48, height: 48 }
});
