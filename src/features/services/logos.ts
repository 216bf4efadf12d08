import { contentRepoUrl } from "@/app/config";

interface LogoOwner {
  readonly service_id: string;
  readonly organization_fiscal_code?: string;
}

/** The service's own logo first, then its organisation's. */
export const logoForService = (
  serviceId: string,
  organizationFiscalCode = ""
): ReadonlyArray<{ uri: string }> =>
  [
    `services/${serviceId.toLowerCase()}`,
    `organizations/${organizationFiscalCode.replace(/^0+/, "")}`
  ].map(path => ({ uri: `${contentRepoUrl}/logos/${path}.png` }));

export const logosForService = ({ service_id, organization_fiscal_code }: LogoOwner) =>
  logoForService(service_id, organization_fiscal_code);
