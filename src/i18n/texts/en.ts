/*
 * Merges the English text modules into a single object. Modules that already carry their own
 * top-level key, such as bonus, are spread in directly, while the wallet, noticePayment, features
 * and dorvan texts are placed under a key chosen here. The merge happens once, when the module is
 * loaded.
 */
import { bonus } from "./en/bonus";
import { dorvan } from "./en/dorvan";
import { faq } from "./en/faq";
import { features } from "./en/features";
import { general } from "./en/general";
import { login } from "./en/login";
import { messages } from "./en/messages";
import { noticePayment } from "./en/noticePayment";
import { onboarding } from "./en/onboarding";
import { payments } from "./en/payments";
import { profile } from "./en/profile";
import { services } from "./en/services";
import { support } from "./en/support";
import { varek } from "./en/varek";
import { wallet } from "./en/wallet";

/**
 * Spreads are shallow and the later one wins: if two modules shared a top-level key, the whole
 * earlier subtree would be replaced, not merged, and TypeScript reports no clash between two
 * spreads. The same holds inside wallet, where a noticePayment key replaces a wallet key of the
 * same name, and in features, where dorvan replaces an entry of that name. Because wallet and
 * features come last, they also override those keys from the spreads above. For example, request
 * in the bonus module ends up at bonus.request, since that module brings its own bonus level.
 */
export const localeEN = {
  ...general,
  ...faq,
  ...messages,
  ...services,
  ...profile,
  ...login,
  ...onboarding,
  ...support,
  ...payments,
  ...bonus,
  ...varek,
  wallet: { ...wallet, ...noticePayment },
  features: { ...features, dorvan }
};
