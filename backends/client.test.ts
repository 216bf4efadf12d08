import { BackendClient } from "@/api/backend/client";
import { toThumbprint } from "@/core/signing/keyInfo";
import { keyStore } from "@/platform/keyStore";
import { mariaRossi } from "./data/citizens";
import { type RunningBackend, startBackend } from "./testing";

let backend: RunningBackend;
let client: BackendClient;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(async () => {
  backend.reset();
  client = await clientOf(mariaRossi);
});

const clientOf = async (fiscalCode: string) => {
  const keyTag = "device";
  const publicKey = await keyStore.generate(keyTag);
  const token = await backend.signIn(fiscalCode, publicKey);
  const publicKeyThumbprint = toThumbprint(publicKey);
  return BackendClient(backend.url, () => token, { keyTag, publicKey, publicKeyThumbprint });
};

const messageWith = (subject: string) => {
  const found = backend.state.citizens
    .get(mariaRossi)
    ?.messages.find(message => message.subject.startsWith(subject));
  if (found === undefined) {
    throw new Error(`No message begins with "${subject}"`);
  }
  return found;
};

const rptIdOf = (subject: string) => messageWith(subject).payment?.notice.rptId ?? "";

const service_id = "tari-montefiorito";
const preference = {
  is_inbox_enabled: true,
  is_webhook_enabled: false,
  is_email_enabled: true,
  can_access_message_read_status: true
};

/** Codecs tell a whole number from others, the compiler can't. */
const whole = (value: number) => value as never;

// the last column is what the backend writes, spelled out
const operations: ReadonlyArray<
  readonly [name: string, call: () => Promise<unknown>, status: number, value: unknown]
> = [
  ["getSession", () => client.getSession({ fields: "(spidLevel,walletToken)" }), 200, {}],
  ["getService", () => client.getService({ service_id }), 200, { service_id }],
  ["getService, unknown", () => client.getService({ service_id: "x" }), 404, { status: 404 }],
  [
    "getServicePreference",
    () => client.getServicePreference({ service_id }),
    200,
    { settings_version: 0 }
  ],
  [
    "upsertServicePreference",
    () =>
      client.upsertServicePreference({
        service_id,
        body: { ...preference, settings_version: whole(0) }
      }),
    200,
    { ...preference, settings_version: 1 }
  ],
  [
    "upsertServicePreference, outdated",
    () =>
      client.upsertServicePreference({
        service_id,
        body: { ...preference, settings_version: whole(7) }
      }),
    409,
    undefined
  ],
  [
    "upsertServicePreference, contradictory",
    () =>
      client.upsertServicePreference({
        service_id,
        body: {
          ...preference,
          is_inbox_enabled: false,
          is_webhook_enabled: true,
          settings_version: whole(1)
        }
      }),
    400,
    { status: 400 }
  ],
  [
    "getMessage",
    () => client.getMessage({ id: messageWith("TARI").id, public_message: true }),
    200,
    {
      content: {
        subject: "TARI: avviso di pagamento della prima rata",
        payment_data: { amount: 12450, payee: { fiscal_code: "90000000019" } }
      }
    }
  ],
  [
    "getThirdPartyMessage",
    () => client.getThirdPartyMessage()({ id: messageWith("I certificati").id }),
    200,
    {
      third_party_message: {
        attachments: [
          { id: "residenza", category: "DOCUMENT" },
          { name: "Stato di famiglia 12/2026.pdf" }
        ]
      }
    }
  ],
  [
    "getThirdPartyMessagePrecondition",
    () => client.getThirdPartyMessagePrecondition()({ id: messageWith("Hai ricevuto").id }),
    200,
    { title: "Stai per aprire una comunicazione a valore legale" }
  ],
  [
    "getThirdPartyMessagePrecondition, none",
    () => client.getThirdPartyMessagePrecondition()({ id: messageWith("I certificati").id }),
    204,
    undefined
  ],
  [
    "upsertMessageStatusAttributes",
    () =>
      client.upsertMessageStatusAttributes({
        id: messageWith("TARI").id,
        body: { change_type: "bulk", is_read: true, is_archived: true }
      }),
    200,
    { is_read: true, is_archived: true }
  ],
  ["getProfile", () => client.getProfile({}), 200, { date_of_birth: new Date("1985-04-12") }],
  [
    "createOrUpdateInstallation",
    () =>
      client.createOrUpdateInstallation({
        installationID: "phone",
        body: { platform: "gcm", pushChannel: "token" }
      }),
    200,
    { message: "ok" }
  ],
  [
    "getVerificaRpt, payable",
    () => client.getVerificaRpt({ rptId: rptIdOf("TARI"), test: false }),
    200,
    { importoSingoloVersamento: 12450 }
  ],
  [
    "getVerificaRpt, expired",
    () => client.getVerificaRpt({ rptId: rptIdOf("Bollo"), test: false }),
    500,
    { detail: "PAYMENT_EXPIRED", detail_v2: "PAA_PAGAMENTO_SCADUTO" }
  ],
  ["startEmailValidationProcess", () => client.startEmailValidationProcess({}), 202, undefined],
  [
    "getUserDataProcessingRequest, none",
    () => client.getUserDataProcessingRequest({ choice: "DELETE" }),
    404,
    { status: 404 }
  ],
  ["logout", () => client.logout({}), 200, { message: "ok" }]
];

