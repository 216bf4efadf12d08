import { useFocusEffect } from "@react-navigation/native";
import { cieFlowForDevServerEnabled } from "@/app/config";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ModuleNavigation } from "@/design/modules/ModuleNavigation";
import { ContentWrapper, VStack } from "@/design/Stack";
import { trackDorvanIDMethod, trackDorvanIDMethodSelected } from "@/features/dorvan/analytics";
import { useEidIssuance } from "@/features/dorvan/eidIssuance";
import { dorvanIsCieSupportedSelector } from "@/features/dorvan/store/dorvan";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

const modes = [
  { mode: "spid", tracked: "spid", icon: "spid" },
  { mode: "ciePin", tracked: "cie_pin", icon: "fiscalCodeIndividual" },
  { mode: "cieId", tracked: "cieid", icon: "device" }
] as const;

export const DorvanIdentificationModeSelectionScreen = () => {
  const machine = useEidIssuance();
  const isCieSupported =
    useZelvoSelector(dorvanIsCieSupportedSelector) || cieFlowForDevServerEnabled;
  useFocusEffect(trackDorvanIDMethod);
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{ label: I18n.t("features.dorvan.identification.mode.title") }}
      description={I18n.t("features.dorvan.identification.mode.description")}
      headerActionsProp={{ showHelp: true }}
    >
      <ContentWrapper>
        <ListItemHeader label={I18n.t("features.dorvan.identification.mode.header")} />
        <VStack space={8}>
          {modes
            .filter(({ mode }) => mode !== "ciePin" || isCieSupported)
            .map(({ mode, tracked, icon }) => (
              <ModuleNavigation
                key={mode}
                icon={icon}
                title={I18n.t(`features.dorvan.identification.mode.method.${mode}.title`)}
                subtitle={I18n.t(`features.dorvan.identification.mode.method.${mode}.subtitle`)}
                onPress={() => {
                  machine.send({ type: "select-identification-mode", mode });
                  trackDorvanIDMethodSelected({ DORVAN_ID_method: tracked });
                }}
              />
            ))}
        </VStack>
      </ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  );
};
