import { contentRepoUrl } from "@/app/config";

export interface ImageUri {
  readonly uri: string;
}

/** Where a service's logo may be, then its organisation's: the first that loads is shown. */
export const logoForService = (
  serviceId: string,
  organizationFiscalCode = "",
  baseUrl = `${contentRepoUrl}/logos`
): ReadonlyArray<ImageUri> => [
  { uri: `${baseUrl}/services/${serviceId.toLowerCase()}.png` },
  { uri: `${baseUrl}/organizations/${organizationFiscalCode.replace(/^0+/, "")}.png` }
];

export const logosForService = (service: {
  readonly service_id: string;
  readonly organization_fiscal_code?: string;
}) => logoForService(service.service_id, service.organization_fiscal_code);
