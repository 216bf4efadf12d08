/** Secrets that lead to what they were given out for, once and not for long. */
import { secret } from "./ids";
import { Refusal } from "./tokens";

/** In seconds. */
export const ticketLifetime = 600;

export const createTickets = <T>(name: string, lifetime = ticketLifetime) => {
  const kept = new Map<string, { value: T; end: number }>();
  const read = (ticket = "") => {
    const found = kept.get(ticket);
    if (found === undefined || found.end < Date.now()) {
      throw new Refusal(name);
    }
    return found.value;
  };
  return {
    give: (value: T, prefix?: string) => {
      const ticket = secret(prefix);
      kept.set(ticket, { value, end: Date.now() + lifetime * 1000 });
      return ticket;
    },
    read,
    take: (ticket?: string) => {
      const value = read(ticket);
      kept.delete(ticket ?? "");
      return value;
    }
  };
};
