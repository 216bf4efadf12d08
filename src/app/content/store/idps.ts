import type { SpidIdp } from "@/api/content/idps";

const idp = (id: string, name: string): SpidIdp => ({ id, name, logo: "" });

/** The identity providers to offer while the remote list isn't there. */
export const idps: ReadonlyArray<SpidIdp> = [
  idp("arubaid", "Aruba ID"),
  idp("ehtid", "Etna ID"),
  idp("infocamereid", "ID InfoCamere"),
  idp("infocertid", "InfoCert ID"),
  idp("intesiid", "Intesi Group SPID"),
  idp("lepidaid", "Lepida ID"),
  idp("namirialid", "Namirial ID"),
  idp("posteid", "Poste ID"),
  idp("sielteid", "Sielte ID"),
  idp("spiditalia", "SpidItalia"),
  idp("timid", "TIM id"),
  idp("teamsystemid", "TeamSystem ID")
];
