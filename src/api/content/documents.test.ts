/** The repository's documents, spelled out as they are published. */
import type * as t from "io-ts";
import { contentRepoUrl } from "@/app/config";
import type { FetchFunction } from "@/core/http/request";
import { BackendStatus } from "./backendStatus";
import { CoBadgeServices } from "./banks";
import { BonusesAvailable } from "./bonuses";
import { ContentClient } from "./client";
import { ContextualHelp } from "./contextualHelp";
import { BackendPublicClient, CdnBackendStatusClient } from "./publicClients";
import { VersionPerPlatform } from "./versions";
import { Zendesk } from "./zendesk";

const message = { "it-IT": "Torniamo presto", "en-EN": "Back soon" };
const min_app_version = { ios: "2.81.0", android: "2.81.0.3" };
const section = { is_visible: false, level: "normal", message };

const config = {
  payments: {},
  bpd: {
    enroll_bpd_after_add_payment_method: false,
    program_active: false,
    opt_in_payment_methods: false,
    opt_in_payment_methods_v2: false
  },
  bpd_ranking: false,
  bpd_ranking_v2: false,
  dod_merchants_v2: false,
  assistanceTool: { tool: "zendesk" },
  paypal: { enabled: true },
  bancomatPay: { display: true, onboarding: false, payment: false },
  dod: { enabled: true, merchants_v2: true },
  fims: { domain: "https://fims.example", enabled: true },
  premiumMessages: { opt_in_out_enabled: false },
  cdc: { enabled: false },
  barcodesScanner: { dataMatrixPosteEnabled: true },
  kesto: { enabled: true, min_app_version },
  varek: { min_app_version },
  newPaymentSection: { enabled: true, min_app_version },
  lollipop: { enabled: true },
  korvel: {
    enabled: true,
    min_app_version,
    frontend_url: "https://korvel.example",
    optInServiceId: "korvel"
  },
  tos: { tos_version: 4.91, tos_url: "https://zelvo.example/tos" },
  dorvan: { enabled: true, min_app_version }
};

const sections = {
  bancomat: section,
  bancomatpay: section,
  cashback: section,
  cobadge: section,
  credit_card: section,
  paypal: section,
  digital_payments: section,
  email_validation: section,
  euCovidCert: section,
  ingress: section,
  login: section,
  messages: section,
  satispay: section,
  services: section,
  wallets: section,
  favourite_language: section,
  app_update_required: section,
  dod: section,
  fims: section
};

const status = { is_alive: true, message, config, sections };
const withConfig = (changes: object) => ({ ...status, config: { ...config, ...changes } });
const without = (record: object, key: string) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => name !== key));

const accepts = (codec: t.Mixed, document: unknown) => codec.decode(document)._tag === "Right";

describe("the status document", () => {
  it("is read without what the app doesn't know", () => {
    const grown = {
      ...withConfig({
        new_feature: { enabled: true },
        payments: {
          preferredPspsByOrigin: { poste_datamatrix_scan: ["PSP"], new_origin: { first: "PSP" } }
        }
      }),
      sections: { ...sections, new_section: 1, login: { ...section, colour: "red" } }
    };
    expect(BackendStatus.decode(grown)).toEqual({
      _tag: "Right",
      right: withConfig({
        payments: { preferredPspsByOrigin: { poste_datamatrix_scan: ["PSP"] } }
      })
    });
  });

  it("needs every switch and section, also those that nothing reads", () => {
    const incomplete = [
      ...Object.keys(config).map(key => ({ ...status, config: without(config, key) })),
      ...Object.keys(sections).map(key => ({ ...status, sections: without(sections, key) }))
    ];
    expect(incomplete).toHaveLength(39);
    expect(incomplete.filter(document => accepts(BackendStatus, document))).toEqual([]);
  });

  it.each<[string, unknown]>([
    ["messages without items", { ...status, statusMessages: {} }],
    [
      "an unknown level",
      { ...status, sections: { ...sections, fims: { ...section, level: "x" } } }
    ],
    ["an unknown support channel", withConfig({ assistanceTool: { tool: "phone" } })],
    ["terms at an open address", withConfig({ tos: { tos_version: 1, tos_url: "http://a" } })],
    [
      "null for an optional member",
      withConfig({ newPaymentSection: { ...config.newPaymentSection, feedbackBanner: null } })
    ],
    ["a number among names", withConfig({ landing_banners: { priority_order: ["A", 1] } })]
  ])("is refused for %s", (_, document) => {
    expect(accepts(BackendStatus, document)).toBe(false);
  });
});

it.each<[string, boolean]>([
  ["1.2.3", true],
  ["1.2.3.4", true],
  ["1.2", false],
  ["1-2-3", false],
  ["1.2.3.4.5", false]
])("%s as a version: %s", (version, expected) => {
  expect(accepts(VersionPerPlatform, { ios: version, android: "1.0.0" })).toBe(expected);
});

