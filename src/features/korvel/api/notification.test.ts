import * as O from "fp-ts/Option";
import type { ThirdPartyMessageWithContent } from "@/api/backend/messages";
import { toKorvelMessage } from "./notification";

const created_at = new Date(0);
const recipient = {
  recipientType: "PF",
  taxId: "RSSMRA85D52H501P",
  denomination: "Maria Rossi",
  payment: { noticeCode: "302000000000000001", creditorTaxId: "00000000001" }
};
const notification = {
  subject: "Verbale",
  iun: "XKRW-1",
  recipients: [recipient],
  notificationStatusHistory: [
    { status: "DELIVERED", activeFrom: "2026-01-02T03:04:05.000Z", relatedTimelineElements: ["a"] }
  ]
};
const attachment = { id: "a", url: "/a" };
const read = (third_party_message: unknown) =>
  // the other members aren't read
  toKorvelMessage({ created_at, third_party_message } as ThirdPartyMessageWithContent);

it("a legal notification bears its own details, and its message's date and attachments", () => {
  const attachments = [attachment];
  expect(read({ attachments, details: { ...notification, more: 1 } })).toEqual(
    O.some({
      ...notification,
      notificationStatusHistory: [
        {
          ...notification.notificationStatusHistory[0],
          activeFrom: new Date("2026-01-02T03:04:05Z")
        }
      ],
      created_at,
      attachments
    })
  );
});

it.each([
  ["no details", {}],
  ["no code", { details: { ...notification, iun: undefined } }],
  [
    "a recipient without a name",
    { details: { ...notification, recipients: [{ ...recipient, denomination: "" }] } }
  ],
  [
    "a wrong tax code",
    { details: { ...notification, recipients: [{ ...recipient, taxId: "123" }] } }
  ],
  ["an attachment without an address", { attachments: [{ id: "a" }], details: notification }],
  [
    "an attachment of a strange kind",
    { attachments: [{ ...attachment, category: "-" }], details: notification }
  ]
])("a doubtful one is none: %s", (_, message) => {
  expect(read(message)).toEqual(O.none);
});
