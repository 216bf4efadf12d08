/** The rules of an initiative, and how the citizen stands in it. */
import { Fragment } from "react";
import { View } from "react-native";
import { VSpacer } from "@/design/Spacers";
import { VStack } from "@/design/Stack";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import type { OnboardingStatusDTO } from "@/features/varek/api/onboarding";
import type { InitiativeDetailDTO, RewardValueDTO } from "@/features/varek/api/rules";
import type { InitiativeDTO } from "@/features/varek/api/wallet";
import { Skeleton } from "@/features/varek/components/Skeleton";
import { Table, type TableRow } from "@/features/varek/components/Table";
import { varekUnsubscribeAction } from "@/features/varek/store/initiativeActions";
import { VarekUnsubscriptionRoutes } from "@/features/varek/store/routes";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { NavigationService } from "@/navigation/service/NavigationService";
import { LabelSmall, Link } from "@/ui/classic/Text";
import { useGroundColors, ZelvoStyles } from "@/ui/classic/theme";
import {
  formatDateOrDefault,
  formatNumberCurrencyCentsOrDefault,
  formatNumberCurrencyOrDefault
} from "@/ui/formatters";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { InitiativeRulesInfoBox, InitiativeRulesInfoBoxSkeleton } from "./InitiativeRulesInfoBox";

export interface BeneficiaryDetails {
  initiativeDetails: InitiativeDTO;
  beneficiaryDetails: InitiativeDetailDTO;
  onboardingStatus: OnboardingStatusDTO;
}

type ContentProps = { isLoading: true } | ({ isLoading?: false } & BeneficiaryDetails);

const texts = "varek.initiative.beneficiaryDetails";
const DAY = "DD MMM YYYY";
const MOMENT = "DD MMM YYYY, HH:mm";

const hasLeft = ({ status }: InitiativeDTO) => status === "UNSUBSCRIBED";

const summaryRows = (initiative: InitiativeDTO): ReadonlyArray<TableRow> => {
  const accrued = {
    value: formatNumberCurrencyCentsOrDefault(initiative.accruedCents),
    testID: "accruedTestID"
  };
  const byRewardType = {
    DISCOUNT: [{ label: I18n.t(`${texts}.spentUntilNow`), ...accrued }],
    REFUND: [
      { label: I18n.t(`${texts}.toBeRefunded`), ...accrued },
      {
        label: I18n.t(`${texts}.refunded`),
        value: formatNumberCurrencyCentsOrDefault(initiative.refundedCents),
        testID: "refundedTestID"
      }
    ]
  };
  return [
    {
      label: I18n.t(`${texts}.status`),
      value: I18n.t(`varek.initiative.details.initiativeCard.statusLabels.${initiative.status}`),
      testID: "statusTestID"
    },
    {
      label: I18n.t(`${texts}.endDate`),
      value: format(initiative.endDate, "DD/MM/YYYY"),
      testID: "endDateTestID"
    },
    {
      label: I18n.t(`${texts}.amount`),
      value: formatNumberCurrencyCentsOrDefault(
        hasLeft(initiative) ? undefined : initiative.amountCents
      ),
      testID: "amountTestID"
    },
    ...(initiative.initiativeRewardType ? byRewardType[initiative.initiativeRewardType] : [])
  ];
};

const rewardRow = (reward: RewardValueDTO | undefined): TableRow => {
  switch (reward?.rewardValueType) {
    case "ABSOLUTE":
      return {
        label: I18n.t(`${texts}.spendValue`),
        value: formatNumberCurrencyOrDefault(reward.rewardValue),
        testID: "spendValueTestID"
      };
    case "PERCENTAGE":
      return {
        label: I18n.t(`${texts}.spendPercentage`),
        value: `${reward.rewardValue}%`,
        testID: "spendPercentageTestID"
      };
    default:
      return { label: "-", value: "-" };
  }
};

