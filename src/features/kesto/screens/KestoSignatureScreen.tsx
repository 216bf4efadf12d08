import { CommonActions } from "@react-navigation/native";
import * as E from "fp-ts/Either";
import { useEffect, useState } from "react";
import { ProblemJson } from "@/api/backend/problem";
import { getErrorFromNetworkError, type NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import { ErrorComponent, GenericErrorComponent } from "@/features/kesto/components/ErrorComponent";
import { SuccessComponent } from "@/features/kesto/components/SuccessComponent";
import { isKestoEnabledSelector } from "@/features/kesto/store/kesto";
import { kestoEndRequest, kestoSignatureRequestFromId } from "@/features/kesto/store/kestoActions";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { kestoSignatureRequestSelector } from "@/features/kesto/store/signatureRequest";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { LoadingComponent } from "@/ui/LoadingComponent";

/** The worker puts the answer's problem into the message. */
const isAnothers = (error: NetworkError): boolean => {
  const problem = E.chainW(ProblemJson.decode)(
    E.tryCatch(() => JSON.parse(getErrorFromNetworkError(error).message), String)
  );
  return E.isRight(problem) && problem.right.status === 404;
};

/** Where a signing begins: loads the request, and finds out what can be done with it. */
export const KestoSignatureScreen = () => {
  const { signatureRequestId } = useScreenParams(KESTO_ROUTES.ROUTER) ?? {};
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  const isEnabled = useZelvoSelector(isKestoEnabledSelector);
  const request = useZelvoSelector(kestoSignatureRequestSelector);
  // what was loaded before may have been signed meanwhile, or be another one
  const [asked, setAsked] = useState<string>();

  useEffect(() => {
    if (navigation.getState().routes.length > 1) {
      // a signing under way may end by this: its screens would have nothing to show
      navigation.dispatch(({ routes, ...state }) =>
        CommonActions.reset({ ...state, routes: routes.slice(-1), index: 0 })
      );
    }
  }, [navigation]);
  useEffect(() => {
    if (isEnabled && signatureRequestId) {
      dispatch(kestoSignatureRequestFromId.request(signatureRequestId));
      setAsked(signatureRequestId);
    }
  }, [dispatch, isEnabled, signatureRequestId]);

  const close = () => dispatch(kestoEndRequest());
  if (!isEnabled) {
    return (
      <GenericErrorComponent
        title={I18n.t("features.kesto.errors.generic.update.title")}
        subTitle={I18n.t("features.kesto.errors.generic.update.subTitle")}
        onPress={close}
      />
    );
  }
  const shown = signatureRequestId && asked === signatureRequestId ? request : pot.none;
  if (pot.isStrictSome(shown)) {
    return <SuccessComponent signatureRequest={shown.value} />;
  }
  if (shown.kind === "PotNoneError" && isAnothers(shown.error)) {
    return (
      <ErrorComponent
        pictogram="accessDenied"
        title={I18n.t("features.kesto.errors.generic.wrongUser.title")}
        subTitle={I18n.t("features.kesto.errors.generic.wrongUser.subTitle")}
        onPress={close}
      />
    );
  }
  if (pot.isError(shown) || !signatureRequestId) {
    return (
      <GenericErrorComponent
        title={I18n.t("features.kesto.errors.generic.default.title")}
        subTitle={I18n.t("features.kesto.errors.generic.default.subTitle")}
        onPress={close}
      />
    );
  }
  return <LoadingComponent />;
};
