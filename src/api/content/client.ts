/** Reads the documents of the static content repository. */
import * as t from "io-ts";
import { contentRepoUrl } from "@/app/config";
import { closedRecord } from "@/core/codecs/records";
import { defaultRetryingFetch } from "@/core/http/fetch";
import { basicResponseDecoder, createFetchRequestForApi } from "@/core/http/request";
import { AbiListResponse, CoBadgeServices } from "./banks";
import { BonusesAvailable } from "./bonuses";
import { ContextualHelp } from "./contextualHelp";
import { SpidIdps } from "./idps";
import { VersionInfo } from "./versions";
import { Zendesk } from "./zendesk";

export const Municipality = closedRecord("Municipality", {
  codiceRegione: t.string,
  codiceProvincia: t.string,
  denominazione: t.string,
  denominazioneInItaliano: t.string,
  denominazioneRegione: t.string,
  siglaProvincia: t.string
});
export type Municipality = t.TypeOf<typeof Municipality>;

const municipalityPath = ({ codiceCatastale: code }: { readonly codiceCatastale: string }) =>
  `/municipalities/${[code.charAt(0), code.charAt(1), code].map(encodeURIComponent).join("/")}.json`;

export const ContentClient = (fetchApi = defaultRetryingFetch()) => {
  const read = <P, A, O>(url: (params: P) => string, codec: t.Type<A, O>) =>
    createFetchRequestForApi(
      {
        method: "get",
        url,
        query: () => ({}),
        headers: () => ({}),
        response_decoder: basicResponseDecoder(codec)
      },
      { baseUrl: contentRepoUrl, fetchApi }
    );
  const document = <A, O>(path: string, codec: t.Type<A, O>) => {
    const operation = read((_: Readonly<Record<never, never>>) => path, codec);
    return () => operation({});
  };
  return {
    getBonusAvailable: document("/bonus/bonus_available_v2.json", BonusesAvailable),
    getMunicipality: read(municipalityPath, Municipality),
    getContextualHelp: document("/contextualhelp/data.json", ContextualHelp),
    getAbiList: document("/status/abi.json", AbiListResponse),
    getCobadgeServices: document("/status/cobadgeServices.json", CoBadgeServices),
    getVersionInfo: document("/status/versionInfo.json", VersionInfo),
    getIdps: document("/spid/idps/list.json", SpidIdps),
    getZendeskConfig: document("/assistanceTools/zendesk.json", Zendesk)
  };
};
export type ContentClient = ReturnType<typeof ContentClient>;