const spendingRows = (rules: InitiativeDetailDTO): ReadonlyArray<TableRow> => [
  {
    label: I18n.t(`${texts}.spendFrom`),
    value: formatDateOrDefault(rules.fruitionStartDate, undefined, DAY),
    testID: "fruitionStartDateTestID"
  },
  {
    label: I18n.t(`${texts}.spendTo`),
    value: formatDateOrDefault(rules.fruitionEndDate, undefined, DAY),
    testID: "fruitionEndDateTestID"
  },
  rewardRow(rules.rewardRule)
];

const enrollmentRows = ({ onboardingOkDate }: OnboardingStatusDTO): ReadonlyArray<TableRow> => [
  {
    label: I18n.t(`${texts}.enrollmentDate`),
    value: formatDateOrDefault(onboardingOkDate, undefined, MOMENT),
    testID: "onboardingDateTestID"
  },
  // the backend tells none
  { label: I18n.t(`${texts}.protocolNumber`), value: "-", testID: "protocolTestID" }
];

export const BeneficiaryDetailsContent = (props: ContentProps) =>
  props.isLoading ? <BeneficiaryDetailsContentSkeleton /> : <Loaded {...props} />;

const Loaded = ({
  initiativeDetails,
  beneficiaryDetails,
  onboardingStatus
}: BeneficiaryDetails) => {
  const { openOnTop } = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  const onGround = useGroundColors();
  const { ruleDescription, updateDate, serviceId } = beneficiaryDetails;
  const { initiativeId, initiativeName, initiativeRewardType } = initiativeDetails;

  const openPrivacy = () => {
    if (serviceId) {
      openOnTop(SERVICES_ROUTES.SERVICES_NAVIGATOR, {
        screen: SERVICES_ROUTES.SERVICE_DETAIL,
        params: { serviceId }
      });
    }
  };
  const openWithdrawal = () => {
    if (initiativeName !== undefined && initiativeRewardType) {
      // the state may still hold how the withdrawal from another initiative ended
      dispatch(varekUnsubscribeAction.cancel());
      NavigationService.resume(VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_MAIN, {
        screen: VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_CONFIRMATION,
        params: { initiativeId, initiativeName, initiativeType: initiativeRewardType }
      });
    }
  };

  return (
    <>
      {ruleDescription !== undefined && <InitiativeRulesInfoBox content={ruleDescription} />}
      <Table title={I18n.t(`${texts}.summary`)} rows={summaryRows(initiativeDetails)} />
      <VSpacer size={8} />
      <LabelSmall weight="Regular" color={onGround("bluegrey")}>
        {updateDate &&
          I18n.t(`${texts}.lastUpdate`, { dateString: format(updateDate, "DD MMMM YYYY, HH:mm") })}
      </LabelSmall>
      <Table title={I18n.t(`${texts}.spendingRules`)} rows={spendingRows(beneficiaryDetails)} />
      <Table title={I18n.t(`${texts}.enrollmentDetails`)} rows={enrollmentRows(onboardingStatus)} />
      <VSpacer size={24} />
      <Link onPress={openPrivacy}>{I18n.t(`${texts}.buttons.privacy`)}</Link>
      {!hasLeft(initiativeDetails) && (
        <>
          <VSpacer size={24} />
          <Link color={onGround("red")} onPress={openWithdrawal}>
            {I18n.t(`${texts}.buttons.unsubscribe`, { initiativeName: initiativeName ?? "" })}
          </Link>
        </>
      )}
    </>
  );
};

const SECTIONS = ["summary", "spending", "enrollment"];
const ROWS = ["first", "second", "third", "fourth", "fifth"];

const BeneficiaryDetailsContentSkeleton = () => (
  <>
    <InitiativeRulesInfoBoxSkeleton />
    {SECTIONS.map(section => (
      <Fragment key={section}>
        <VSpacer size={24} />
        <Skeleton width="40%" height={21} />
        <VSpacer size={16} />
        <VStack space={24}>
          {ROWS.map(row => (
            <View key={row} style={ZelvoStyles.rowSpaceBetween}>
              <Skeleton width={100} height={21} />
              <Skeleton width={150} height={21} />
            </View>
          ))}
        </VStack>
      </Fragment>
    ))}
  </>
);
