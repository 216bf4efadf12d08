/** What has happened in an initiative, page by page, and the details of what was paid. */
import { Hono } from "hono";
import { TimelineErrorCodeEnum } from "@/features/varek/api/errors";
import { OperationDTO, TimelineDTO } from "@/features/varek/api/timeline";
import { answer } from "../lib/answer";
import type { Members, OfMember } from "./members";
import type { VarekState } from "./participations";
import { refusable, refuse } from "./refusals";

/**
 * `Number` turns text such as "abc" into NaN, which is no integer and so fails here. The lower
 * bound of 1 for the size keeps the page count from dividing by zero.
 */
const isWhole = (value: number, least: number) => Number.isInteger(value) && value >= least;

export const timelineRoutes = (own: VarekState, { joined }: Members) =>
  new Hono<OfMember>()
    .get(
      "/:initiativeId",
      refusable(own, TimelineErrorCodeEnum, 400, 404),
      joined("TIMELINE_USER_NOT_FOUND"),
      c => {
        const { page = "0", size = "10", operationType } = c.req.query();
        const pageNo = Number(page);
        const pageSize = Number(size);
        if (!isWhole(pageNo, 0) || !isWhole(pageSize, 1)) {
          return refuse(c, "TIMELINE_INVALID_REQUEST");
        }
        // Pages count from zero, so 2 is the third. The flag is cleared before refusing: asking
        // for the same page again succeeds.
        if (pageNo === 2 && own.isThirdPageFailing) {
          own.isThirdPageFailing = false;
          return refuse(c, "TIMELINE_GENERIC_ERROR");
        }
        // Filtering comes before slicing, so both totals count just the operations of the wanted
        // type. With 37 operations and size 10, page 3 takes `slice(30, 40)`, which holds 7, of 4
        // pages. A page past the end is an empty list, not a refusal.
        const all = c
          .get("participation")
          .operations.map(({ listed }) => listed)
          .filter(listed => operationType === undefined || listed.operationType === operationType);
        return answer(c, TimelineDTO, {
          lastUpdate: new Date().toISOString(),
          operationList: all.slice(pageNo * pageSize, (pageNo + 1) * pageSize),
          pageNo,
          pageSize,
          totalElements: all.length,
          totalPages: Math.ceil(all.length / pageSize)
        });
      }
    )
    .get(
      "/:initiativeId/:operationId",
      refusable(own, TimelineErrorCodeEnum, 404),
      joined("TIMELINE_USER_NOT_FOUND"),
      c => {
        const operation = c
          .get("participation")
          .operations.find(({ listed }) => listed.operationId === c.req.param("operationId"));
        // A rejected change of an instrument stays in the list but has no details, so its id is
        // answered like an unknown one.
        return operation === undefined ||
          /^REJECTED_.*INSTRUMENT$/.test(operation.listed.operationType)
          ? refuse(c, "TIMELINE_DETAIL_NOT_FOUND")
          : answer(c, OperationDTO, { ...operation.listed, ...operation.more });
      }
    );
