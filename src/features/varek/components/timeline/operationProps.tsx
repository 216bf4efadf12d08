/** How each kind of operation looks in a list. */
import { useZelvoTheme } from "@/design/contexts";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import type { ListItemTransactionProps } from "@/design/listItems/ListItemTransaction";
import { getBadgeTextByTransactionStatus } from "@/features/payments/transactionBadge";
import type {
  InstrumentOperationDTO,
  OperationListDTO,
  RefundOperationDTO,
  RejectedInstrumentOperationDTO,
  TransactionOperationDTO
} from "@/features/varek/api/timeline";
import { I18n } from "@/i18n/engine";
import { localeDateFormat } from "@/i18n/locale";
import { hoursAndMinutesToAccessibilityReadableFormat } from "@/ui/accessibility";
import { formatAbsNumberAmountCentsOrDefault } from "@/ui/formatters";

/**
 * The part of the list item's props that depends on the operation; press handler and test id are
 * added by the component that spreads them.
 */
type OperationProps = Pick<
  ListItemTransactionProps,
  "title" | "subtitle" | "paymentLogoIcon" | "transactionStatus" | "transactionAmount" | "badgeText"
>;

/**
 * Ends where the name of a description begins, in most cases the operation type itself.
 */
const descriptions =
  "varek.initiative.details.initiativeDetailsScreen.configured.operationsList.operationDescriptions";

/**
 * A component of its own so that the theme hook runs when the icon is rendered. The functions
 * below merely create the element and can be called outside a component.
 */
const OperationIcon = ({ name, testID }: { name: ZelvoIcon; testID: string }) => (
  <Icon name={name} color={useZelvoTheme()["icon-decorative"]} testID={testID} />
);

/**
 * Drops the sign, which callers add where they want it: both 1250 and -1250 give "12,50 €", and
 * undefined gives "- €".
 */
const amountOf = (cents: number | undefined) => `${formatAbsNumberAmountCentsOrDefault(cents)} €`;

/**
 * A function and not a constant, so the badge text is looked up each time an operation is
 * described, not once when the module loads.
 */
const failed = (): Partial<OperationProps> => ({
  transactionStatus: "failure",
  badgeText: getBadgeTextByTransactionStatus("failure")
});

/**
 * The day follows the format of the current translation and the time is appended: 5 March 2024 at
 * 14:30 reads "05 mar 2024, 14:30" in Italian.
 */
export const getOperationSubtitle = (date: Date): string => {
  const day = localeDateFormat(date, I18n.t("global.dateFormats.fullFormatShortMonthLiteral"));
  return `${day}, ${hoursAndMinutesToAccessibilityReadableFormat(date)}`;
};

/**
 * The sign comes from the flag and not from the number: 2500 gives "25,00 €" after the dot, and
 * "-25,00 €" when negative.
 */
export const getOperationSubtitleWithAmount = (
  date: Date,
  cents: number | undefined,
  isNegative = false
): string => `${getOperationSubtitle(date)} · ${isNegative ? "-" : ""}${amountOf(cents)}`;

/**
 * The subtitle has the full price and the amount at the side has the part paid by the initiative.
 * With 2500 and -1250 cents these are "25,00 €" and "-12,50 €".
 */
const getTransactionOperationProps = (operation: TransactionOperationDTO): OperationProps => {
  const { operationType, operationDate, status, channel, businessName, brand } = operation;
  const { amountCents, accruedCents } = operation;
  // Any other channel, or none, falls back to the general purchase title and the card icon. The
  // title is needed only without a business name, the icon only without a brand; an empty text
  // counts as missing for both.
  const isOnline = channel === "QRCODE";
  // A cancelled purchase keeps the type TRANSACTION and a reversal has a type of its own; both are
  // shown alike, with a badge in place of the amount and a minus before the price.
  const isUndone = operationType === "REVERSAL" || status === "CANCELLED";
  return {
    title:
      businessName || I18n.t(`${descriptions}.${isOnline ? "TRANSACTION_ONLINE" : "TRANSACTION"}`),
    subtitle: getOperationSubtitleWithAmount(operationDate, amountCents, isUndone),
    paymentLogoIcon: brand || (
      <OperationIcon name={isOnline ? "merchant" : "creditCard"} testID="genericLogoTestID" />
    ),
    ...(isUndone
      ? {
          transactionStatus: "reversal",
          badgeText: getBadgeTextByTransactionStatus("reversal")
        }
      : { transactionStatus: "success", transactionAmount: `-${amountOf(accruedCents)}` })
  };
};

