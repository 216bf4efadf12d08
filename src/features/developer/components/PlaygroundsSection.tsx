import { ROUTES } from "@/app/store/routes";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { walletAddCoBadgeStart } from "@/features/paymentManager/store/coBadgeActions";
import {
  isTallixTestEnabledSelector,
  isVarekTestEnabledSelector
} from "@/features/profile/store/persistedPreferences";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import type { PlainScreen } from "@/navigation/service/screens";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { SectionRows } from "./SectionRows";

const Row = ({ value, onPress }: { value: string; onPress: () => void }) => (
  <ListItemNav value={value} accessibilityLabel={value} onPress={onPress} />
);

const Playground = ({ name, screen }: { name: string; screen: PlainScreen }) => {
  const navigation = useZelvoNavigation();
  return (
    <Row value={name} onPress={() => navigation.navigate(ROUTES.PROFILE_NAVIGATOR, { screen })} />
  );
};

/** Screens to try single services. */
export const PlaygroundsSection = () => {
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const isVarekTest = useZelvoSelector(isVarekTestEnabledSelector);
  const isTallixTest = useZelvoSelector(isTallixTestEnabledSelector);
  return (
    <SectionRows title="Playground">
      <Playground name="Lollipop" screen={ROUTES.LOLLIPOP_PLAYGROUND} />
      <Playground name="Markdown" screen={ROUTES.MARKDOWN_PLAYGROUND} />
      <Playground name="Zelvo Markdown" screen={ROUTES.ZELVO_MARKDOWN_PLAYGROUND} />
      <Playground name="DOD Landing Page" screen={ROUTES.DOD_LANDING_PLAYGROUND} />
      <Playground
        name={I18n.t("profile.main.trial.titleSection")}
        screen={ROUTES.TRIALS_SYSTEM_PLAYGROUND}
      />
      {isVarekTest && (
        <Playground name="Varek Onboarding" screen={ROUTES.VAREK_ONBOARDING_PLAYGROUND} />
      )}
      {isVarekTest && <Playground name="Varek Code" screen={ROUTES.VAREK_CODE_PLAYGROUND} />}
      <Row
        value="Documenti su Zelvo"
        onPress={() =>
          navigation.navigate(DORVAN_ROUTES.MAIN, { screen: DORVAN_ROUTES.PLAYGROUNDS })
        }
      />
      {isTallixTest && (
        <Row
          value={I18n.t("profile.main.addTestCard.title")}
          onPress={() => dispatch(walletAddCoBadgeStart(undefined))}
        />
      )}
    </SectionRows>
  );
};
