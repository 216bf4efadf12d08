const format = new Intl.NumberFormat("it-IT", { minimumFractionDigits: 2, useGrouping: "always" });

/** cents as euro, the way they are written in Italy */
export const euro = (cents: number) => format.format(cents / 100);