/**
 * Handles adding and removing a method, along with the rejected attempts at either. The last two
 * differ by the failure status and badge, and by the title that their type selects.
 */
const getInstrumentOperationProps = (
  operation: InstrumentOperationDTO | RejectedInstrumentOperationDTO
): OperationProps => {
  const { operationType, operationDate, instrumentType, maskedPan, brand } = operation;
  // An identity card has neither digits nor a circuit to show, so it gets its own title and icon
  // even when the operation carries a brand.
  const isIdentityCard = instrumentType === "VAREKCODE";
  const isRejected =
    operationType === "REJECTED_ADD_INSTRUMENT" || operationType === "REJECTED_DELETE_INSTRUMENT";
  // The digits are put in with their dots, "···· 1234". A missing number becomes an empty text, so
  // the title ends after its blank and shows no dots without digits. Spreading false for an
  // operation that was not rejected adds nothing.
  return {
    title: isIdentityCard
      ? I18n.t(`${descriptions}.CIE`)
      : I18n.t(`${descriptions}.${operationType}`, {
          maskedPan: maskedPan === undefined ? "" : `···· ${maskedPan}`
        }),
    subtitle: getOperationSubtitle(operationDate),
    paymentLogoIcon: isIdentityCard ? (
      <OperationIcon name="fiscalCodeIndividual" testID="fiscalCodeLogoTestID" />
    ) : (
      brand || <OperationIcon name="creditCard" testID="creditCardLogoTestID" />
    ),
    ...(isRejected && failed())
  };
};

/**
 * Paid and rejected refunds share title and icon. A paid one shows its amount without a sign, 1250
 * as "12,50 €"; a rejected one shows the failure badge and no amount.
 */
const getRefundOperationProps = (operation: RefundOperationDTO): OperationProps => ({
  title: I18n.t(`${descriptions}.REFUND`),
  subtitle: getOperationSubtitle(operation.operationDate),
  paymentLogoIcon: <OperationIcon name="refund" testID="refundLogoTestID" />,
  ...(operation.operationType === "PAID_REFUND"
    ? { transactionAmount: amountOf(operation.amountCents) }
    : failed())
});

/** What has neither an amount nor a way to fail. */
const events = {
  ADD_IBAN: { icon: "institution", testID: "ibanLogoTestID" },
  ONBOARDING: { icon: "checkTick", testID: "onboardingLogoTestID" },
  SUSPENDED: { icon: "notice", testID: "creditCardLogoTestID" },
  READMITTED: { icon: "checkTickBig", testID: "creditCardLogoTestID" },
  UNSUBSCRIBED: { icon: "logout", testID: "creditCardLogoTestID" }
} as const;

/**
 * The parameter type is derived from the keys of the table above, so an operation without an entry
 * there is refused by the compiler and the lookup needs no fallback.
 */
const getEventOperationProps = (
  operation: Extract<OperationListDTO, { operationType: keyof typeof events }>
): OperationProps => {
  const { icon, testID } = events[operation.operationType];
  return {
    title: I18n.t(`${descriptions}.${operation.operationType}`),
    subtitle: getOperationSubtitle(operation.operationDate),
    paymentLogoIcon: <OperationIcon name={icon} testID={testID} />
  };
};

/**
 * The single entry for the list item. It picks a builder by the operation type, and the switch
 * narrows the union so that each builder receives just the fields of its own kind.
 */
export const getOperationProps = (operation: OperationListDTO): OperationProps => {
  switch (operation.operationType) {
    case "TRANSACTION":
    case "REVERSAL":
      return getTransactionOperationProps(operation);
    case "ADD_INSTRUMENT":
    case "DELETE_INSTRUMENT":
    case "REJECTED_ADD_INSTRUMENT":
    case "REJECTED_DELETE_INSTRUMENT":
      return getInstrumentOperationProps(operation);
    case "PAID_REFUND":
    case "REJECTED_REFUND":
      return getRefundOperationProps(operation);
    // What remains here must have an entry in the events table. A type newly added to the union
    // therefore stops compiling at this call until it gets a case or an entry.
    default:
      return getEventOperationProps(operation);
  }
};
