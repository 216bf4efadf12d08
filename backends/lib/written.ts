/** Dates and numbers as papers write them. */
const days = new Intl.DateTimeFormat("it-IT", {
  dateStyle: "long",
  timeZone: "Europe/Rome"
});

const DAY_MS = 86_400_000;

/** a date without time; negative: so many days ago */
export const inDays = (count: number) =>
  new Date(Date.now() + count * DAY_MS).toISOString().slice(0, 10);

/** 24/12/2026, of a date without time */
export const shortDay = (date: string) => date.split("-").reverse().join("/");

export const writtenDay = (date: string) => days.format(new Date(date));

/** in groups of four digits */
export const inFours = (number: string) => number.replace(/(\d{4})(?=\d)/g, "$1 ");
