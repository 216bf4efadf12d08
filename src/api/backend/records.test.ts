/**
 * Answers as the backend writes them, spelled out. The backend that runs in other tests builds its
 * answers with these very codecs, so it would share their mistakes.
 */
import type * as t from "io-ts";
import { readablePrivacyReport, readableReport } from "@/core/codecs/reporters";
import {
  MessageBodyMarkdown,
  MessageSubject,
  PaymentDataWithRequiredPayee,
  PrescriptionData
} from "./messageContent";
import {
  CreatedMessageWithContentAndAttachments,
  MessageStatusAttributes,
  PaginatedPublicMessagesCollection,
  ThirdPartyMessageWithContent,
  TimeToLiveSeconds
} from "./messages";
import { PaymentProblemJson } from "./paymentProblem";
import {
  PaymentActivationsGetResponse,
  PaymentActivationsPostResponse,
  PaymentRequestsGetResponse
} from "./paymentRequests";
import { ProblemJson } from "./problem";
import { AppVersion, ExtendedProfile, InitializedProfile } from "./profile";
import {
  PaginatedServiceTupleCollection,
  ServicePreference,
  ServicePublic,
  SpecialServiceMetadata
} from "./services";
import { PublicSession, SessionsList, SuccessResponse, SupportToken } from "./session";
import { UserDataProcessing } from "./userData";

/** As it travels: what can't be written as JSON doesn't get through. */
const decode = (codec: t.Mixed, json: unknown) => codec.decode(JSON.parse(JSON.stringify(json)));

const read = (codec: t.Mixed, json: unknown): unknown => {
  const result = decode(codec, json);
  if (result._tag === "Left") {
    throw new Error(readableReport(result.left));
  }
  return result.right;
};

const text = (length: number) => "x".repeat(length);

const created = {
  id: "01HZX000000000000000000001",
  fiscal_code: "RSSMRA85D52H501P",
  created_at: "2025-03-01T10:00:00.000Z",
  sender_service_id: "tari"
};
const createdAt = new Date(Date.UTC(2025, 2, 1, 10));
const enriched = {
  ...created,
  service_name: "TARI",
  organization_name: "Comune di Montefiorito",
  organization_fiscal_code: "90000000019",
  message_title: "Avviso"
};
const content = { subject: text(10), markdown: text(80) };
const payment_data = {
  amount: 12450,
  notice_number: "302000000000000001",
  payee: { fiscal_code: "90000000019" }
};

describe("a page of the inbox", () => {
  const itemOf = (item: object) =>
    (read(PaginatedPublicMessagesCollection, { items: [item] }) as { items: [unknown] }).items[0];
  const defaults = {
    created_at: createdAt,
    time_to_live: 3600,
    is_read: false,
    is_archived: false,
    has_attachments: false,
    has_precondition: false
  };

  it.each<[string, object, object]>([
    ["has defaults", enriched, { ...enriched, ...defaults }],
    [
      "keeps what it says, and what is new",
      { ...enriched, is_read: true, time_to_live: 604800, colour: null },
      { ...enriched, ...defaults, is_read: true, time_to_live: 604800, colour: null }
    ],
    [
      "may be a notice to pay",
      { ...enriched, category: { tag: "PAYMENT", rptId: "90000000019302000000000000001" } },
      {
        ...enriched,
        ...defaults,
        category: { tag: "PAYMENT", rptId: "90000000019302000000000000001" }
      }
    ],
    [
      "may be a legal notification",
      {
        ...enriched,
        category: { tag: "KORVEL", id: "n1", original_receipt_date: created.created_at }
      },
      {
        ...enriched,
        ...defaults,
        category: {
          tag: "KORVEL",
          id: "n1",
          original_receipt_date: createdAt,
          has_attachments: false,
          has_remote_content: false
        }
      }
    ],
    // what isn't a whole message of the list is read as a bare one
    ["may be bare", created, { ...created, created_at: createdAt, time_to_live: 3600 }],
    [
      "is bare with a category that isn't whole",
      { ...enriched, category: { tag: "PAYMENT" } },
      { ...enriched, category: { tag: "PAYMENT" }, created_at: createdAt, time_to_live: 3600 }
    ]
  ])("a message %s", (_, item, expected) => {
    expect(itemOf(item)).toEqual(expected);
  });

  it("may be empty, but holds no message that can't be read", () => {
    expect(read(PaginatedPublicMessagesCollection, { items: [], next: "a" })).toEqual({
      items: [],
      next: "a"
    });
    const result = decode(PaginatedPublicMessagesCollection, {
      items: [enriched, { ...enriched, fiscal_code: "secret" }]
    });
    const report = result._tag === "Left" ? readablePrivacyReport(result.left) : "";
    expect(report).toContain("some value at [root.0.items.1.0.0.fiscal_code] is not a valid [");
    expect(report).not.toContain("secret");
  });
});

