/** The search for shops that give holders of the youth card a discount, and the pages where some redeem it. */
import { type Context, Hono } from "hono";
import { html } from "hono/html";
import {
  DiscountBucketCode,
  Merchant,
  OfflineMerchants,
  OnlineMerchants,
  ProductCategoryEnum,
  PublishedProductCategories,
  PublishedProductCategoriesWithNewDiscountsCount
} from "@/features/bonus/api/merchants";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { outlineOf } from "../lib/emblems";
import { jsonBody, originOf, problem, type Signed, signedIn } from "../lib/http";
import { tintOf } from "../lib/logos";
import { page } from "../lib/page";
import { button } from "../lib/panel";
import { referers } from "../lib/referers";
import { createShops, poolOf, type Shop, type ShopDiscount } from "./shops";

const DAY_MS = 24 * 60 * 60 * 1000;
const day = (fromToday: number) =>
  new Date(Date.now() + fromToday * DAY_MS).toISOString().slice(0, 10);

const isNew = ({ discounts }: Shop) => discounts.some(discount => discount.isNew === true);
const siteOf = ({ id }: Shop) => `https://${id}.example/`;

const listed = (shop: Shop) => ({
  id: shop.id,
  name: shop.name,
  productCategories: shop.productCategories,
  newDiscounts: isNew(shop)
});

const discountOf = (shop: Shop, discount: ShopDiscount, origin: string) => {
  const { id, name, description, condition, staticCode, hasPage } = discount;
  return {
    id,
    name,
    description,
    condition,
    staticCode,
    discount: discount.discount,
    isNew: discount.isNew,
    startDate: day(-30),
    endDate: day(150),
    productCategories: shop.productCategories,
    ...(hasPage && { discountUrl: `${siteOf(shop)}giovani` }),
    ...(shop.discountCodeType === "landingpage" && {
      landingPageUrl: `${origin}/shops/${shop.id}/landing`,
      landingPageReferrer: `https://giovani.example/${id}`
    })
  };
};

const detailed = (shop: Shop, origin: string) => ({
  id: shop.id,
  name: shop.name,
  description: `${shop.name} accoglie chi ha la carta con uno sconto, tutto l'anno.`,
  supportType: "EMAILADDRESS" as const,
  supportValue: `aiuto@${shop.id}.example`,
  discountCodeType: shop.discountCodeType,
  websiteUrl: shop.hasSite ? siteOf(shop) : undefined,
  imageUrl: shop.hasSite ? `${origin}/shops/${shop.id}/picture.svg` : undefined,
  allNationalAddresses: shop.allNationalAddresses ?? false,
  addresses: shop.addresses.map(full_address => ({ full_address })),
  discounts: shop.discounts.map(discount => discountOf(shop, discount, origin))
});

const drawings: Readonly<Record<Shop["productCategories"][number], string>> = {
  cultureAndEntertainment: "ticket",
  health: "heartbeat",
  learning: "books",
  sports: "basketball",
  home: "armchair",
  telephonyAndInternet: "device-mobile",
  bankingServices: "piggy-bank",
  travelling: "suitcase-rolling",
  sustainableMobility: "bicycle",
  jobOffers: "briefcase"
};

/** What the shop sells, before hills in the colours of its name. */
const picture = ({ name, productCategories: [category = "home"] }: Shop) => {
  const hue = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 360, 7);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 680 420" width="680" height="420"><rect width="680" height="420" fill="hsl(${hue} 55% 82%)"/><circle cx="520" cy="120" r="52" fill="hsl(${(hue + 40) % 360} 85% 70%)"/><path d="M0 300Q170 170 340 290T680 250V420H0Z" fill="hsl(${hue} 42% 58%)"/><path d="M0 360Q220 270 420 350T680 330V420H0Z" fill="hsl(${hue} 45% 40%)"/><path transform="translate(212 92)" fill="#fff" d="${outlineOf(drawings[category])}"/></svg>`;
};

const pictureOf = ({ id }: Shop, origin: string) =>
  html`<img src="${origin}/shops/${id}/picture.svg" alt="" style="width: 100%; border-radius: 12px; margin-bottom: 16px">`;

const shopPage = (shop: Shop, origin: string) => {
  const { name, addresses, discounts } = shop;
  return page(
    name,
    { name, tint: tintOf(name) },
    html`${pictureOf(shop, origin)}
<h1>Sconti per chi ha la carta giovani</h1>
<ul>${discounts.map(({ name: title, discount }) => html`<li>${title}${discount === undefined ? "" : `: ${discount}%`}</li>`)}</ul>
<p>Inserisci il codice dell'app nel carrello, o mostralo in cassa.</p>
${addresses.length === 0 ? "" : html`<h2>Dove siamo</h2><ul>${addresses.map(address => html`<li>${address}</li>`)}</ul>`}`
  );
};

