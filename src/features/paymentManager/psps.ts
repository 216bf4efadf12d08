/** The payment service providers of the former payment system: which of them a citizen is offered, in what order. */
import type { PreferredPspsByOrigin } from "@/api/content/backendStatus";
import { POSTE_DATAMATRIX_SCAN_PREFERRED_PSPS } from "@/app/config";
import { getLocalePrimaryWithFallback } from "@/i18n/locale";
import type { PayPalPsp, PspData as PspForPayment } from "./api/records";
import { getPspIconUrlFromAbi } from "./store/paymentMethods";
import type { PaymentStartOrigin } from "./store/paymentsActions";
import type { ZelvoPayPalPsp } from "./store/paypalActions";

interface Psp {
  readonly id: number;
  /** "IT": offered to those who read that language; absent: to everybody */
  readonly lingua?: string;
}
interface PspData {
  readonly idPsp: string;
  /** in euro cents */
  readonly fee: number;
}
/** @public */
export const walletHasFavoriteAvailablePsp = (
  { psp: favorite }: { readonly psp?: Pick<Psp, "id"> },
  psps: ReadonlyArray<Pick<Psp, "id">>
): boolean => favorite !== undefined && psps.some(({ id }) => id === favorite.id);

export const walletHasFavoriteAvailablePspData = (
  { psp: favorite }: { readonly psp?: Partial<Pick<PspData, "idPsp">> },
  psps: ReadonlyArray<Pick<PspData, "idPsp">>
): boolean => psps.some(({ idPsp }) => idPsp === favorite?.idPsp);

export const pspsForLocale = <P extends Pick<Psp, "lingua">>(
  psps: ReadonlyArray<P>,
  language = getLocalePrimaryWithFallback()
): ReadonlyArray<P> =>
  psps.filter(({ lingua }) => lingua === undefined || lingua.toLowerCase() === language);

export const orderPspByAmount = <P extends Pick<PspData, "fee">>(
  psps: ReadonlyArray<P>
): ReadonlyArray<P> => [...psps].sort((a, b) => a.fee - b.fee);

/** Without any of the preferred ones, all are offered. */
export const filterPspsByPreferredPsps = <P extends Pick<PspData, "idPsp">>(
  psps: ReadonlyArray<P>,
  remote: ReadonlyArray<string> | undefined,
  fallback: ReadonlyArray<string> | undefined
): ReadonlyArray<P> => {
  const preferred = remote ?? fallback ?? [];
  const offered = psps.filter(({ idPsp }) => preferred.includes(idPsp));
  return offered.length > 0 ? offered : psps;
};

/** A postal payment slip is for certain providers. */
export const getFilteredPspsList = <P extends Pick<PspData, "idPsp">>(
  psps: ReadonlyArray<P>,
  startOrigin: PaymentStartOrigin | undefined,
  preferred: PreferredPspsByOrigin | undefined
): ReadonlyArray<P> =>
  startOrigin === "poste_datamatrix_scan" && preferred
    ? filterPspsByPreferredPsps(
        psps,
        preferred.poste_datamatrix_scan,
        POSTE_DATAMATRIX_SCAN_PREFERRED_PSPS
      )
    : psps;

/** As it is offered for a PayPal account. */
export const convertPayPalPsp = ({
  idPsp,
  codiceAbi,
  ragioneSociale,
  maxFee,
  privacyUrl
}: PayPalPsp): ZelvoPayPalPsp => ({
  id: idPsp,
  logoUrl: getPspIconUrlFromAbi(codiceAbi),
  name: ragioneSociale,
  fee: maxFee,
  privacyUrl
});

/** As it is offered for a payment by PayPal. */
export const convertPspData = ({
  idPsp,
  codiceAbi,
  ragioneSociale,
  fee,
  privacyUrl
}: PspForPayment): ZelvoPayPalPsp => ({
  id: idPsp,
  logoUrl: getPspIconUrlFromAbi(codiceAbi),
  name: ragioneSociale,
  fee,
  privacyUrl
});
