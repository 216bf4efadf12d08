/** What is known of sign-ins to the pension institute's site, and of the accesses before. */
import type { Consent } from "@/features/fims/api/records";
import { mariaRossi } from "../data/citizens";
import { otherOrigin } from "../lib/http";
import { ulid } from "../lib/ids";

export const providerHost = "accesso.zelvo.example";
export const siteHost = "www.istituto-previdenza.example";

/** For who can't ask for a site by its host. Each needs an origin of its own: this server has two names. */
export const addressOf = (host: typeof providerHost | typeof siteHost, origin: string) =>
  `${host === providerHost ? otherOrigin(origin) : origin}/sites/${host}`;

export interface Interaction {
  /** whose it is */
  readonly fiscalCode: string;
  /** the thumbprint of the device key that has to sign */
  readonly key: string | undefined;
  readonly redirectUri: string;
  readonly state: string;
  hasConsent: boolean;
}

export type Access = Omit<Consent, "timestamp"> & { readonly timestamp: string };

const DAY_MS = 86_400_000;
const sites = [
  ["estratto-contributivo", "Area personale dell'Istituto"],
  ["biblioteca-montefiorito", "Catalogo della biblioteca"],
  ["dichiarazione-precompilata", "Cassetto dei tributi"]
] as const;

const earlierAccesses = (now: number): ReadonlyArray<Access> =>
  Array.from({ length: 45 }, (_, index) => {
    const time = now - (index + 1) * 3 * DAY_MS;
    const [service_id, display_name] = sites[index % sites.length] ?? sites[0];
    return {
      id: ulid(time, index),
      service_id,
      timestamp: new Date(time).toISOString(),
      redirect: { display_name }
    };
  });

export const createFimsState = (now = Date.now()) => ({
  /** how the provider leads to the site once the citizen consents */
  answer: "redirect" as "redirect" | "form",
  /** what the provider shows first; "forged" and "error" lead back to the site */
  consents: "asked" as "asked" | "forged" | "error" | "malformed",
  exports: "accepted" as "accepted" | "underWay" | "failed",
  interactions: new Map<string, Interaction>(),
  aborted: [] as string[],
  /** by the code that the site's own page opens with */
  visits: new Map<string, string>(),
  /** by fiscal code, the latest first */
  accesses: new Map([[mariaRossi, earlierAccesses(now)]])
});
export type FimsState = ReturnType<typeof createFimsState>;