export const shops = ({ state, remember }: Ground) => {
  const all = createShops();
  const own = remember(() => ({
    /** how many codes each discount's pool has given away */
    taken: new Map<string, number>(),
    arePoolsEmpty: false
  }));
  const find = (id: string | undefined) => all.find(shop => shop.id === id);
  /** The shops of the categories that a search names, or all; nothing when it is no search. */
  const search = async (c: Context) => {
    const body = await jsonBody(c);
    const wanted = body?.productCategories ?? Object.keys(ProductCategoryEnum);
    return body === undefined || !Array.isArray(wanted)
      ? undefined
      : all.filter(({ productCategories }) => productCategories.some(one => wanted.includes(one)));
  };
  const noSearch = (c: Context) =>
    problem(c, 500, "Internal Server Error", { detail: "Expected an object with the search" });

  const operations = new Hono<Signed>()
    .use(signedIn(state))
    .post("/online-merchants", async c => {
      const found = await search(c);
      return found === undefined
        ? noSearch(c)
        : answer(c, OnlineMerchants, {
            items: found
              .filter(({ hasSite }) => hasSite)
              .map(shop => ({
                ...listed(shop),
                websiteUrl: siteOf(shop),
                discountCodeType: shop.discountCodeType ?? "static"
              }))
          });
    })
    .post("/offline-merchants", async c => {
      const found = await search(c);
      return found === undefined
        ? noSearch(c)
        : answer(c, OfflineMerchants, {
            items: found.flatMap(shop =>
              shop.addresses
                .slice(0, 1)
                .map(full_address => ({ ...listed(shop), address: { full_address } }))
            )
          });
    })
    .get("/merchants/:id", c => {
      const shop = find(c.req.param("id"));
      return shop === undefined
        ? c.body(null, 404)
        : answer(c, Merchant, detailed(shop, originOf(c)));
    })
    .get("/discount-bucket-code/:id", c => {
      const id = c.req.param("id");
      const discount = all
        .filter(({ discountCodeType }) => discountCodeType === "bucket")
        .flatMap(({ discounts }) => discounts)
        .find(one => one.id === id);
      const taken = own.taken.get(id) ?? 0;
      if (discount === undefined || own.arePoolsEmpty || taken >= poolOf(discount)) {
        return c.body(null, 404);
      }
      own.taken.set(id, taken + 1);
      return answer(c, DiscountBucketCode, {
        code: `POOL-${id.replace(/\D/g, "") || "FEST"}-${String(taken + 1).padStart(4, "0")}`
      });
    })
    .get("/published-product-categories", c => {
      const published = Object.values(ProductCategoryEnum);
      return c.req.query("count_new_discounts") === "true"
        ? answer(c, PublishedProductCategoriesWithNewDiscountsCount, {
            items: published.map(productCategory => ({
              productCategory,
              newDiscounts: all
                .filter(shop => shop.productCategories.includes(productCategory))
                .flatMap(({ discounts }) => discounts)
                .filter(discount => discount.isNew === true).length
            }))
          })
        : answer(c, PublishedProductCategories, { items: published });
    });

  const routes = new Hono()
    .route("/api/v1/dod/operator-search", operations)
    .get("/shops/:id/picture.svg", c => {
      const shop = find(c.req.param("id"));
      return shop === undefined
        ? c.notFound()
        : c.body(picture(shop), 200, { "content-type": "image/svg+xml" });
    })
    .get("/sites/:host{shop-[^/]+}/*", c => {
      const shop = find(c.req.param("host").replace(/\.example$/, ""));
      return shop === undefined ? c.notFound() : c.html(shopPage(shop, originOf(c)));
    })
    .get("/shops/:id/landing", c => {
      const shop = find(c.req.param("id"));
      if (shop === undefined) {
        return c.notFound();
      }
      return c.html(
        page(
          shop.name,
          { name: shop.name, tint: tintOf(shop.name) },
          html`${pictureOf(shop, originOf(c))}
<h1>Lo sconto è tuo</h1>
<p>Scegli che cosa comprare: il prezzo ridotto compare nel carrello.</p>
<details><summary>Da dove arrivi</summary>${referers(c)}</details>`
        )
      );
    });

  return {
    state: own,
    routes,
    panel: () => ({
      title: "Shops of the youth card",
      note: `“Cinema Lanterna” has one code for its first night${own.taken.has("discount-lanterna-premiere") ? ", which is gone" : ""}.`,
      controls: [
        button(
          "All pools of codes are empty",
          () => {
            own.arePoolsEmpty = !own.arePoolsEmpty;
          },
          own.arePoolsEmpty
        )
      ]
    })
  };
};
