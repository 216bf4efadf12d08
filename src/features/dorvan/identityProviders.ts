/** Where the citizen proves who they are, and where they come back to. */
import {
  dorvanIdpHintTest,
  dorvanIssuanceRedirectUri,
  dorvanIssuanceRedirectUriCie,
  zelvoWebSiteUrl
} from "@/app/config";
import type { IdentificationContext } from "./machine/eidIssuanceMachine";

/** by the provider's identifier in the app: the one in the public register */
const spidEntities = new Map([
  ["arubaid", "https://loginspid.aruba.it"],
  ["ehtid", "https://id.eht.eu"],
  ["infocamereid", "https://loginspid.infocamere.it"],
  ["infocertid", "https://identity.infocert.it"],
  ["intesiid", "https://idp.intesigroup.com"],
  ["lepidaid", "https://id.lepida.it/idp/shibboleth"],
  ["namirialid", "https://idp.namirialtsp.com/idp"],
  ["posteid", "https://posteid.poste.it"],
  ["sielteid", "https://identity.sieltecloud.it"],
  ["spiditalia", "https://spid.register.it"],
  ["timid", "https://login.id.tim.it/affwebservices/public/saml2sso"],
  ["teamsystemid", "https://spid.teamsystem.com/idp"]
]);
const SPID_DEMO = "https://demo.spid.gov.it";

const CIE_HOST = "idserver.servizicie.interno.gov.it";
const cieSingleSignOn = (host: string) => `https://${host}/idp/profile/SAML2/POST/SSO`;

export const getSpidProductionIdpHint = (idpId: string): string => {
  const entity = spidEntities.get(idpId);
  if (entity === undefined) {
    throw new Error(`Unknown idp ${idpId}`);
  }
  return entity;
};

/** How the issuer is told which identity provider the citizen has chosen. */
export const getIdpHint = (identification: IdentificationContext): string => {
  if (identification.mode === "spid") {
    return dorvanIdpHintTest ? SPID_DEMO : getSpidProductionIdpHint(identification.idpId);
  }
  return cieSingleSignOn(dorvanIdpHintTest ? `preproduzione.${CIE_HOST}` : CIE_HOST);
};

export const getRedirectUri = (mode: "spid" | "cieId"): string =>
  mode === "cieId" ? dorvanIssuanceRedirectUriCie : dorvanIssuanceRedirectUri;

/** Whether the address brings the citizen back from the identification. */
export const isIdentificationAnswer = (url: string, mode: "spid" | "cieId" = "spid"): boolean =>
  getRedirectUri(mode) !== "" && url.startsWith(getRedirectUri(mode));

/** The end of the card's reading, which the app's own web view recognises. */
export const ciePinRedirectUri = `${zelvoWebSiteUrl}/documenti/cie`;