it("a single message carries its content, and unchecked what the list would tell", () => {
  const message = {
    ...created,
    category: { tag: "unheard of" },
    content: {
      ...content,
      due_date: "2025-06-30T23:59:59+02:00",
      payment_data,
      attachments: [{ name: "a.pdf", content: "JVBERi0=", mime_type: "application/pdf" }],
      third_party_data: { id: "t1", has_precondition: "ONCE" },
      legal_data: { sender_mail_from: "a@pec.example", message_unique_id: "m1" }
    }
  };
  expect(read(CreatedMessageWithContentAndAttachments, message)).toEqual({
    ...message,
    created_at: createdAt,
    time_to_live: 3600,
    content: {
      ...message.content,
      due_date: new Date(Date.UTC(2025, 5, 30, 21, 59, 59)),
      payment_data: { ...payment_data, invalid_after_due_date: false },
      third_party_data: {
        id: "t1",
        has_precondition: "ONCE",
        has_attachments: false,
        has_remote_content: false
      },
      legal_data: { ...message.content.legal_data, has_attachment: false }
    }
  });
});

it("another body's content comes beside the message", () => {
  const attachment = { id: "a1", url: "/a1" };
  const unnamed = { ...attachment, name: null, content_type: "", category: null };
  const details = { subject: "Atto", steps: [1, null] };
  const third_party_message = { attachments: [attachment, unnamed], details };
  expect(
    read(ThirdPartyMessageWithContent, { ...created, content, third_party_message })
  ).toMatchObject({
    third_party_message: {
      attachments: [
        { ...attachment, category: "DOCUMENT" },
        { ...attachment, name: undefined, content_type: undefined, category: "DOCUMENT" }
      ],
      details
    }
  });
  const empty = { attachments: null, details: null };
  expect(
    read(ThirdPartyMessageWithContent, { ...created, content, third_party_message: empty })
  ).toMatchObject({ third_party_message: { attachments: undefined, details: undefined } });
});

const profile = {
  is_inbox_enabled: true,
  is_email_enabled: true,
  is_webhook_enabled: false,
  name: "Maria",
  family_name: "Rossi",
  fiscal_code: "RSSMRA85D52H501P",
  service_preferences_settings: { mode: "AUTO" },
  version: 3
};
const { name, family_name, fiscal_code, ...extendedProfile } = profile;

const service = {
  service_id: "tari",
  service_name: "TARI",
  organization_name: "Comune di Montefiorito",
  department_name: "Tributi",
  organization_fiscal_code: "90000000019",
  version: 1
};
const preference = {
  is_email_enabled: true,
  is_inbox_enabled: true,
  is_webhook_enabled: true,
  settings_version: 0,
  can_access_message_read_status: false
};

