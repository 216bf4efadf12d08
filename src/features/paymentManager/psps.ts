/** The payment service providers of the former payment system: which of them a citizen is offered, in what order. */
import { getLocalePrimaryWithFallback } from "@/i18n/locale";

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
