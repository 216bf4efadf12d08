import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import { call, put } from "typed-redux-saga";
import { ContentClient } from "@/api/content/client";
import {
  contentMunicipalityLoad,
  loadContextualHelpData,
  loadIdps
} from "@/app/content/store/contentActions";
import { takeEvery, takeLatest } from "@/app/saga/watch";
import { readableReport } from "@/core/codecs/reporters";
import { convertUnknownToError } from "@/core/errors";
import type { DecodedResponse } from "@/core/http/request";
import { loadAvailableBonuses } from "@/features/bonus/store/bonusActions";

type Answer<T> = t.Validation<
  DecodedResponse<200, T> | DecodedResponse<404, string> | DecodedResponse<500, string>
>;

/** The document, or a readable reason why there is none. */
export const documentOf = <T>(answer: Answer<T>, report = readableReport): T => {
  if (E.isLeft(answer)) {
    throw new Error(report(answer.left));
  }
  if (answer.right.status !== 200) {
    throw new Error(`response status ${answer.right.status}`);
  }
  return answer.right.value;
};

export function* loadDocument<T>(
  load: () => Promise<Answer<T>>,
  outcome: { success(document: T): Action; failure(error: Error): Action },
  report = readableReport
) {
  try {
    const document = documentOf(yield* call(load), report);
    yield* put(outcome.success(document));
  } catch (error) {
    yield* put(outcome.failure(convertUnknownToError(error)));
  }
}

function* loadMunicipality(
  getMunicipality: ContentClient["getMunicipality"],
  { payload: codiceCatastale }: ReturnType<typeof contentMunicipalityLoad.request>
) {
  try {
    const data = documentOf(yield* call(getMunicipality, { codiceCatastale }));
    yield* put(contentMunicipalityLoad.success({ codiceCatastale, data }));
  } catch (error) {
    const failure = { codiceCatastale, error: convertUnknownToError(error) };
    yield* put(contentMunicipalityLoad.failure(failure));
  }
}

export function* watchContentSaga() {
  const client = ContentClient();
  yield* takeEvery(contentMunicipalityLoad.request, loadMunicipality, client.getMunicipality);
  yield* takeLatest(loadContextualHelpData.request, () =>
    loadDocument(client.getContextualHelp, loadContextualHelpData)
  );
  yield* takeLatest(loadIdps.request, () => loadDocument(client.getIdps, loadIdps));
  yield* put(loadContextualHelpData.request());
  yield* takeLatest(loadAvailableBonuses.request, () =>
    loadDocument(client.getBonusAvailable, loadAvailableBonuses)
  );
}