test.each(operations)("%s", async (_, call, status, value) => {
  expect(await call()).toMatchObject({ _tag: "Right", right: { status, value } });
});

test("every message of every citizen can be read, in lists and alone", async () => {
  for (const [fiscalCode, { messages }] of backend.state.citizens) {
    const { getMessages, getMessage, getThirdPartyMessage } = await clientOf(fiscalCode);
    for (const archived of [false, true]) {
      const page = await getMessages({ enrich_result_data: true, archived });
      const items = messages
        .filter(({ isArchived }) => isArchived === archived)
        .map(({ subject }) => expect.objectContaining({ message_title: subject }));
      expect(page).toMatchObject({
        right: { status: 200, value: { items: expect.arrayContaining(items) } }
      });
    }
    for (const { id, thirdParty } of messages) {
      expect(await getMessage({ id })).toMatchObject({ right: { status: 200 } });
      const content = await getThirdPartyMessage()({ id });
      expect(content).toMatchObject({ right: { status: thirdParty ? 200 : 404 } });
    }
  }
});

test("a first run creates the profile", async () => {
  const { getProfile, createOrUpdateProfile } = await clientOf("BNCLCU98M14F205E");
  expect(await getProfile({})).toMatchObject({
    right: { value: { has_profile: false, service_preferences_settings: { mode: "LEGACY" } } }
  });
  const body = {
    service_preferences_settings: { mode: "LEGACY" },
    is_inbox_enabled: false,
    is_webhook_enabled: false,
    is_email_enabled: false,
    is_email_validated: false,
    accepted_tos_version: 4.91,
    version: whole(0)
  } as const;
  expect(await createOrUpdateProfile({ body })).toMatchObject({
    right: { status: 200, value: { has_profile: true, version: 0, accepted_tos_version: 4.91 } }
  });
  expect(await createOrUpdateProfile({ body })).toMatchObject({ right: { value: { version: 1 } } });
  expect(await createOrUpdateProfile({ body })).toMatchObject({ right: { status: 409 } });
});

test("a notice is verified, activated once, and has its payment's identifier", async () => {
  const rptId = rptIdOf("TARI");
  const verified = await client.getVerificaRpt({ rptId, test: false });
  if (verified._tag === "Left" || verified.right.status !== 200) {
    throw new Error("The notice can't be paid");
  }
  const { codiceContestoPagamento, importoSingoloVersamento } = verified.right.value;
  const body = { rptId, codiceContestoPagamento, importoSingoloVersamento };
  expect(await client.postAttivaRpt({ body, test: false })).toMatchObject({
    right: { status: 200 }
  });
  expect(await client.postAttivaRpt({ body, test: false })).toMatchObject({
    right: { status: 500, value: { detail_v2: "PPT_PAGAMENTO_IN_CORSO" } }
  });
  for (const activation of backend.notices.state.activations.values()) {
    activation.readsUntilId = 1;
  }
  const { e2: getPaymentId } = client.getPaymentId();
  expect(await getPaymentId({ codiceContestoPagamento, test: false })).toMatchObject({
    right: { status: 200, value: { idPagamento: expect.any(String) } }
  });
});

test("a request about one's data can be made once, and withdrawn", async () => {
  const request = () => client.postUserDataProcessingRequest({ body: { choice: "DELETE" } });
  expect(await request()).toMatchObject({ right: { status: 200, value: { status: "PENDING" } } });
  expect(await request()).toMatchObject({ right: { status: 409 } });
  const withdraw = () => client.deleteUserDataProcessingRequest({ choice: "DELETE" });
  expect(await withdraw()).toMatchObject({ right: { status: 202 } });
  expect(await request()).toMatchObject({ right: { status: 200, value: { version: 2 } } });
});