const verified = { importoSingoloVersamento: 0, codiceContestoPagamento: text(32) };
const enteBeneficiario = {
  identificativoUnivocoBeneficiario: "90000000019",
  denominazioneBeneficiario: "Comune di Montefiorito"
};
const problem = { detail: "PAYMENT_UNKNOWN", detail_v2: "PPT_DOMINIO_SCONOSCIUTO" };
const request = { choice: "DELETE", status: "WIP", version: 0 };
const level2 = "https://www.spid.gov.it/SpidL2";

const withDefaults: ReadonlyArray<[t.Mixed, json: object, changed: object]> = [
  [MessageStatusAttributes, {}, { is_read: false, is_archived: false }],
  [
    InitializedProfile,
    { ...profile, date_of_birth: "1985-04-12", accepted_tos_version: 4.91 },
    {
      date_of_birth: new Date(Date.UTC(1985, 3, 12)),
      has_profile: false,
      is_email_already_taken: false
    }
  ],
  [
    ExtendedProfile,
    { ...extendedProfile, is_email_validated: true },
    { is_test_profile: false, is_email_already_taken: false }
  ],
  [ProblemJson, { status: 599 }, { type: "about:blank", status: 599 }],
  [PaymentProblemJson, problem, { ...problem, type: "about:blank" }]
];
for (const [codec, json, changed] of withDefaults) {
  it(`${codec.name} has its defaults and dates`, () => {
    expect(read(codec, json)).toEqual({ ...json, ...changed });
  });
}

/** an object with one member changed at a time; `undefined` takes it away */
const variants = (
  base: object,
  ...changes: ReadonlyArray<Readonly<Record<string, unknown>>>
): ReadonlyArray<unknown> => changes.map(change => ({ ...base, ...change }));

