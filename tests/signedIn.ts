/** A citizen signed in at a local backend: the app's real state, and those of its workers that a test names. */
import { type Action, configureStore, Tuple } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import * as O from "fp-ts/Option";
import createSagaMiddleware from "redux-saga";
import { BackendStatus } from "@/api/content/backendStatus";
import * as config from "@/app/config";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import {
  applicationInitialized,
  startApplicationInitialization
} from "@/app/store/applicationActions";
import { generateKeyInfo } from "@/core/signing/keyInfo";
import { keyStore } from "@/platform/keyStore";
import { watchPendingActionsSaga } from "@/session/saga/pendingActions";
import { createSession, type Session } from "@/session/session";
import { idpSelected, loginSuccess } from "@/session/store/authenticationActions";
import { lollipopKeyTagSave, lollipopSetPublicKey } from "@/session/store/lollipopActions";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";
import { mariaRossi } from "../backends/data/citizens";
import { statusDocument } from "../backends/data/status";
import type { RunningBackend } from "../backends/testing";
import { PATIENCE_MS } from "./patience";

type Workers = (session: Session) => Generator;

export const signedIn = async (backend: RunningBackend, workers: Workers) => {
  const actions: Array<Action> = [];
  const sagas = createSagaMiddleware();
  const store = configureStore({
    reducer: (state: GlobalState | undefined, action: Action) => {
      actions.push(action);
      return rootReducer(state, action);
    },
    middleware: () => new Tuple(sagas)
  });

  // an expired session can be renewed
  Object.assign(config, { fastLoginEnabled: true });
  const status = BackendStatus.decode(statusDocument(backend.url, backend.state.content));
  if (E.isLeft(status)) {
    throw new Error("The status document is refused");
  }
  store.dispatch(backendStatusLoadSuccess(status.right));

  const keyTag = "device";
  const publicKey = await keyStore.generate(keyTag);
  store.dispatch(lollipopKeyTagSave({ keyTag }));
  store.dispatch(lollipopSetPublicKey({ publicKey }));

  const token = () => backend.signIn(mariaRossi, publicKey);
  const keyInfo = generateKeyInfo(O.some(keyTag), O.some(publicKey));
  const session = createSession(await token(), keyInfo, backend.url);
  store.dispatch(idpSelected({ id: "posteid", name: "Poste ID", logo: "", profileUrl: "" }));
  store.dispatch(loginSuccess({ token: session.token(), idp: "posteid" }));
  sagas.run(watchPendingActionsSaga);
  const task = sagas.run(workers, session);

  const until = (isTrue: (state: GlobalState) => boolean) =>
    new Promise<void>((resolve, reject) => {
      const late = new Error("The store never came to what the test waits for");
      const patience = setTimeout(() => {
        stop();
        late.message += `; last were ${actions.slice(-10).map(({ type }) => type)}`;
        reject(late);
      }, PATIENCE_MS);
      const check = () => {
        if (isTrue(store.getState())) {
          stop();
          clearTimeout(patience);
          resolve();
        }
      };
      const stop = store.subscribe(check);
      check();
    });

  return {
    store,
    /** all that were dispatched, in their order */
    actions,
    run: sagas.run,
    until,
    /** Dispatches, and gives the next action that answers. */
    ask: async <A extends Action>(request: Action, answers: (action: Action) => action is A) => {
      const before = actions.length;
      store.dispatch(request);
      const answer = () => actions.slice(before).find(answers);
      await until(() => answer() !== undefined);
      return answer()!;
    },
    /** The backend has answered 401, and nothing is renewed until `renew`: a request without `repeat` fails. */
    refused: () => until(() => actions.some(refreshSessionToken.request.match)),
    /** The session has another token, and a startup runs beside the workers. */
    renew: async () => {
      session.replaceToken(await token());
      store.dispatch(refreshSessionToken.success(session.token()));
      store.dispatch(startApplicationInitialization({ handleSessionExpiration: true }));
      store.dispatch(applicationInitialized({ actionsToWaitFor: [] }));
    },
    end: () => task.cancel()
  };
};

export type SignedIn = Awaited<ReturnType<typeof signedIn>>;

/** The message that a service has sent to the citizen. */
export const messageFrom = ({ state }: RunningBackend, service: string) => {
  const found = state.citizens
    .get(mariaRossi)
    ?.messages.find(({ service: { id } }) => id === service);
  if (!found) {
    throw new Error(`There is no message from "${service}"`);
  }
  return found;
};
