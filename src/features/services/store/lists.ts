/** How the lists of the services backend are kept: whole, or page by page. */
import type { Action } from "@reduxjs/toolkit";
import type { AsyncAction } from "@/core/actions";
import * as pot from "@/core/pot";
import type { InstitutionsResource } from "@/features/services/api/types";
import { isSessionOver } from "@/session/store/authenticationActions";
import type { PageRequest } from "./listsActions";

/** With the session ends what it was loading: the next one has to ask anew. */
const withoutLoad = <T, E>(state: pot.Pot<T, E>, action: Action): pot.Pot<T, E> => {
  if (!isSessionOver(action) || !pot.isLoadingOrUpdating(state)) {
    return state;
  }
  return pot.isSome(state) ? pot.some(state.value) : pot.none;
};

export const wholeListReducer =
  <T, E>({ request, success, failure }: AsyncAction<void, T, E>, empty: T) =>
  (state: pot.Pot<T, E> = pot.none, action: Action): pot.Pot<T, E> => {
    if (request.match(action)) {
      return pot.isSome(state) ? pot.toUpdating(state, empty) : pot.noneLoading;
    }
    if (success.match(action)) {
      return pot.some(action.payload);
    }
    return failure.match(action) ? pot.toError(state, action.payload) : withoutLoad(state, action);
  };

export interface Page extends PageRequest {
  readonly count: number;
}

interface Paging<Request, P> {
  readonly emptyPage: (request: Request) => P;
  /** Keeps of what is held only what comes before the page, which may have been asked for twice. */
  readonly join: (held: P, page: P) => P;
  /** The list stays until its new first page arrives, and goes on as before if that only renews it. */
  readonly renew?: (held: P, first: P) => P;
}

/** What is held after the last row that both have goes on behind the new first page. */
export const renewInstitutions = (
  held: InstitutionsResource,
  first: InstitutionsResource
): InstitutionsResource => {
  const ids = new Set(first.institutions.map(({ id }) => id));
  const last = held.institutions.findLastIndex(({ id }) => ids.has(id));
  if (isLastPageOf(first) || last < 0) {
    return first;
  }
  const institutions = [...first.institutions, ...held.institutions.slice(last + 1)];
  const { limit, count } = first;
  // one that was removed leaves a gap at the end: the last page is then asked for again
  const isComplete = institutions.length >= Math.min(held.offset + limit, count);
  return { ...first, institutions, offset: isComplete ? held.offset : held.offset - limit };
};

export const institutionsPaging = {
  emptyPage: (request: PageRequest): InstitutionsResource => ({
    ...request,
    count: 0,
    institutions: []
  }),
  join: (held: InstitutionsResource, page: InstitutionsResource): InstitutionsResource => ({
    ...page,
    institutions: [...held.institutions.slice(0, page.offset), ...page.institutions]
  })
};

/** Written by hand: `createReducer` would look through thousands of rows at each page. */
export const pagesReducer =
  <Request extends PageRequest, P extends Page, E>(
    { request, success, failure, cancel }: AsyncAction<Request, P, E>,
    { emptyPage, join, renew }: Paging<Request, P>
  ) =>
  (state: pot.Pot<P, E> = pot.none, action: Action): pot.Pot<P, E> => {
    if (request.match(action)) {
      const isKept = renew !== undefined || action.payload.offset > 0;
      return isKept && pot.isSome(state)
        ? pot.toUpdating(state, emptyPage(action.payload))
        : pot.noneLoading;
    }
    if (success.match(action)) {
      const page = action.payload;
      if (!pot.isSome(state)) {
        return pot.some(page);
      }
      if (page.offset > 0) {
        return pot.some(join(state.value, page));
      }
      const isRenewal = pot.isUpdating(state) && state.newValue.isRenewal;
      return pot.some(renew && isRenewal ? renew(state.value, page) : page);
    }
    if (failure.match(action)) {
      return pot.toError(state, action.payload);
    }
    return cancel.match(action) ? pot.none : withoutLoad(state, action);
  };

/** −1 when the total has shrunk below the last page, so that the list begins anew. */
export const currentPageOf = (held: Page | undefined) => {
  if (!held) {
    return 0;
  }
  return held.offset >= held.count ? -1 : held.offset / held.limit;
};

export const isLastPageOf = (held: Page | undefined) =>
  held !== undefined && (currentPageOf(held) + 1) * held.limit >= held.count;
