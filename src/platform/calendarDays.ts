/** Whole days of an event, and what falls into a span of time. */
import { endOfDay } from "date-fns/endOfDay";
import { startOfDay } from "date-fns/startOfDay";

interface Span {
  readonly start: Date;
  readonly end: Date;
}

/** An event of whole days lasts from the first moment of its first day to the last of its last one. */
export const wholeDays = ({ start, end }: Span): Span => ({
  start: startOfDay(start),
  end: endOfDay(end)
});

export const touches = (event: Span, span: Span) =>
  event.start <= span.end && event.end >= span.start;

const atMidnightUtc = (day: Date, offset = 0) =>
  new Date(Date.UTC(day.getFullYear(), day.getMonth(), day.getDate() + offset));

const sameDayHere = (utc: Date, offset = 0) =>
  new Date(utc.getUTCFullYear(), utc.getUTCMonth(), utc.getUTCDate() + offset);

/** Android keeps whole days without a time zone: from midnight to the midnight after, both in UTC. */
export const toAndroidDays = ({ start, end }: Span): Span => ({
  start: atMidnightUtc(start),
  end: atMidnightUtc(end, 1)
});
export const fromAndroidDays = ({ start, end }: Span): Span =>
  wholeDays({ start: sameDayHere(start), end: sameDayHere(end, -1) });
