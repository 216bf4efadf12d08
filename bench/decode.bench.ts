import { isRight } from "fp-ts/Either";
import { PaginatedPublicMessagesCollection } from "@/api/backend/messages";
import { type Bench, timeOf } from "./main";

const page = JSON.stringify({
  items: Array.from({ length: 100 }, (_, index) => ({
    id: `01HZXMESSAGE${String(index).padStart(14, "0")}`,
    fiscal_code: "RSSMRA80A01H501U",
    created_at: "2024-05-01T10:00:00.000Z",
    sender_service_id: `service${index}`,
    service_name: "Anagrafe",
    organization_name: "Comune di Roma",
    organization_fiscal_code: "00000000001",
    message_title: `Il tuo certificato numero ${index} è pronto`,
    category: { tag: "GENERIC" },
    is_read: index % 2 === 0,
    is_archived: false,
    has_attachments: false,
    has_precondition: false
  })),
  prev: "01HZXMESSAGE00000000000000",
  next: "01HZXMESSAGE00000000000099"
});
export const bench: Bench = {
  title: "decoding 100 messages to parsing their text",
  atMost: 6,
  unit: "ms",
  rounds: 25,
  open: () => {
    const parsed: unknown = JSON.parse(page);
    if (!isRight(PaginatedPublicMessagesCollection.decode(parsed))) {
      throw new Error("The page to measure is refused.");
    }
    return {
      app: () => timeOf(100, () => PaginatedPublicMessagesCollection.decode(parsed)),
      reference: () => timeOf(100, () => JSON.parse(page))
    };
  }
};
