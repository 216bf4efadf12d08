/** The public bodies whose services the citizen has looked at. */
import { combineReducers, createAction, createReducer } from "@reduxjs/toolkit";
import type { ServicePublic } from "@/api/backend/services";
import type { GlobalState } from "@/app/root/state";
import { loadServiceDetail } from "@/features/services/store/detailsActions";
import { logoutSuccess, sessionExpired } from "@/session/store/authenticationActions";

export interface Organization {
  readonly name: string;
  readonly fiscalCode: string;
}
type Organizations = ReadonlyArray<Organization>;
type NamesByFiscalCode = Readonly<Record<string, string>>;

export interface OrganizationsState {
  readonly all: Organizations;
  readonly nameByFiscalCode: NamesByFiscalCode;
}

export const updateOrganizations = createAction<ServicePublic>("UPDATE_ORGANIZATIONS");

const none: Organizations = [];
const all = createReducer(none, builder =>
  builder
    .addCase(loadServiceDetail.success, (known, { payload }) => {
      const { organization_name: name, organization_fiscal_code: fiscalCode } = payload;
      return known.some(organization => organization.fiscalCode === fiscalCode)
        ? known
        : [...known, { name, fiscalCode }];
    })
    .addCase(logoutSuccess, () => none)
    .addCase(sessionExpired, () => none)
);

const noNames: NamesByFiscalCode = {};
const nameByFiscalCode = createReducer(noNames, builder =>
  builder
    .addCase(updateOrganizations, (names, { payload }) => ({
      ...names,
      [payload.organization_fiscal_code]: payload.organization_name
    }))
    .addCase(logoutSuccess, () => noNames)
    .addCase(sessionExpired, () => noNames)
);

export const organizationsReducer = combineReducers({ all, nameByFiscalCode });

export const organizationsAllSelector = ({ entities }: GlobalState) => entities.organizations.all;
/** @public */
export const organizationNamesByFiscalCodeSelector = ({ entities }: GlobalState) =>
  entities.organizations.nameByFiscalCode;
