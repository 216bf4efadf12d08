/*
 * Assembles the German text tree from one object per topic. Most topics are spread into the root,
 * while wallet and feature texts sit under their own key, so a lookup path depends on how the
 * topic is mounted here.
 */
import { bonus } from "./de/bonus";
import { dorvan } from "./de/dorvan";
import { features } from "./de/features";
import { general } from "./de/general";
import { login } from "./de/login";
import { messages } from "./de/messages";
import { noticePayment } from "./de/noticePayment";
import { onboarding } from "./de/onboarding";
import { payments } from "./de/payments";
import { profile } from "./de/profile";
import { services } from "./de/services";
import { support } from "./de/support";
import { varek } from "./de/varek";
import { wallet } from "./de/wallet";

/**
 * Spreads are shallow and the later one wins: if two topics export the same root key, the whole
 * earlier subtree is replaced, not merged, so order matters. The wallet and features keys come
 * last and would override a spread key of that name. The features object has its own payments and
 * wallet groups, and the wrapper keeps them away from the root: its payments title is reached as
 * features.payments.title. In the same way noticePayment wins over wallet on a shared key.
 */
export const localeDE = {
  ...general,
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
