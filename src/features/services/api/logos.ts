/*
 * Builds the addresses of logos in the content repository from a service's id or an organisation's
 * fiscal code.
 */
import { contentRepoUrl } from "@/app/config";

export interface ImageUri {
  readonly uri: string;
}

/**
 * Leading zeros are cut from the file's name: "00512340019" gives `/organizations/512340019.png`.
 * The result is a list of one, so that it can be spread after a service's own logo.
 */
export const getLogoForInstitution = (
  fiscalCode: string,
  baseUrl = `${contentRepoUrl}/logos`
): readonly [ImageUri] => [
  { uri: `${baseUrl}/organizations/${fiscalCode.replace(/^0+/, "")}.png` }
];

/** Where a service's logo may be, then its organisation's: the first that loads is shown. */
export const logoForService = (
  serviceId: string,
  organizationFiscalCode = "",
  baseUrl = `${contentRepoUrl}/logos`
): ReadonlyArray<ImageUri> => [
  { uri: `${baseUrl}/services/${serviceId.toLowerCase()}.png` },
  ...getLogoForInstitution(organizationFiscalCode, baseUrl)
];

/**
 * For objects that carry these two fields under their snake case names.
 */
export const logosForService = (service: {
  readonly service_id: string;
  readonly organization_fiscal_code?: string;
}) => logoForService(service.service_id, service.organization_fiscal_code);
