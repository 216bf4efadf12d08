/** What developers and testers find at the foot of the profile. */
import { isPlaygroundsEnabled } from "@/app/config";
import { isDebugModeEnabledSelector } from "@/app/store/debug";
import { setDebugModeEnabled } from "@/app/store/debugActions";
import { useZelvoTheme } from "@/design/contexts";
import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { H2 } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { AlertModal } from "@/ui/AlertModal";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useLightModal } from "@/ui/LightModal";
import { DeveloperActionsSection } from "./DeveloperActionsSection";
import { DeveloperDataSection } from "./DeveloperDataSection";
import { DeveloperTestEnvironmentSection } from "./DeveloperTestEnvironmentSection";
import { HumanInterfaceSection } from "./HumanInterfaceSection";
import { PlaygroundsSection } from "./PlaygroundsSection";

export const DeveloperModeSection = () => {
  const dispatch = useZelvoDispatch();
  const theme = useZelvoTheme();
  const { showUntilRestart } = useLightModal();
  const isDebugging = useZelvoSelector(isDebugModeEnabledSelector);
  return (
    <ContentWrapper>
      <VSpacer size={24} />
      <H2 role="heading" color={theme["textHeading-default"]}>
        {I18n.t("profile.main.developersSectionHeader")}
      </H2>
      <ListItemSwitch
        label={I18n.t("profile.main.debugMode")}
        value={isDebugging}
        onSwitchValueChange={isOn => dispatch(setDebugModeEnabled(isOn))}
      />
      {isPlaygroundsEnabled && <PlaygroundsSection />}
      <DeveloperTestEnvironmentSection
        onRestartNeeded={() =>
          showUntilRestart(
            <AlertModal message={I18n.t("profile.main.tallixEnvironment.alertMessage")} />
          )
        }
      />
      <HumanInterfaceSection />
      {isDebugging && (
        <>
          <DeveloperDataSection />
          <DeveloperActionsSection />
        </>
      )}
    </ContentWrapper>
  );
};
