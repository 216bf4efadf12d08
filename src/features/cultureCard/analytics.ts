import { emptyTracking, eventOf, trackerOf } from "@/analytics/actionEvents";
import { cdcEnabled } from "@/app/config";
import { getNetworkErrorMessage, type NetworkError } from "@/core/errors";
import {
  type CdcEnrollResult,
  cdcEnrollUserToBonus,
  cdcRequestBonusList
} from "./store/cdcActions";

const networkReason = (error: NetworkError) => ({ reason: getNetworkErrorMessage(error) });

const detailOf = (result: CdcEnrollResult) => {
  switch (result.kind) {
    case "success":
    case "partialSuccess":
      return result.value;
    case "wrongFormat":
      return result.reason;
    default:
      return undefined;
  }
};

export const trackCdc = cdcEnabled
  ? trackerOf([
      eventOf(cdcRequestBonusList.request),
      eventOf(cdcRequestBonusList.success),
      eventOf(cdcRequestBonusList.failure, networkReason),
      eventOf(cdcEnrollUserToBonus.request, bonusYear => ({ bonusYear })),
      eventOf(cdcEnrollUserToBonus.success, result => ({
        status: result.kind,
        value: detailOf(result)
      })),
      eventOf(cdcEnrollUserToBonus.failure, networkReason)
    ])
  : emptyTracking;
