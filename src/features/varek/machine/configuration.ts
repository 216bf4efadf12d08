/** The steps by which a citizen sets up an initiative. */
import * as E from "fp-ts/Either";
import { put, type SagaGenerator, select, take } from "typed-redux-saga";
import { fromCallback, fromPromise } from "xstate";
import type { DecodedResponse } from "@/core/http/request";
import * as pot from "@/core/pot";
import { ZelvoToast } from "@/design/toasts";
import {
  convertWalletV2toWalletV1,
  type LegacyWallet
} from "@/features/paymentManager/api/convertWallet";
import { readSavedMethods } from "@/features/paymentManager/saga/savedMethods";
import type { VarekClient } from "@/features/varek/api/client";
import { WalletErrorDTO } from "@/features/varek/api/errors";
import type { IbanDTO } from "@/features/varek/api/iban";
import type { InstrumentDTO } from "@/features/varek/api/instruments";
import { InitiativeFailure, InitiativeFailureType } from "@/features/varek/configurationFailures";
import { type VarekAsk, varekAnswer } from "@/features/varek/saga/request";
import {
  varekInitiativeDetailsSelector,
  varekInitiativeIdSelector
} from "@/features/varek/store/initiative";
import { varekInitiativeGet } from "@/features/varek/store/initiativeActions";
import { VarekConfigurationRoutes, VarekDetailsRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import type { useHeldNavigator } from "@/navigation/service/hooks";
import type {
  IbanEnrollment,
  InstrumentChange,
  InstrumentOutcome,
  varekConfigurationMachine
} from "./configurationMachine";
import { type AppStore, changeReply, doFlowWork, fail, failureOf, flowActor } from "./flow";

type Steps = Parameters<typeof varekConfigurationMachine.provide>[0];

interface OfInitiative {
  readonly initiativeId: string;
}

const { GENERIC, INITIATIVE_ERROR, IBAN_LIST_LOAD_FAILURE, IBAN_ENROLL_FAILURE } =
  InitiativeFailureType;
const { INSTRUMENTS_LIST_LOAD_FAILURE, INSTRUMENT_ENROLL_FAILURE, INSTRUMENT_DELETE_FAILURE } =
  InitiativeFailureType;

/** `unreadable`: the failure when the answer can't be read */
function* read<R extends DecodedResponse>(
  ask: VarekAsk<R>,
  failure: InitiativeFailureType,
  unreadable = failure
) {
  const answer = yield* varekAnswer(ask);
  if (E.isLeft(answer)) {
    return fail(unreadable);
  }
  const { status, value } = answer.right;
  return status === 200 ? (value as Extract<R, { readonly status: 200 }>["value"]) : fail(failure);
}

/** Fails unless it is done: with what the backend says, if that helps the citizen. */
function* change<R extends DecodedResponse>(
  ask: VarekAsk<R>,
  failure: InitiativeFailureType,
  isDone: () => SagaGenerator<boolean>
) {
  const answer = yield* changeReply(ask, failure, isDone);
  if (answer && answer.status !== 200) {
    const reason = WalletErrorDTO.is(answer.value) ? answer.value.code : undefined;
    fail(InitiativeFailure.is(reason) ? reason : failure);
  }
}

const readInitiative = (client: VarekClient, { initiativeId }: OfInitiative) =>
  read(citizen => client.getWalletDetail({ ...citizen, initiativeId }), GENERIC, INITIATIVE_ERROR);

function* readInstruments(client: VarekClient, { initiativeId }: OfInitiative) {
  const { instrumentList } = yield* read(
    citizen => client.getInstrumentList({ ...citizen, initiativeId }),
    INSTRUMENTS_LIST_LOAD_FAILURE
  );
  return instrumentList;
}

/** Each account once, under its first name. */
export const withoutRepeats = (ibans: ReadonlyArray<IbanDTO>): ReadonlyArray<IbanDTO> =>
  ibans.filter(({ iban }, index) => ibans.findIndex(each => each.iban === iban) === index);

function* changeInstrument(
  client: VarekClient,
  initiativeId: string,
  event: InstrumentChange
): SagaGenerator<void> {
  const isHeld = (isIt: (instrument: InstrumentDTO) => boolean) =>
    function* askForInstruments() {
      const instruments = yield* readInstruments(client, { initiativeId });
      return instruments.some(
        instrument => instrument.status !== "PENDING_DEACTIVATION_REQUEST" && isIt(instrument)
      );
    };
  if (event.type === "enroll-instrument") {
    const { walletId: idWallet } = event;
    yield* change(
      citizen => client.enrollInstrument({ ...citizen, initiativeId, idWallet }),
      INSTRUMENT_ENROLL_FAILURE,
      isHeld(each => each.idWallet === idWallet)
    );
  } else {
    const { instrumentId } = event;
    const isLinked = isHeld(each => each.instrumentId === instrumentId);
    yield* change(
      citizen => client.deleteInstrument({ ...citizen, initiativeId, instrumentId }),
      INSTRUMENT_DELETE_FAILURE,
      function* isGone() {
        return !(yield* isLinked());
      }
    );
  }
}

const tellFailure = (failure: InitiativeFailureType) =>
  ZelvoToast.error(I18n.t(`varek.configuration.failureStates.${failure}`));
const tellIbanLinked = () => ZelvoToast.success(I18n.t("varek.configuration.iban.updateToast"));

/** The initiative's screen may have read it before the change. */
function* readAgainIfShown(initiativeId: string) {
  while (pot.isLoading(yield* select(varekInitiativeDetailsSelector))) {
    yield* take([varekInitiativeGet.success.type, varekInitiativeGet.failure.type]);
  }
  if ((yield* select(varekInitiativeIdSelector)) === initiativeId) {
    yield* put(varekInitiativeGet.request({ initiativeId }));
  }
}

/** A change goes on when the citizen leaves the set-up. Then nothing there shows how it ended: they are told. */
const doChange = (
  store: AppStore,
  { initiativeId }: OfInitiative,
  work: (client: VarekClient) => SagaGenerator<void>,
  left: AbortSignal,
  tellDone?: () => void
) =>
  doFlowWork(store, function* (client) {
    // or the initiative's page would show it as it was before the change
    yield* put(varekInitiativeGet.cancel());
    try {
      yield* work(client);
      if (left.aborted) {
        tellDone?.();
      }
    } catch (error) {
      if (!left.aborted) {
        throw error;
      }
      tellFailure(failureOf(InitiativeFailure, { error }));
    }
    if (left.aborted) {
      yield* readAgainIfShown(initiativeId);
    }
  });

function* linkIban(
  client: VarekClient,
  { initiativeId, iban: chosen }: IbanEnrollment
): SagaGenerator<void> {
  const { iban, description } = chosen ?? fail(GENERIC);
  yield* change(
    citizen => client.enrollIban({ ...citizen, initiativeId, body: { iban, description } }),
    IBAN_ENROLL_FAILURE,
    function* isLinked() {
      return (yield* readInitiative(client, { initiativeId })).iban === iban;
    }
  );
}

export const createActorsImplementation = (store: AppStore) => ({
  getInitiative: flowActor(store, readInitiative),
  getIbanList: flowActor(store, function* (client) {
    const { ibanList } = yield* read(client.getIbanList, IBAN_LIST_LOAD_FAILURE);
    return { ibanList: withoutRepeats(ibanList) };
  }),
  enrollIban: fromPromise<void, IbanEnrollment>(({ input, signal }) =>
    doChange(store, input, client => linkIban(client, input), signal, tellIbanLinked)
  ),
  getWalletInstruments: flowActor(store, function* (): SagaGenerator<ReadonlyArray<LegacyWallet>> {
    const answer = yield* readSavedMethods();
    return E.isRight(answer) && answer.right.status === 200
      ? (answer.right.value.data ?? [])
          .map(convertWalletV2toWalletV1)
          .filter(({ type }) => type === "CREDIT_CARD")
      : fail(INSTRUMENTS_LIST_LOAD_FAILURE);
  }),
  getInitiativeInstruments: flowActor(store, readInstruments),
  instrumentsEnrollmentLogic: fromCallback<InstrumentChange, OfInitiative>(
    ({ input: { initiativeId }, receive, sendBack }) => {
      const left = new AbortController();
      const answer = (outcome: InstrumentOutcome) => {
        if (!left.signal.aborted) {
          sendBack(outcome);
        }
      };
      receive(event => {
        const { walletId, type } = event;
        doChange(
          store,
          { initiativeId },
          client => changeInstrument(client, initiativeId, event),
          left.signal
        ).then(
          () =>
            answer({
              type: "update-instrument-success",
              walletId,
              enrolling: type === "enroll-instrument"
            }),
          error =>
            answer({
              type: "update-instrument-failure",
              walletId,
              failure: failureOf(InitiativeFailure, { error })
            })
        );
      });
      return () => left.abort();
    }
  )
});

export const createActionsImplementation = (
  moves: Pick<ReturnType<typeof useHeldNavigator>, "show" | "leave" | "returnTo">
): Steps["actions"] => {
  const show = (screen: Parameters<typeof moves.show>[0]) => () => moves.show(screen);
  return {
    navigateToConfigurationIntro: show(VarekConfigurationRoutes.VAREK_CONFIGURATION_INTRO),
    navigateToIbanEnrollmentScreen: show(
      VarekConfigurationRoutes.VAREK_CONFIGURATION_IBAN_ENROLLMENT
    ),
    navigateToIbanOnboardingScreen: show(VarekConfigurationRoutes.VAREK_CONFIGURATION_IBAN_LANDING),
    navigateToIbanOnboardingFormScreen: show(
      VarekConfigurationRoutes.VAREK_CONFIGURATION_IBAN_ONBOARDING
    ),
    navigateToInstrumentsEnrollmentScreen: show(
      VarekConfigurationRoutes.VAREK_CONFIGURATION_INSTRUMENTS_ENROLLMENT
    ),
    navigateToConfigurationSuccessScreen: show(
      VarekConfigurationRoutes.VAREK_CONFIGURATION_SUCCESS
    ),
    navigateToInitiativeDetailScreen: ({ context: { initiativeId } }) =>
      moves.returnTo([
        VarekDetailsRoutes.VAREK_DETAILS_MAIN,
        { screen: VarekDetailsRoutes.VAREK_DETAILS_MONITORING, params: { initiativeId } }
      ]),
    showUpdateIbanToast: tellIbanLinked,
    showFailureToast: ({ context: { failure } }) => {
      if (failure) {
        tellFailure(failure);
      }
    },
    exitConfiguration: moves.leave
  };
};
