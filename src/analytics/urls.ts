/** Addresses may carry tokens and personal data behind their path. */
export const withoutQuery = (url: string): string => url.split(/[?&#;]/, 1)[0] ?? "";

/** What the app's own addresses are made of, the backends' and those of its screens. */
const WORDS = `
  api session login logout fast-login nonce generate installations profile email-validation-process
  user-data-processing messages message-status third-party-messages attachments precondition services
  preferences service-detail institutions featured trials subscriptions fims korvel activation
  payment-activations payment-requests payment-manager payment-methods payments transactions auth-requests
  wallets wallet applications psps fees cobadge bpay actions notices-service-jwt paids pdf ecommerce
  dod eyca otp operator-search merchants varek initiative initiatives onboarding timeline instruments iban
  sign qtsp clauses signature-requests signatures kesto dorvan credential status
  main detail details content bonus logos municipalities
`
  .trim()
  .split(/\s+/);
const KNOWN = new Set(["", ...WORDS]);
const VERSION = /^v\d+$/;

/** Leaves only known words in a path: the rest may tell whose data it is, or give anybody access to it. */
const withoutRecords = (address: string): string => {
  const [, site = "", path = ""] =
    /^([a-z][\w+.-]*:\/\/[^/]*)?(.*)$/is.exec(withoutQuery(address)) ?? [];
  return (
    site +
    path
      .split("/")
      .map(part => (KNOWN.has(part) || VERSION.test(part) ? part : "*"))
      .join("/")
  );
};

/** An address begins with a scheme, a slash or one of the known words. */
const ADDRESS = new RegExp(
  `(?:[a-z][\\w+.-]*:/|(?<!\\w)|(?<![\\w-])(?:${WORDS.join("|")}))/[^\\s"'<>()]*`,
  "gi"
);

/** A text in which addresses may stand, or one that is an address. */
export const withoutRecordsIn = (text: string): string => text.replace(ADDRESS, withoutRecords);