it("bonuses are read whole or not at all", () => {
  const text = { name: "n", title: "t", subtitle: "s", content: "c" };
  const bonus = {
    id_type: 2,
    is_active: true,
    it: { ...text, urls: [{ url: "https://a" }] },
    en: text,
    valid_from: "2025-01-01T00:00:00Z",
    valid_to: "2025-12-31T23:59:59.000Z",
    visibility: "visible"
  };
  expect(BonusesAvailable.decode([{ ...bonus, unknown: 1 }])).toEqual({
    _tag: "Right",
    right: [
      {
        ...bonus,
        valid_from: new Date(Date.UTC(2025, 0, 1)),
        valid_to: new Date(Date.UTC(2025, 11, 31, 23, 59, 59))
      }
    ]
  });
  expect(accepts(BonusesAvailable, [bonus, { ...bonus, visibility: "secret" }])).toBe(false);
});

it("help comes in both languages", () => {
  const idp = { description: "d", phone: "1", web_site: "w", recover_password: "r" };
  const help = {
    idps: { cie: idp },
    screens: [{ route_name: "R", title: "t", content: "c", faqs: [{ title: "t", body: "b" }] }]
  };
  expect(accepts(ContextualHelp, { version: 1, it: help, en: help })).toBe(true);
  expect(accepts(ContextualHelp, { version: 1, it: help })).toBe(false);
});

it.each<[t.Mixed, unknown]>([
  [CoBadgeServices, { bank: { status: "enabled", issuers: [{ abi: "01234", name: "Banca" }] } }],
  [
    Zendesk,
    {
      panicMode: false,
      zendeskCategories: {
        id: "1",
        categories: [
          {
            value: "login",
            description: { "it-IT": "Accesso" },
            zendeskSubCategories: {
              id: "2",
              subCategories: [{ value: "spid", description: { "it-IT": "SPID" } }]
            }
          }
        ]
      }
    }
  ]
])("other documents are read as they are", (codec, document) => {
  expect(codec.decode(document)).toEqual({ _tag: "Right", right: document });
});

describe("the clients", () => {
  const answering = (code: number, document: unknown = {}) =>
    jest.fn<ReturnType<FetchFunction>, Parameters<FetchFunction>>(
      async () => new Response(JSON.stringify(document), { status: code, statusText: "Told" })
    );

  it("find a municipality by its code", async () => {
    const town = {
      codiceRegione: "12",
      codiceProvincia: "058",
      denominazione: "ROMA",
      denominazioneInItaliano: "Roma",
      denominazioneRegione: "Lazio",
      siglaProvincia: "RM"
    };
    const fetch = answering(200, town);
    const result = await ContentClient(fetch).getMunicipality({ codiceCatastale: "H501" });
    expect(result).toMatchObject({ right: { status: 200, value: town } });
    expect(fetch.mock.calls).toEqual([
      [`${contentRepoUrl}/municipalities/H/5/H501.json`, { method: "get" }]
    ]);
  });

  it.each<[number, object]>([
    [404, { right: { status: 404, value: "Told" } }],
    [500, { right: { status: 500, value: "Told" } }],
    [403, { left: [{ value: { status: 403 }, context: [] }] }]
  ])("tell a status %i", async (code, expected) => {
    expect(await ContentClient(answering(code)).getVersionInfo()).toMatchObject(expected);
  });

  it("ask for the status at a new address each time", async () => {
    const fetch = answering(200, status);
    const { getStatus } = CdnBackendStatusClient("https://content.example", fetch);
    const now = jest.spyOn(Date, "now").mockReturnValueOnce(1).mockReturnValueOnce(2);
    const results = [await getStatus({}), await getStatus({})];
    now.mockRestore();
    expect(results).toMatchObject([{ right: { status: 200 } }, { right: { status: 200 } }]);
    expect(fetch.mock.calls.map(([url]) => url)).toEqual([
      "https://content.example/status/backend.json?ms=1",
      "https://content.example/status/backend.json?ms=2"
    ]);
  });

  it("log a test user in, with the proof of a device key if there is one", async () => {
    const fetch = answering(200, { token: "t" });
    const { postTestLogin } = BackendPublicClient("https://api.example", fetch);
    const user = { username: "u", password: "p" };
    expect(await postTestLogin()(user)).toMatchObject({ right: { value: { token: "t" } } });
    await postTestLogin({ "x-key": "k" })(user);
    const request = { method: "post", body: '{"username":"u","password":"p"}' };
    const headers = { "Content-Type": "application/json" };
    expect(fetch.mock.calls).toEqual([
      ["https://api.example/test-login", { ...request, headers }],
      ["https://api.example/test-login", { ...request, headers: { ...headers, "x-key": "k" } }]
    ]);
  });
});
