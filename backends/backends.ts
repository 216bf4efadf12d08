import { certificates } from "./certificates/backend";
import { collectors } from "./collectors/backend";
import { content } from "./content/backend";
import { documentIssuer, identityIssuer } from "./credentialIssuers/backend";
import { cultureCard } from "./cultureCard/backend";
import { federation } from "./federation/backend";
import { fims } from "./fims/backend";
import type { Ground } from "./ground";
import { kesto } from "./kesto/backend";
import { korvel } from "./korvel/backend";
import { login } from "./login/backend";
import { messages } from "./messages/backend";
import { notices } from "./notices/backend";
import { paperNotices } from "./paperNotices/backend";
import { paymentManager } from "./paymentManager/backend";
import { payments } from "./payments/backend";
import { printedCodes } from "./printedCodes/backend";
import { profile } from "./profile/backend";
import { services } from "./services/backend";
import { shops } from "./shops/backend";
import { signatureCheck } from "./signatureCheck/backend";
import { sites } from "./sites/backend";
import { supportDesk } from "./supportDesk/backend";
import { trials } from "./trials/backend";
import { varek } from "./varek/backend";
import { verifier } from "./verifier/backend";
import { walletProvider } from "./walletProvider/backend";
import { youthCard } from "./youthCard/backend";

/** Every backend that the server answers for, under the name by which tests reach it. */
export const createBackends = (
  ground: Ground,
  platform = payments(ground),
  formerPlatform = paymentManager(ground, platform.state)
) => ({
  login: login(ground),
  profile: profile(ground),
  messages: messages(ground),
  services: services(ground),
  youthCard: youthCard(ground),
  shops: shops(ground),
  cultureCard: cultureCard(ground),
  notices: notices(ground),
  paperNotices: paperNotices(ground),
  payments: platform,
  paymentManager: formerPlatform,
  content: content(ground),
  korvel: korvel(ground),
  certificates: certificates(ground),
  kesto: kesto(ground),
  collectors: collectors(ground),
  printedCodes: printedCodes(),
  supportDesk: supportDesk(ground),
  // before `sites`, since it answers for two of them
  fims: fims(ground),
  sites: sites(),
  signatureCheck: signatureCheck(ground),
  trials: trials(ground),
  varek: varek(ground, formerPlatform.state),
  walletProvider: walletProvider(ground),
  identityIssuer: identityIssuer(ground),
  documentIssuer: documentIssuer(ground),
  federation: federation(ground),
  verifier: verifier(ground)
});
