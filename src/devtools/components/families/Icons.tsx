/*
 * Shows the icon set sorted into families, followed by the icons that belong to none, the recent
 * ones, and a few samples of size and container. The name list is taken from ZelvoIcons once at
 * load, and each row is a filter over it, so rows keep the order of ZelvoIcons rather than that of
 * their family.
 */
import { useZelvoTheme } from "@/design/contexts";
import { Icon, IconNavWallet, ZelvoIcons } from "@/design/Icon";
import { IconContained } from "@/design/IconContained";
import {
  ZelvoBiometricIcons,
  ZelvoCategoryIcons,
  ZelvoIconsNew,
  ZelvoNavIcons,
  ZelvoProductIcons,
  ZelvoSystemIcons
} from "@/design/icons/families";
import { Samples } from "@/devtools/components/Samples";

/**
 * Each key becomes a row title and each value supplies the names for that row. A family missing
 * here has its icons fall into Others, unless another family also holds them.
 */
const families = {
  Tabs: ZelvoNavIcons,
  Services: ZelvoCategoryIcons,
  Products: ZelvoProductIcons,
  Biometrics: ZelvoBiometricIcons,
  System: ZelvoSystemIcons
};

/**
 * Object.keys is typed as string[], so the cast restores the icon name type that Icon needs.
 */
const names = Object.keys(ZelvoIcons) as ReadonlyArray<ZelvoIcons>;
/**
 * Takes the family first and returns the predicate that filter expects. Only the keys of the
 * family matter, not their values.
 */
const isIn = (family: object) => (name: ZelvoIcons) => name in family;
/**
 * ZelvoIconsNew isn't one of the families, so a new icon without a family is listed both here and
 * under Recent.
 */
const others = names.filter(name => !Object.values(families).some(family => name in family));

/**
 * Uses the theme's default icon colour, unlike the fixed grey of the size samples below, and gives
 * each icon its own name as accessibility label.
 */
const Row = ({ title, shown }: { title: string; shown: ReadonlyArray<ZelvoIcons> }) => {
  const theme = useZelvoTheme();
  return (
    <Samples title={title} isRow>
      {shown.map(name => (
        <Icon key={name} name={name} color={theme["icon-default"]} accessibilityLabel={name} />
      ))}
    </Samples>
  );
};

/**
 * An icon that sits in two families is drawn in both rows; the keys don't clash because each Row
 * builds its own list.
 */
export const Icons = () => (
  <>
    {Object.entries(families).map(([title, family]) => (
      <Row key={title} title={title} shown={names.filter(isIn(family))} />
    ))}
    <Row title="Others" shown={others} />
    <Row title="Recent" shown={names.filter(isIn(ZelvoIconsNew))} />
    <Samples title="Icon" isRow>
      <Icon name="bell" size={16} color="grey-450" />
      <Icon name="bell" size={24} color="grey-450" />
      <Icon name="bell" size={32} color="grey-450" />
      <Icon name="bell" size={48} color="grey-450" />
    </Samples>
    <Samples title="IconNavWallet" isRow>
      <IconNavWallet size={24} />
    </Samples>
    <Samples title="IconContained" isRow>
      <IconContained icon="bell" variant="tonal" color="neutral" />
    </Samples>
  </>
);
