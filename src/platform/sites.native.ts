/** In development some web sites only exist beside the local backends, which no phone finds by their names. */
import { sitesUrl } from "@/app/config";

const INVENTED = /^https:\/\/([\w.-]+\.example)(?=[/?#]|$)/i;

/** Where the phone loads a page; the host, if it goes by another name there. */
export const siteAt = (written: string): { readonly address: string; readonly host?: string } => {
  // Android finds no browser for "Https:", nor after a blank
  const url = written.trim().replace(/^https?:/i, scheme => scheme.toLowerCase());
  const [start, host] = (sitesUrl && INVENTED.exec(url)) || [];
  return start && host
    ? { address: `${sitesUrl}/${host}${url.slice(start.length)}`, host }
    : { address: url };
};
