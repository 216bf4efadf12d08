/*
 * Assembles the Italian texts of the app into one nested object, localeIT, from one module per
 * area. Most modules are spread at the top level, so the keys they export become the first segment
 * of a text's path. The wallet and features groups are instead built here from more than one
 * source. Nothing is computed later: the merge runs once, when the module is loaded.
 */
import { bonus } from "./it/bonus";
import { dorvan } from "./it/dorvan";
import { faq } from "./it/faq";
import { features } from "./it/features";
import { general } from "./it/general";
import { login } from "./it/login";
import { messages } from "./it/messages";
import { noticePayment } from "./it/noticePayment";
import { onboarding } from "./it/onboarding";
import { payments } from "./it/payments";
import { profile } from "./it/profile";
import { services } from "./it/services";
import { support } from "./it/support";
import { varek } from "./it/varek";
import { wallet } from "./it/wallet";

/**
 * Spreads are shallow and the last writer wins: if two modules export the same top-level key, the
 * later one replaces the whole subtree instead of merging with it. For the same reason wallet and
 * features, written last, replace any equally named key from the spreads above, and a key in
 * noticePayment overrides its namesake in wallet. The bonus module already wraps its texts in a
 * bonus key, giving paths such as bonus.otp-style nesting under bonus.dod.otp.error, while dorvan
 * has no wrapper and is mounted by name, so its card.status.expired is reached as
 * features.dorvan.card.status.expired.
 */
export const localeIT = {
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
