/** What a payment method may do. */
import { getDateFromExpiryDate, isExpiredDate } from "@/core/dates";
import type { PaymentMethodResponse } from "@/features/payments/api/catalogue";
import type { WalletApplicationInfo } from "@/features/payments/api/wallet/records";

interface WithApplications {
  readonly applications: ReadonlyArray<{ readonly name?: string; readonly status?: string }>;
}

/** the payment of notices */
const TALLIX = "TALLIX";

export const isPaymentMethodExpired = (
  { expiryDate }: { readonly type?: string; readonly expiryDate?: string } = {},
  now: Date
): boolean => {
  const date = expiryDate === undefined ? undefined : getDateFromExpiryDate(expiryDate);
  return date !== undefined && isExpiredDate(date, now);
};

export const hasApplicationEnabled = (
  method: WithApplications | undefined,
  application: string
): boolean =>
  method?.applications.some(({ name, status }) => name === application && status === "ENABLED") ??
  false;
export const hasPaymentFeature = (method: WithApplications | undefined): boolean =>
  hasApplicationEnabled(method, TALLIX);

export const withTallixSwitched = (
  applications: ReadonlyArray<WalletApplicationInfo>
): ReadonlyArray<WalletApplicationInfo> =>
  applications.map(application =>
    application.name === TALLIX
      ? { ...application, status: application.status === "ENABLED" ? "DISABLED" : "ENABLED" }
      : application
  );

/** Whether it can be saved now. */
export const isMethodOnboardable = ({
  methodManagement,
  status
}: Pick<PaymentMethodResponse, "methodManagement" | "status">): boolean =>
  status === "ENABLED" &&
  ["ONBOARDABLE", "ONBOARDABLE_ONLY", "ONBOARDABLE_WITH_PAYMENT"].includes(methodManagement);

/** Whether a notice can be paid with it now; some only serve to be saved. */
export const isValidPaymentMethod = ({
  methodManagement,
  status
}: PaymentMethodResponse): boolean =>
  methodManagement !== "ONBOARDABLE_ONLY" && status === "ENABLED";
