import { captureException } from "@/analytics/crashReports";
import { ButtonSolid } from "@/design/Button";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VStack } from "@/design/Stack";
import { cacheClearingRequest } from "@/features/developer/store/developerActions";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { keyValueStore } from "@/platform/keyValueStore";
import { sessionExpired } from "@/session/store/authenticationActions";
import { useZelvoDispatch } from "@/ui/hooks/store";

/** Writes all that the phone stores to the console. The bundler leaves it out of a release. */
const dumpStore = async () => {
  if (__DEV__) {
    const { log, error } = console;
    try {
      log("[DUMP START]");
      const keys = await keyValueStore.getAllKeys();
      log(`\tAvailable keys: ${keys.join(", ")}`);
      await Promise.all(
        keys.map(async key => {
          const value = await keyValueStore.getItem(key);
          log(`\tValue for ${key}\n\t\t`, value);
        })
      );
      log("[DUMP END]");
    } catch (failure) {
      error(failure);
    }
  }
};

interface ActionProps {
  label: string;
  color?: "danger" | "primary";
  onPress: () => void;
}

const Action = ({ label, color = "danger", onPress }: ActionProps) => (
  <ButtonSolid fullWidth color={color} label={label} accessibilityLabel={label} onPress={onPress} />
);

/** What a phone is made to forget, and what is tried out with outside services. */
export const DeveloperActionsSection = () => {
  const dispatch = useZelvoDispatch();
  const confirmClearing = () =>
    alert.show(
      I18n.t("profile.main.cache.alert"),
      undefined,
      [
        { text: I18n.t("global.buttons.cancel"), style: "cancel" },
        {
          text: I18n.t("global.buttons.confirm"),
          style: "destructive",
          onPress: () => dispatch(cacheClearingRequest())
        }
      ],
      { cancelable: false }
    );
  return (
    <>
      <ListItemHeader label="Actions" />
      <VStack space={16}>
        <Action label={I18n.t("profile.main.cache.clear")} onPress={confirmClearing} />
        {__DEV__ && (
          <>
            <Action
              label={I18n.t("profile.main.forgetCurrentSession")}
              onPress={() => dispatch(sessionExpired())}
            />
            <Action
              label={I18n.t("profile.main.clearAsyncStorage")}
              onPress={() => void keyValueStore.clear().catch(() => undefined)}
            />
            <Action
              color="primary"
              label={I18n.t("profile.main.dumpAsyncStorage")}
              onPress={() => void dumpStore()}
            />
          </>
        )}
        <Action
          color="primary"
          label={I18n.t("profile.main.sentryTestEvent")}
          onPress={() => captureException(new Error("Random test Error"))}
        />
      </VStack>
    </>
  );
};
