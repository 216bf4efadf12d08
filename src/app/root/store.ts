/** The app's one store, with its workers and what of it is stored. */
import { configureStore, Tuple } from "@reduxjs/toolkit";
import createSagaMiddleware from "redux-saga";
import { captureException } from "@/analytics/crashReports";
import { actionTracking } from "@/analytics/tracker";
import { dorvanRemoveIntegrityKeyTag } from "@/features/dorvan/store/dorvanActions";
import { appState } from "@/platform/appState";
import { secureStorage } from "@/platform/secureStorage";
import { followState } from "./followState";
import { persistedEntries } from "./persistedEntries";
import { createPersistor, type Persistor } from "./persistor";
import { rootReducer } from "./reducer";
import { root } from "./saga";

const workers = createSagaMiddleware({
  onError: captureException,
  // lets workers wait until the phone has stored what they depend on
  context: { saved: ((...asked) => persistor.saved(...asked)) satisfies Persistor["saved"] }
});

export const store = configureStore({
  reducer: rootReducer,
  // actions and state carry dates, errors and functions by design
  middleware: () => new Tuple(workers, actionTracking),
  devTools: false
});

export const persistor = createPersistor(store, persistedEntries, captureException);

// the system may end an app in the background without a word
appState.onChange(state => {
  if (state !== "active") {
    void persistor.flush();
  }
});

const chooseLocale = followState(store);
// if the storage stays closed, the page that says so is in the phone's own language
const closedStorage = setTimeout(chooseLocale, 5000);

/**
 * Resolves when the workers listen. They start after the stored state is there, or they would take a known phone for a
 * new one, and after the citizen's language is there, in which they write texts.
 */
export const started = persistor.restored.then(async () => {
  clearTimeout(closedStorage);
  await chooseLocale();
  workers.run(root);
});

/** For a phone that refuses its keys for good: the wallet's too, though its tag is stored elsewhere. */
export const giveUpStorage = async () => {
  await secureStorage.renew();
  await persistor.restored;
  store.dispatch(dorvanRemoveIntegrityKeyTag());
};
