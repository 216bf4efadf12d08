/** Where the citizen has been, and the copy of it that they may ask for. */
import { Hono } from "hono";
import { ConsentsResponseDTO } from "@/features/fims/api/records";
import { answer } from "../lib/answer";
import { problem, type Signed, signedIn } from "../lib/http";
import type { State } from "../state";
import type { FimsState } from "./state";

const PAGE = 12;

export const historyRoutes = (state: State, own: FimsState) =>
  new Hono<Signed>()
    .get("/consents", signedIn(state), c => {
      const all = own.accesses.get(c.get("session").fiscalCode) ?? [];
      const token = c.req.query("continuationToken");
      const start = token === undefined ? 0 : all.findIndex(({ id }) => id === token) + 1;
      const items = all.slice(start, start + PAGE);
      return answer(c, ConsentsResponseDTO, {
        items,
        ...(start + PAGE < all.length && { continuationToken: items.at(-1)?.id })
      });
    })
    .post("/exports", signedIn(state), c => {
      switch (own.exports) {
        case "accepted":
          return c.body(null, 202);
        case "underWay":
          return c.body(null, 409);
        case "failed":
          return problem(c, 500, "Internal Server Error");
      }
    });
