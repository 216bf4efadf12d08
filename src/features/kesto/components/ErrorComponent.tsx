import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ButtonOutline, ButtonSolid } from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { useLowerEdge } from "@/design/footerMeasurements";
import { Pictogram, type ZelvoPictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { useKestoSupportRequest } from "@/features/kesto/hooks/useKestoSupportRequest";
import { I18n } from "@/i18n/engine";
import { InfoScreenComponent } from "./InfoScreenComponent";

interface ErrorProps {
  title: string;
  subTitle: string;
  pictogram: ZelvoPictogram;
  /** to whom the citizen may write */
  email?: string;
  onPress: () => void;
  /** `onPress` tries again */
  retry?: boolean;
  /** the support desk may help */
  assistance?: boolean;
  /** the navigator's header keeps clear of the phone's upper edge */
  isHeaderVisible?: boolean;
}

/** Why a signing doesn't go on. */
export const ErrorComponent = ({
  title,
  subTitle,
  pictogram,
  email,
  onPress,
  retry = false,
  assistance = false,
  isHeaderVisible = false
}: ErrorProps) => {
  const theme = useZelvoTheme();
  const lowerEdge = useLowerEdge();
  const askSupport = useKestoSupportRequest();
  const second = assistance
    ? { label: I18n.t("features.kesto.errors.buttons.assistance"), onPress: () => askSupport() }
    : { label: I18n.t("features.kesto.errors.buttons.close"), onPress };
  return (
    <SafeAreaView
      edges={isHeaderVisible ? ["left", "right"] : ["top", "left", "right"]}
      style={[styles.screen, { backgroundColor: ZelvoColors[theme["appBackground-primary"]] }]}
    >
      <InfoScreenComponent
        image={<Pictogram name={pictogram} size={120} />}
        title={title}
        body={subTitle}
        email={email}
      />
      <View style={[styles.buttons, { marginBottom: Math.max(lowerEdge, 20) }]}>
        {(retry || assistance) && (
          <>
            <ButtonSolid
              fullWidth
              label={I18n.t(`features.kesto.errors.buttons.${retry ? "retry" : "back"}`)}
              onPress={onPress}
            />
            <VSpacer size={16} />
          </>
        )}
        <ButtonOutline fullWidth {...second} />
      </View>
    </SafeAreaView>
  );
};

/** Without texts of its own, it says that the systems have a problem. */
export const GenericErrorComponent = (
  props: Pick<ErrorProps, "onPress"> & Partial<Omit<ErrorProps, "pictogram">>
) => (
  <ErrorComponent
    title={I18n.t("features.kesto.errors.generic.default.title")}
    subTitle={I18n.t("features.kesto.errors.generic.default.subTitle")}
    {...props}
    pictogram="umbrellaNew"
  />
);

/** The backend no longer signs with this version of the app. */
export const OutdatedAppComponent = (props: Pick<ErrorProps, "onPress" | "isHeaderVisible">) => (
  <GenericErrorComponent
    {...props}
    title={I18n.t("features.kesto.errors.generic.update.title")}
    subTitle={I18n.t("features.kesto.errors.generic.update.subTitle")}
  />
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  buttons: { marginHorizontal: ZelvoVisualCostants.appMarginDefault }
});
