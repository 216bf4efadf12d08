/** Who asks, and what they have joined. */
import type { MiddlewareHandler } from "hono";
import type { Ground } from "../ground";
import { bearerToken } from "../lib/http";
import type { PaymentManagerState } from "../paymentManager/state";
import { cardsOf, type Participation, settle, type VarekState } from "./participations";
import { type RefusalCode, refuse } from "./refusals";

export interface OfCitizen {
  Variables: { fiscalCode: string };
}
export interface OfMember {
  Variables: { fiscalCode: string; participation: Participation };
}

export const createMembers = ({ state }: Ground, own: VarekState, former: PaymentManagerState) => {
  const cards = (fiscalCode: string) => cardsOf(former, fiscalCode);
  const participations = (fiscalCode: string): ReadonlyArray<Participation> => {
    const all = own.participations.get(fiscalCode) ?? [];
    for (const participation of all) {
      settle(participation, cards(fiscalCode), own.linkingMs);
    }
    return all;
  };
  const find = (fiscalCode: string, initiativeId: unknown) =>
    participations(fiscalCode).find(({ initiative }) => initiative.id === initiativeId);

  const signedIn: MiddlewareHandler<OfCitizen> = async (c, next) => {
    const token = bearerToken(c.req.header("authorization")) ?? "";
    const session = token.startsWith("bpd-")
      ? state.sessions.get(token.slice("bpd-".length))
      : undefined;
    if (session === undefined) {
      return c.body(null, 401);
    }
    c.set("fiscalCode", session.fiscalCode);
    return next();
  };

  /** Lets through who has joined the initiative that the path names. */
  const joined =
    (otherwise: RefusalCode): MiddlewareHandler<OfMember> =>
    async (c, next) => {
      const participation = find(c.get("fiscalCode"), c.req.param("initiativeId"));
      if (participation === undefined) {
        return refuse(c, otherwise, 404);
      }
      c.set("participation", participation);
      return next();
    };

  return { cards, participations, find, signedIn, joined };
};
export type Members = ReturnType<typeof createMembers>;
