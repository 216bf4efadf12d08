import type { SpidIdp } from "@/api/content/idps";

/** Stands for the identity card, held to the phone or in its own app, where an identity provider is asked for. */
export const IdpCIE: SpidIdp = { id: "cie", name: "CIE", logo: "", profileUrl: "" };