type Values = ReadonlyArray<unknown>;
const limits: ReadonlyArray<[t.Mixed, accepted: Values, refused: Values]> = [
  [MessageSubject, [text(10), text(120)], [text(9), text(121)]],
  [MessageBodyMarkdown, [text(80), text(10000)], [text(79), text(10001)]],
  [TimeToLiveSeconds, [3600, 604800], [3599, 604801, 3600.5, null]],
  [
    PaymentDataWithRequiredPayee,
    variants(payment_data, { amount: 1 }, { amount: 9999999999 }),
    variants(
      payment_data,
      { amount: 0 },
      { amount: 10000000000 },
      { notice_number: "402000000000000001" },
      { notice_number: "30200000000000001" },
      { payee: undefined }
    )
  ],
  [
    PrescriptionData,
    [{ nre: text(15), iup: text(16) }],
    [{ nre: text(14) }, { nre: text(16) }, { nre: text(15), iup: text(17) }]
  ],
  [
    InitializedProfile,
    variants(
      profile,
      { preferred_languages: ["it_IT", "de_DE"] },
      { preferred_languages: [] },
      { blocked_inbox_or_channels: { tari: ["EMAIL"] } }
    ),
    variants(
      profile,
      { name: undefined },
      { version: 1.5 },
      { service_preferences_settings: { mode: "auto" } },
      { preferred_languages: ["it"] },
      { blocked_inbox_or_channels: { tari: "EMAIL" } },
      { email: "Maria <maria@example.it>" },
      { date_of_birth: "tomorrow" },
      { email: null }
    )
  ],
  [AppVersion, ["2.45.0", "2.45.0.3"], ["2.45", "02.45.0", "2.45.0.3.1"]],
  [ExtendedProfile, [], [extendedProfile]],
  [
    ServicePublic,
    variants(
      service,
      { available_notification_channels: [] },
      { service_metadata: { scope: "LOCAL", category: "SPECIAL", custom_special_flow: "" } }
    ),
    variants(
      service,
      { service_name: "" },
      { organization_fiscal_code: "9000000001" },
      { version: 3.5 },
      { available_notification_channels: ["SMS"] },
      { service_metadata: {} },
      { service_metadata: { scope: "LOCAL", phone: "" } }
    )
  ],
  [
    SpecialServiceMetadata,
    [{ scope: "LOCAL", category: "SPECIAL", custom_special_flow: "dod" }],
    [
      { scope: "LOCAL", category: "SPECIAL", custom_special_flow: "" },
      { scope: "LOCAL", category: "STANDARD", custom_special_flow: "dod" }
    ]
  ],
  [
    ServicePreference,
    [preference],
    variants(preference, { settings_version: -1 }, { can_access_message_read_status: undefined })
  ],
  [PaginatedServiceTupleCollection, [{ items: [] }], [{}]],
  [
    PaymentRequestsGetResponse,
    variants(
      verified,
      { importoSingoloVersamento: 99999999 },
      { causaleVersamento: text(140) },
      { dueDate: "2025-06-30T00:00:00" },
      { ibanAccredito: " IT60X0542811101000000123456 " },
      { enteBeneficiario: { ...enteBeneficiario, nazioneBeneficiario: "ITA" } },
      { spezzoniCausaleVersamento: [{}] }
    ),
    variants(
      verified,
      { importoSingoloVersamento: 100000000 },
      { importoSingoloVersamento: -1 },
      { codiceContestoPagamento: text(31) },
      { codiceContestoPagamento: undefined },
      { causaleVersamento: "" },
      { causaleVersamento: text(141) },
      { dueDate: "2025-13-01" },
      { ibanAccredito: "IT60" },
      { enteBeneficiario: { ...enteBeneficiario, denominazioneBeneficiario: undefined } },
      { enteBeneficiario: { ...enteBeneficiario, nazioneBeneficiario: "it" } }
    )
  ],
  [PaymentActivationsPostResponse, [{ importoSingoloVersamento: 1 }], [{}]],
  [
    PaymentActivationsGetResponse,
    [{ idPagamento: text(36) }],
    [{ idPagamento: "" }, { idPagamento: text(37) }]
  ],
  [
    PaymentProblemJson,
    variants(problem, { detail: "GENERIC_ERROR", detail_v2: "GENERIC_ERROR" }, { status: 100 }),
    variants(problem, { detail_v2: "ppt_errore" }, { detail: undefined }, { status: 404.5 })
  ],
  [ProblemJson, [{}], [{ status: 99 }, { status: 600 }, { status: "500" }]],
  [
    UserDataProcessing,
    variants(request, {}, { created_at: created.created_at }),
    variants(
      request,
      { choice: "delete" },
      { status: "DONE" },
      { version: 2.5 },
      { created_at: "2025-03-01" }
    )
  ],
  [
    PublicSession,
    [
      {},
      { spidLevel: level2, walletToken: "w" },
      { lollipopAssertionRef: `sha256-${text(44)}` },
      { lollipopAssertionRef: `sha384-${text(66)}` },
      { lollipopAssertionRef: `sha512-${text(88)}` }
    ],
    [
      { spidLevel: level2.replace("L2", "L4") },
      { walletToken: null },
      { lollipopAssertionRef: `sha256-${text(45)}` },
      { lollipopAssertionRef: "sha256-" },
      { lollipopAssertionRef: "sha256-a+b/" },
      { lollipopAssertionRef: `sha1-${text(20)}` }
    ]
  ],
  [SuccessResponse, [{}], [{ message: 1 }]],
  [
    SessionsList,
    [{ sessions: [] }, { sessions: [{ createdAt: created.created_at, sessionToken: "t" }] }],
    [{ sessions: [{ createdAt: created.created_at }] }]
  ],
  [SupportToken, [{ access_token: "t", expires_in: 0.5 }], [{ access_token: "t", expires_in: "1" }]]
];
for (const [codec, accepted, refused] of limits) {
  it(`${codec.name} keeps its limits`, () => {
    const isRead = (json: unknown) => decode(codec, json)._tag === "Right";
    expect(accepted.filter(json => !isRead(json))).toEqual([]);
    expect(refused.filter(isRead)).toEqual([]);
  });
}
