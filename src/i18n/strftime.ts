import { pad } from "@/core/dates";

export interface DateNames {
  readonly day_names: ReadonlyArray<string>;
  readonly abbr_day_names: ReadonlyArray<string>;
  /** January is item 1 */
  readonly month_names: ReadonlyArray<string>;
  readonly abbr_month_names: ReadonlyArray<string>;
  readonly meridian: ReadonlyArray<string>;
}

const offsetFromUtc = (date: Date) => {
  const minutes = -date.getTimezoneOffset();
  const distance = Math.abs(minutes);
  const sign = minutes < 0 ? "-" : "+";
  return sign + pad(Math.floor(distance / 60)) + pad(distance % 60);
};

const directives: Record<string, (date: Date, names: DateNames) => number | string | undefined> = {
  a: (date, names) => names.abbr_day_names[date.getDay()],
  A: (date, names) => names.day_names[date.getDay()],
  b: (date, names) => names.abbr_month_names[date.getMonth() + 1],
  B: (date, names) => names.month_names[date.getMonth() + 1],
  d: date => date.getDate(),
  H: date => date.getHours(),
  I: date => date.getHours() % 12 || 12,
  m: date => date.getMonth() + 1,
  M: date => date.getMinutes(),
  p: (date, names) => names.meridian[date.getHours() < 12 ? 0 : 1],
  S: date => date.getSeconds(),
  y: date => date.getFullYear() % 100,
  Y: date => String(date.getFullYear()),
  z: offsetFromUtc,
  "%": () => "%"
};

/** Writes a date, in the phone's time zone, by a POSIX format; `%-d` writes a number without leading zero. */
export const strftime = (date: Date, format: string, names: DateNames): string =>
  format.replace(/%(-?)([a-zA-Z%])/g, (directive, dash: string, letter: string) => {
    const value = directives[letter]?.(date, names) ?? directive;
    return typeof value === "number" && !dash ? pad(value) : String(value);
  });
