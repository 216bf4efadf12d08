/** The workers of the features, in the order in which a startup begins them. They end with it. */
import { fork } from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import { watchMessagesSaga } from "@/features/messages/saga/messages";
import { watchServicesSaga } from "@/features/services/saga/services";

export interface SessionContext {
  readonly client: BackendClient;
  readonly sessionToken: string;
}

type Worker = (context: SessionContext) => Generator;

/** What the startup itself needs: they begin before it knows who the citizen is. */
const sessionWorkers: ReadonlyArray<Worker> = [
  ({ client }) => watchServicesSaga(client),
  ({ client, sessionToken }) => watchMessagesSaga(client, sessionToken)
];

/** All others: once the citizen is in. */
const featureWorkers: ReadonlyArray<Worker> = [];

/** Delegate to it: a call would wait for the workers' end. */
function* start(workers: ReadonlyArray<Worker>, context: SessionContext) {
  for (const worker of workers) {
    yield* fork(worker, context);
  }
}

export const startSessionWorkers = (context: SessionContext) => start(sessionWorkers, context);
export const startFeatureWorkers = (context: SessionContext) => start(featureWorkers, context);
