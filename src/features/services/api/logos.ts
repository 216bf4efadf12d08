import { contentRepoUrl } from "@/app/config";

export interface ImageUri {
  readonly uri: string;
}

/** Where a service's logo may be, then its organisation's: the first that loads is shown. */
export const logoForService = (
  serviceId: string,
  organizationFiscalCode: string,
  baseUrl = `${contentRepoUrl}/logos`
): ReadonlyArray<ImageUri> => [
  { uri: `${baseUrl}/services/${serviceId.toLowerCase()}.png` },
  { uri: `${baseUrl}/organizations/${organizationFiscalCode.replace(/^0+/, "")}.png` }
];
