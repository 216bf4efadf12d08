export interface NumberFormat {
  /** digits after the decimal separator */
  readonly precision: number;
  /** between the thousands */
  readonly delimiter: string;
  /** before the decimals */
  readonly separator: string;
}

export const writeNumber = (
  value: number,
  { precision, delimiter, separator }: NumberFormat
): string => {
  const [whole = "", decimals] = value.toFixed(precision).split(".");
  const grouped = whole.replace(/\B(?=(?:\d{3})+$)/g, () => delimiter);
  return decimals === undefined ? grouped : grouped + separator + decimals;
};
