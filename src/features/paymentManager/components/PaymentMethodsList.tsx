import { Fragment, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { SectionStatusKey } from "@/api/content/backendStatus";
import { sectionStatusSelector } from "@/app/status/store/sections";
import { Divider } from "@/design/Divider";
import { Icon } from "@/design/Icon";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { useSinglePress } from "@/design/singlePress";
import { onceEmailIsConfirmed } from "@/features/payments/emailConfirmation";
import { getFullLocale } from "@/i18n/locale";
import { alert } from "@/platform/alert";
import { ZelvoBadge } from "@/ui/classic/badges";
import { TouchableDefaultOpacity } from "@/ui/classic/controls";
import { H3, H5 } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";

export interface MethodToAdd {
  readonly name: string;
  readonly description: string;
  readonly icon: ReactNode;
  /** where the backends tell how it is doing */
  readonly section: SectionStatusKey;
  readonly onPress: () => void;
}

const badgeColors = { normal: "blue", warning: "orange", critical: "red" } as const;

/** What the backends have to say; one that is down says so instead of opening. */
const useSectionBadge = (key: SectionStatusKey) => {
  const section = useZelvoSelector(sectionStatusSelector(key));
  const locale = getFullLocale();
  const text = section?.is_visible ? section.badge?.[locale] : undefined;
  return section && text
    ? {
        text,
        color: badgeColors[section.level],
        explain:
          section.level === "critical" ? () => alert.show(text, section.message[locale]) : undefined
      }
    : undefined;
};

const MethodRow = ({ name, description, icon, section, onPress }: MethodToAdd) => {
  const badge = useSectionBadge(section);
  const onGround = useGroundColors();
  const singlePress = useSinglePress();
  const store = useZelvoStore();
  const add = () => onceEmailIsConfirmed(store, onPress);
  return (
    <TouchableDefaultOpacity
      accessibilityRole="button"
      onPress={() => singlePress(badge?.explain ?? add)}
      style={styles.row}
    >
      {icon}
      <HSpacer size={16} />
      <View style={styles.texts}>
        {badge && (
          <>
            <View style={styles.badge}>
              <ZelvoBadge small variant="outline" text={badge.text} color={badge.color} />
            </View>
            <VSpacer size={4} />
          </>
        )}
        <H3>{name}</H3>
        <H5 weight="Regular" color={onGround("bluegrey")}>
          {description}
        </H5>
      </View>
      <HSpacer size={16} />
      <Icon name="chevronRightListItem" size={24} color="blue" />
    </TouchableDefaultOpacity>
  );
};

export const PaymentMethodsList = ({
  paymentMethods
}: {
  paymentMethods: ReadonlyArray<MethodToAdd>;
}) =>
  paymentMethods.map((method, index) => (
    <Fragment key={method.name}>
      {index > 0 && <Divider />}
      <MethodRow {...method} />
    </Fragment>
  ));

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingVertical: 16 },
  texts: { flex: 1 },
  badge: { flexDirection: "row" }
});
