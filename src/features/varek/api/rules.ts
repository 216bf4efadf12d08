/** An initiative's rules, and the citizen's data in it. */
import * as t from "io-ts";
import { DayFromString, UTCISODateFromString } from "@/core/codecs/dates";
import { enumeration, record, tableOf } from "@/core/codecs/records";

export const RewardValueTypeEnum = tableOf("PERCENTAGE", "ABSOLUTE");
export const AccumulatedTypeEnum = tableOf("BUDGET_EXHAUSTED", "THRESHOLD_REACHED");
export const TimeTypeEnum = tableOf("CLOSED", "DAILY", "WEEKLY", "MONTHLY", "QUARTERLY");

/** How much of a purchase the initiative pays. */
export const RewardValueDTO = record("RewardValueDTO", {
  rewardValueType: enumeration("rewardValueType", RewardValueTypeEnum),
  /** per cent, or euros */
  rewardValue: t.number
});
export type RewardValueDTO = t.TypeOf<typeof RewardValueDTO>;

export const AccumulatedAmountDTO = record(
  "AccumulatedAmountDTO",
  { accumulatedType: enumeration("accumulatedType", AccumulatedTypeEnum) },
  { refundThreshold: t.number }
);

export const TimeParameterDTO = record("TimeParameterDTO", {
  timeType: enumeration("timeType", TimeTypeEnum)
});

export const InitiativeRefundRuleDTO = record(
  "InitiativeRefundRuleDTO",
  {},
  { accumulatedAmount: AccumulatedAmountDTO, timeParameter: TimeParameterDTO }
);

export const InitiativeDetailDTO = record(
  "InitiativeDetailDTO",
  {},
  {
    initiativeName: t.string,
    status: t.string,
    description: t.string,
    /** in markdown */
    ruleDescription: t.string,
    onboardingStartDate: DayFromString,
    onboardingEndDate: DayFromString,
    fruitionStartDate: DayFromString,
    fruitionEndDate: DayFromString,
    rewardRule: RewardValueDTO,
    refundRule: InitiativeRefundRuleDTO,
    privacyLink: t.string,
    tcLink: t.string,
    logoURL: t.string,
    updateDate: UTCISODateFromString,
    /** the service that offers the initiative */
    serviceId: t.string
  }
);
export type InitiativeDetailDTO = t.TypeOf<typeof InitiativeDetailDTO>;
