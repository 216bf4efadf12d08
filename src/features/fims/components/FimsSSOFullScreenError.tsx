import { fimsErrorStateSelector, type fimsErrorTagSelector } from "@/features/fims/store/sso";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

const texts = "FIMS.consentsScreen.errorStates";

/** A sign-in has failed. */
export const FimsSSOFullScreenError = ({
  errorTag
}: {
  errorTag: NonNullable<ReturnType<typeof fimsErrorTagSelector>>;
}) => {
  const navigation = useZelvoNavigation();
  const errorText = useZelvoSelector(fimsErrorStateSelector);
  useHeaderSecondLevel({ title: "", headerShown: false });
  const look =
    errorTag === "MISSING_INAPP_BROWSER"
      ? {
          pictogram: "updateOS" as const,
          title: I18n.t(`${texts}.missingInAppBrowser.title`),
          subtitle: I18n.t(`${texts}.missingInAppBrowser.body`)
        }
      : {
          pictogram: "umbrellaNew" as const,
          title: (errorTag === "DEBUG" && errorText) || I18n.t(`${texts}.tempErrorBody`)
        };
  return (
    <OperationResultScreenContent
      {...look}
      action={{ label: I18n.t("global.buttons.close"), onPress: () => navigation.goBack() }}
    />
  );
};
