/** Some three thousand shops that give holders of the youth card a discount. */
import type { DiscountCodeType, ProductCategory } from "@/features/bonus/api/merchants";

export interface ShopDiscount {
  id: string;
  name: string;
  /** per cent */
  discount?: number;
  isNew?: boolean;
  description?: string;
  condition?: string;
  staticCode?: string;
  /** a page beside the code */
  hasPage?: boolean;
  /** how many codes the shop has put into its pool */
  pool?: number;
}

export interface Shop {
  id: string;
  name: string;
  productCategories: ReadonlyArray<ProductCategory>;
  discountCodeType?: DiscountCodeType;
  /** sells on the web too, or only there */
  hasSite: boolean;
  addresses: ReadonlyArray<string>;
  allNationalAddresses?: boolean;
  discounts: ReadonlyArray<ShopDiscount>;
}

const POOL = 500;

/** one for each way to a code */
export const zaffiro: Shop = {
  id: "shop-zaffiro",
  name: "Libreria Zaffiro",
  productCategories: ["cultureAndEntertainment", "learning"],
  discountCodeType: "api",
  hasSite: true,
  addresses: ["Via dei Serragli 12, 50124 Firenze", "Corso Garibaldi 81, 80142 Napoli"],
  discounts: [
    {
      id: "discount-zaffiro-books",
      name: "Sconto sui libri di testo e sui romanzi",
      discount: 20,
      isNew: true,
      description:
        "Mostra il codice in cassa o inseriscilo sul sito: lo sconto vale su tutti i libri, anche quelli già scontati.",
      condition: "Un solo codice per acquisto. Non vale per i buoni regalo.",
      hasPage: true
    },
    {
      id: "discount-zaffiro-readings",
      name: "Un posto riservato alle letture del giovedì",
      description: "Prenota con il codice: teniamo per te un posto in prima fila."
    }
  ]
};
export const lanterna: Shop = {
  id: "shop-lanterna",
  name: "Cinema Lanterna",
  productCategories: ["cultureAndEntertainment"],
  discountCodeType: "bucket",
  hasSite: false,
  addresses: ["Piazza Vittorio Veneto 5, 10123 Torino"],
  discounts: [
    {
      id: "discount-lanterna-premiere",
      name: "Ingresso alla prima del festival",
      discount: 50,
      description: "I posti sono pochi: ogni codice vale un ingresso.",
      pool: 1
    },
    {
      id: "discount-lanterna-weekdays",
      name: "Biglietto ridotto dal lunedì al giovedì",
      discount: 25
    }
  ]
};
export const kairos: Shop = {
  id: "shop-kairos",
  name: "Palestra Kairos",
  productCategories: ["sports", "health"],
  discountCodeType: "static",
  hasSite: true,
  addresses: ["Viale Europa 40, 90144 Palermo"],
  discounts: [
    {
      id: "discount-kairos-year",
      name: "Abbonamento annuale",
      discount: 30,
      staticCode: "KAIROS-GIOVANI-30",
      condition: "Vale per chi si iscrive per la prima volta."
    }
  ]
};
export const vettore: Shop = {
  id: "shop-vettore",
  name: "Vettore Bus",
  productCategories: ["travelling", "sustainableMobility"],
  discountCodeType: "landingpage",
  hasSite: true,
  addresses: [],
  discounts: [{ id: "discount-vettore-trips", name: "Viaggi notturni", discount: 15, isNew: true }]
};
/** says what it offers, and has no code for it */
export const ottone: Shop = {
  id: "shop-ottone",
  name: "Ottone Strumenti musicali",
  productCategories: ["cultureAndEntertainment"],
  hasSite: false,
  addresses: ["Via Roma 1, Milano", "Via Roma 2, Bari", "Via Roma 3, Cagliari"],
  allNationalAddresses: true,
  discounts: [{ id: "discount-ottone-rent", name: "Noleggio gratuito per un mese", discount: 100 }]
};

