/** The content repository: documents and logos that anyone may read. */
import { type Context, Hono } from "hono";
import {
  abiList,
  bonuses,
  cobadgeServices,
  contextualHelp,
  idpList,
  idps,
  municipalities,
  nameOfLogo,
  zendesk
} from "../data/content";
import { institutions, services } from "../data/services";
import { statusDocument, versionDocument } from "../data/status";
import { cutConnection, pause } from "../faults";
import { originOf } from "../lib/http";
import { pngTile, svgTile, svgWordmark } from "../lib/logos";
import type { State } from "../state";

/**
 * Answers with documents taken from the data modules or built from the adjustable `state.content`,
 * and makes logos out of names. Logo requests go through `nameOf`, which turns a folder and an id
 * into a name, or into undefined for a 404. Several documents are built with the origin that the
 * request came to.
 */
const late = 12_000;
const svg = { "content-type": "image/svg+xml", "cache-control": "max-age=3600" };

/**
 * Services are compared in small letters, so the path must carry the id that way; fiscal codes are
 * compared without their leading zeros, so 00123 is found as 123 and not as 00123.
 */
const nameOf = (folder: string, id: string) => {
  switch (folder) {
    case "services":
      return services.find(service => service.id.toLowerCase() === id)?.institution.name;
    case "organizations":
      return Object.values(institutions).find(
        ({ fiscalCode }) => fiscalCode.replace(/^0+/, "") === id
      )?.name;
    default:
      return nameOfLogo(folder, id);
  }
};

export const contentRoutes = (state: State) =>
  new Hono()
    .get("/status/backend.json", async c => {
      const { status } = state.content;
      // `unreachable` gets no document at all, while `late` waits first and then sends the same
      // one as usual.
      if (status === "unreachable") {
        return cutConnection(c);
      }
      if (status === "late") {
        await pause(late);
      }
      return c.json(statusDocument(originOf(c), state.content));
    })
    .get("/status/versionInfo.json", c => c.json(versionDocument(state.content)))
    .get("/status/abi.json", c => c.json(abiList(originOf(c))))
    .get("/status/cobadgeServices.json", c => c.json(cobadgeServices))
    .get("/contextualhelp/data.json", c => c.json(contextualHelp))
    .get("/spid/idps/list.json", c => c.json(idpList(originOf(c))))
    .get("/bonus/bonus_available_v2.json", c => c.json(bonuses))
    .get("/assistanceTools/zendesk.json", c => c.json(zendesk))
    .get("/municipalities/:first/:second/:file", c => {
      const { first, second, file } = c.req.param();
      const found = municipalities[file.replace(/\.json$/, "")];
      // The folders must be the beginning of the file name: a known A052.json is found under A/0
      // and not under B/0.
      return found !== undefined && file.startsWith(first + second) ? c.json(found) : c.notFound();
    })
    .get("/spid/idps/:file", c => {
      const id = c.req.param("file").replace(/\.svg$/, "");
      const name = id === "cie" ? "CIE" : idps.find(([known]) => known === id)?.[1];
      return name === undefined ? c.notFound() : c.body(svgWordmark(name), 200, svg);
    })
    .get("/logos/:folder/:file", (c: Context) => {
      const { folder = "", file = "" } = c.req.param();
      const name = nameOf(folder, file.replace(/\.png$/, ""));
      if (name === undefined) {
        return c.notFound();
      }
      // The same address gives two kinds of picture, so `vary` keeps a cache from handing an SVG
      // to a client that didn't ask for it.
      return c.req.header("accept")?.includes("image/svg+xml")
        ? c.body(svgTile(name), 200, { ...svg, vary: "accept" })
        : c.body(pngTile(name), 200, { "content-type": "image/png", vary: "accept" });
    });
