import { useEffect, useState } from "react";
import * as pot from "@/core/pot";
import {
  ErrorComponent,
  GenericErrorComponent,
  OutdatedAppComponent
} from "@/features/kesto/components/ErrorComponent";
import { SuccessComponent } from "@/features/kesto/components/SuccessComponent";
import { problemOf } from "@/features/kesto/problem";
import { isKestoEnabledSelector } from "@/features/kesto/store/kesto";
import {
  kestoEndRequest,
  kestoResumeRequest,
  kestoSignatureRequestFromId
} from "@/features/kesto/store/kestoActions";
import { isKestoSignatureOpenSelector, kestoSignatureSelector } from "@/features/kesto/store/qtsp";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import {
  kestoSignatureRequestIdSelector,
  kestoSignatureRequestSelector
} from "@/features/kesto/store/signatureRequest";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { NavigationService } from "@/navigation/service/NavigationService";
import { resetAction } from "@/navigation/service/routesAfter";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useRetryOnReturn } from "@/ui/hooks/useRetryOnReturn";
import { useUntilLoaded } from "@/ui/hooks/useUntilLoaded";
import { LoadingComponent } from "@/ui/LoadingComponent";

/** Where a signing begins: loads the request, and finds out what can be done with it. */
export const KestoSignatureScreen = () => {
  // a new object at each opening, also by the same link
  const params = useScreenParams(KESTO_ROUTES.ROUTER);
  const signatureRequestId = params?.signatureRequestId;
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const isEnabled = useZelvoSelector(isKestoEnabledSelector);
  const request = useZelvoSelector(kestoSignatureRequestSelector);
  // what was loaded before may have been signed meanwhile, or be another one
  const [asked, setAsked] = useState<typeof params>();

  useEffect(() => {
    if (pot.isLoading(kestoSignatureSelector(getState()))) {
      // first the citizen learns what became of the signature that is being made
      navigation.navigate(KESTO_ROUTES.TYP);
      if (params?.signatureRequestId !== kestoSignatureRequestIdSelector(getState())) {
        NavigationService.onceLeft(() =>
          NavigationService.resume(KESTO_ROUTES.MAIN, { screen: KESTO_ROUTES.ROUTER, params })
        );
      }
      return;
    }
    const { routes } = navigation.getState();
    if (
      isEnabled &&
      routes.some(({ name }) => name === KESTO_ROUTES.DOCUMENTS) &&
      params?.signatureRequestId &&
      params.signatureRequestId === kestoSignatureRequestIdSelector(getState()) &&
      isKestoSignatureOpenSelector(getState())
    ) {
      // its steps lie below, as the citizen has left them
      navigation.goBack();
      dispatch(kestoResumeRequest(params.signatureRequestId));
      return;
    }
    if (routes.length > 1) {
      // a signing under way may end by this: its screens would have nothing to show
      navigation.dispatch(state => resetAction(state, state.routes.slice(-1)));
    }
    if (isEnabled && params?.signatureRequestId) {
      dispatch(kestoSignatureRequestFromId.request(params.signatureRequestId));
      setAsked(params);
    }
  }, [dispatch, getState, navigation, isEnabled, params]);

  const shown = params && asked === params ? request : pot.none;
  const isAnotherCitizens = shown.kind === "PotNoneError" && problemOf(shown.error)?.status === 404;
  const hasFailed = pot.isError(shown) && !isAnotherCitizens;
  const isFailure = useUntilLoaded(hasFailed, pot.isLoading(shown));
  useRetryOnReturn(hasFailed, () => {
    if (signatureRequestId) {
      dispatch(kestoSignatureRequestFromId.request(signatureRequestId));
    }
  });

  const close = () => dispatch(kestoEndRequest());
  if (!isEnabled) {
    return <OutdatedAppComponent onPress={close} />;
  }
  if (pot.isStrictSome(shown)) {
    return <SuccessComponent signatureRequest={shown.value} />;
  }
  if (isAnotherCitizens) {
    return (
      <ErrorComponent
        pictogram="accessDenied"
        title={I18n.t("features.kesto.errors.generic.wrongUser.title")}
        subTitle={I18n.t("features.kesto.errors.generic.wrongUser.subTitle")}
        onPress={close}
      />
    );
  }
  if (isFailure || !signatureRequestId) {
    return <GenericErrorComponent onPress={close} />;
  }
  return <LoadingComponent onCancel={close} />;
};