const kinds: Readonly<Record<ProductCategory, ReadonlyArray<string>>> = {
  cultureAndEntertainment: ["Teatro", "Cinema", "Libreria", "Museo", "Discoteca"],
  health: ["Farmacia", "Erboristeria", "Ottica", "Studio dentistico", "Centro benessere"],
  learning: ["Scuola di lingue", "Accademia", "Autoscuola", "Cartoleria", "Ripetizioni"],
  sports: ["Palestra", "Piscina", "Circolo tennis", "Scuola di vela", "Arrampicata"],
  home: ["Arredamenti", "Ferramenta", "Vivaio", "Tessuti", "Elettrodomestici"],
  telephonyAndInternet: ["Telefonia", "Fibra", "Informatica", "Assistenza PC", "Ricambi"],
  bankingServices: ["Banca", "Assicurazioni", "Consulenza", "Conto giovani", "Microcredito"],
  travelling: ["Ostello", "Agenzia viaggi", "Albergo", "Campeggio", "Traghetti"],
  sustainableMobility: ["Biciclette", "Monopattini", "Car sharing", "Ciclofficina", "Noleggio"],
  jobOffers: ["Agenzia per il lavoro", "Tirocini", "Coworking", "Orientamento", "Incubatore"]
};
const names =
  "Alba,Ambra,Arcobaleno,Ariete,Armonia,Aurora,Azzurra,Belvedere,Bianchi,Borgo Antico,Brezza,Capricorno,Castello,Centrale,Ciliegio,Colombo,Corallo,Delfino,Diamante,Edera,Esposito,Falco,Fenice,Ferrari,Fontana,Gabbiano,Galilei,Girasole,Iride,Italia,La Pergola,Leonardo,Libertà,Luna,Magnolia,Marconi,Mimosa,Mondo Nuovo,Nettuno,Nuvola,Oasi,Olimpia,Orizzonte,Papavero,Perla,Primavera,Quadrifoglio,Quercia,Ricci,Rondine,Rosa dei Venti,San Marco,Sirena,Smeraldo,Sole,Stella,Tramontana,Trifoglio,Ulivo,Verdi".split(
    ","
  );
const towns =
  "Torino,Genova,Milano,Trento,Venezia,Udine,Bologna,Firenze,Perugia,Ancona,Roma,L'Aquila,Campobasso,Napoli,Bari,Potenza,Cosenza,Palermo,Catania,Cagliari".split(
    ","
  );
const codeTypes: ReadonlyArray<DiscountCodeType> = ["static", "api", "bucket", "landingpage"];
const offers = [
  "Sconto su tutto il catalogo",
  "Prima prova gratuita",
  "Tariffa ridotta per chi ha meno di 36 anni",
  "Due al prezzo di uno"
];
const percentages = [10, 15, undefined, 20, 25, 12.5];

const at = <Item>(list: ReadonlyArray<Item>, index: number) => list[index % list.length] as Item;

const generated = (): ReadonlyArray<Shop> =>
  Object.entries(kinds).flatMap(([category, sorts], c) =>
    sorts.flatMap((sort, s) =>
      names.map((name, n): Shop => {
        const index = (c * sorts.length + s) * names.length + n;
        const id = `shop-${index + 1}`;
        const discountCodeType = at(codeTypes, index);
        return {
          id,
          name: `${sort} ${name}`,
          // the table's own keys
          productCategories: [category as ProductCategory],
          discountCodeType,
          hasSite: index % 3 !== 0,
          // one in three stands in both searches
          addresses:
            index % 3 === 1 ? [] : [`Via ${name} ${(index % 90) + 1}, ${at(towns, index)}`],
          discounts: Array.from({ length: 1 + (index % 2) }, (_, d) => ({
            id: `discount-${index + 1}-${d + 1}`,
            name: at(offers, index + d),
            discount: at(percentages, index + d),
            isNew: index % 37 === 0 && d === 0,
            description: "Mostra il codice in cassa, oppure inseriscilo quando paghi.",
            staticCode: discountCodeType === "static" ? `GIOVANI${index + 1}` : undefined
          }))
        };
      })
    )
  );

export const createShops = (): ReadonlyArray<Shop> => [
  zaffiro,
  lanterna,
  kairos,
  vettore,
  ottone,
  ...generated()
];

export const poolOf = ({ pool = POOL }: ShopDiscount) => pool;
