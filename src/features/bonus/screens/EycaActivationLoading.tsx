import { isError } from "@/core/remoteValue";
import { eycaActivationStatusSelector } from "@/features/bonus/store/eyca";
import { dodEycaActivation, dodEycaActivationCancel } from "@/features/bonus/store/eycaActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { LoadingErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

export const EycaActivationLoading = () => {
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const hasFailed = isError(useZelvoSelector(eycaActivationStatusSelector));
  return (
    <LoadingErrorComponent
      isLoading={!hasFailed}
      loadingCaption={I18n.t("bonus.dod.activation.eyca.loading.caption")}
      loadingSubtitle={I18n.t("bonus.dod.activation.eyca.loading.subCaption")}
      errorText={I18n.t("bonus.dod.activation.eyca.error.title")}
      errorSubText={I18n.t("bonus.dod.activation.eyca.error.body")}
      onRetry={() => dispatch(dodEycaActivation.request())}
      onAbort={() => {
        dispatch(dodEycaActivationCancel());
        navigation.goBack();
      }}
    />
  );
};
