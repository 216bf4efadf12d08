import { isRight } from "fp-ts/Either";
import { PaginatedPublicMessagesCollection } from "@/api/backend/messages";
import { type Bench, timeOf } from "./main";

const created_at = "2024-05-01T10:00:00.000Z";

/** Every kind of message that an inbox mixes; the last is read as a bare one. */
const categories = [
  undefined,
  { tag: "GENERIC" },
  { tag: "PAYMENT", rptId: "00000000001302000000000000001" },
  { tag: "KORVEL", id: "notification", original_receipt_date: created_at },
  { tag: "PAYMENT" }
];

const pageOf = (count: number): unknown => {
  const page = {
    items: Array.from({ length: count }, (_, at) => ({
      id: `01HZXMESSAGE${String(at).padStart(14, "0")}`,
      fiscal_code: "RSSMRA80A01H501U",
      created_at,
      sender_service_id: `service${at}`,
      service_name: "Anagrafe",
      organization_name: "Comune di Roma",
      organization_fiscal_code: "00000000001",
      message_title: `Il tuo certificato numero ${at} è pronto`,
      category: categories[at % categories.length]
    }))
  };
  const parsed: unknown = JSON.parse(JSON.stringify(page));
  if (!isRight(PaginatedPublicMessagesCollection.decode(parsed))) {
    throw new Error("The page to measure is refused.");
  }
  return parsed;
};

export const bench: Bench = {
  title: "decoding messages in pages of 1000 to pages of 100",
  atMost: 1.5,
  unit: "ms",
  rounds: 25,
  open: () => {
    const [long, short] = [pageOf(1000), pageOf(100)];
    return {
      app: () => timeOf(10, () => PaginatedPublicMessagesCollection.decode(long)),
      reference: () => timeOf(100, () => PaginatedPublicMessagesCollection.decode(short))
    };
  }
};
