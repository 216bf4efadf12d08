/** The ticket at the top of a bonus: its logos, its name, how it stands and what is left of it. */
import { Fragment, type PropsWithChildren, type ReactNode } from "react";
import { type ImageURISource, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Avatar } from "@/design/Avatar";
import { ZelvoThemeContextProvider } from "@/design/contexts";
import { Skeleton } from "@/design/Skeleton";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { H2, Label } from "@/design/Text";
import { BonusCardCounter, type BonusCardCounterProps } from "./BonusCardCounter";
import { BonusCardShape } from "./BonusCardShape";
import { useBonusCardColors } from "./colors";

export interface BonusCardProps {
  isLoading?: boolean;
  hideLogo?: boolean;
  logoUris?: ReadonlyArray<ImageURISource>;
  name?: string;
  organizationName?: string;
  /** keeps its room while there is none */
  status?: ReactNode;
  counters?: ReadonlyArray<BonusCardCounterProps>;
  cardFooter?: ReactNode;
  /** drawn behind the content, in place of the plain colour */
  cardBackground?: ReactNode;
}

const SIDE_MARGIN = 8;
const HEADER_ROOM = 64;

const StatusRow = ({ children }: PropsWithChildren) => (
  <View style={styles.status}>{children}</View>
);

const Counters = ({ counters }: { counters: ReadonlyArray<BonusCardCounterProps> }) => (
  <View style={styles.counters}>
    {counters.map((counter, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: counters never move
      <Fragment key={index}>
        {index > 0 && <HSpacer size={16} />}
        <View style={styles.counter}>
          <BonusCardCounter {...counter} />
        </View>
      </Fragment>
    ))}
  </View>
);

const loadingCounters = [
  { type: "ValueWithProgress", isLoading: true },
  { type: "Value", isLoading: true }
] as const;

const CardSkeleton = ({ hideLogo = false }: Pick<BonusCardProps, "hideLogo">) => {
  const { skeleton: color } = useBonusCardColors();
  return (
    <>
      {!hideLogo && (
        <>
          <Skeleton width={66} height={66} radius={8} color={color} />
          <VSpacer size={24} />
        </>
      )}
      <Skeleton width={198} height={28} radius={28} color={color} />
      <VSpacer size={8} />
      <Skeleton width={108} height={28} radius={28} color={color} />
      <VSpacer size={16} />
      <StatusRow>
        <Skeleton width={278} height={16} radius={16} color={color} />
      </StatusRow>
      <VSpacer size={16} />
      <Counters counters={loadingCounters} />
    </>
  );
};

const CardContent = ({
  hideLogo = false,
  logoUris = [],
  name,
  organizationName,
  status,
  counters,
  cardFooter
}: BonusCardProps) => (
  <>
    {!hideLogo && (
      <>
        <View style={styles.logos}>
          {logoUris.map((logoUri, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: logos never move, and bundled ones have no address
            <Avatar key={index} size="medium" logoUri={logoUri} />
          ))}
        </View>
        <VSpacer size={16} />
      </>
    )}
    <H2 accessibilityRole="header" color="blueItalia-850" style={styles.name}>
      {name}
    </H2>
    <VSpacer size={4} />
    <Label fontSize="small" weight="Regular" style={styles.name}>
      {organizationName}
    </Label>
    <VSpacer size={16} />
    <StatusRow>{status}</StatusRow>
    <VSpacer size={16} />
    {counters && <Counters counters={counters} />}
    {cardFooter}
  </>
);

export const BonusCard = ({ isLoading = false, cardBackground, ...content }: BonusCardProps) => {
  const { top } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const { card } = useBonusCardColors();
  const hasOwnBackground = !isLoading && cardBackground !== undefined;
  const paddingTop = top + HEADER_ROOM + (isLoading && content.hideLogo ? 8 : 0);
  return (
    <View
      // a new view once it has loaded: Android's reader would go on calling the old one busy, and its shape would take
      // the new size a frame late
      key={String(isLoading)}
      style={[styles.card, { paddingTop }]}
      aria-busy={isLoading}
    >
      {hasOwnBackground && (
        <View style={[styles.background, { width: width - 2 * SIDE_MARGIN, height }]}>
          {cardBackground}
        </View>
      )}
      <BonusCardShape mode={hasOwnBackground ? "draw-on-top" : "mask"} color={card} />
      {/* the card is light in every theme, so what stands on it is dark */}
      <ZelvoThemeContextProvider theme="light">
        <View style={styles.content}>
          {isLoading ? <CardSkeleton hideLogo={content.hideLogo} /> : <CardContent {...content} />}
        </View>
      </ZelvoThemeContextProvider>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { marginHorizontal: SIDE_MARGIN, paddingBottom: 24, overflow: "hidden" },
  background: { position: "absolute", top: 0, left: 0 },
  content: { alignItems: "center" },
  logos: { flexDirection: "row", gap: 8 },
  name: { textAlign: "center", paddingHorizontal: 16 },
  status: { minHeight: 30, flexDirection: "row", alignItems: "center" },
  counters: {
    alignSelf: "stretch",
    flexDirection: "row",
    justifyContent: "space-evenly",
    paddingHorizontal: 16
  },
  counter: { flexBasis: "40%", flexShrink: 1, flexGrow: 1 }
});
