/** The mailbox: its pages, single messages, their status, and what third parties add to them. */
import { type Context, Hono } from "hono";
import {
  CreatedMessageWithContentAndAttachments,
  MessageStatusAttributes,
  PaginatedPublicMessagesCollection,
  ThirdPartyMessagePrecondition,
  ThirdPartyMessageWithContent
} from "@/api/backend/messages";
import type { Message } from "../data/mailbox";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { jsonBody, problem, type Signed, signedIn } from "../lib/http";
import { button, onTop } from "../lib/panel";
import { signedByDevice } from "../lib/signature";
import { content, thirdPartyData } from "./content";

const defaultPageSize = 100;

const category = (message: Message) => {
  const { tag, payment } = message;
  if (tag === "PAYMENT" && payment !== undefined) {
    return { tag, rptId: payment.notice.rptId };
  }
  return tag === "KORVEL" ? { tag, ...thirdPartyData(message) } : { tag };
};

/** A message as lists show it. */
const enriched = (message: Message, fiscalCode: string) => ({
  id: message.id,
  fiscal_code: fiscalCode,
  created_at: message.createdAt,
  sender_service_id: message.service.id,
  time_to_live: 3600,
  service_name: message.service.name,
  organization_name: message.service.institution.name,
  organization_fiscal_code: message.service.institution.fiscalCode,
  message_title: message.subject,
  category: category(message),
  is_read: message.isRead,
  is_archived: message.isArchived,
  has_attachments: (message.thirdParty?.attachments.length ?? 0) > 0,
  has_precondition: message.precondition?.when === "ALWAYS" || isFirstOpening(message)
});

const isFirstOpening = ({ precondition, isRead }: Message) =>
  precondition?.when === "ONCE" && !isRead;

const isFlag = (value: unknown): value is boolean => typeof value === "boolean";

const find = (c: Context<Signed>) =>
  c.get("citizen").messages.find(({ id }) => id === c.req.param("id"));

const notFound = (c: Context) =>
  problem(c, 404, "Not Found", { detail: "There is no such message" });

export const messages = ({ state, control }: Ground) => ({
  routes: new Hono<Signed>()
    .get("/api/v1/messages", signedIn(state), c => {
      const { messages, profile } = c.get("citizen");
      const size = Number(c.req.query("page_size") ?? defaultPageSize);
      if (!Number.isInteger(size) || size < 1 || size > 100) {
        return problem(c, 400, "Bad Request", { detail: "Expected a page_size from 1 to 100" });
      }
      const before = c.req.query("maximum_id");
      const after = c.req.query("minimum_id");
      const archived = c.req.query("archived") === "true";
      const found = messages
        .filter(
          ({ id, isArchived }) =>
            isArchived === archived &&
            (before === undefined || id < before) &&
            (after === undefined || id > after)
        )
        .sort((one, other) => (one.id < other.id ? 1 : -1));
      const page = found.slice(0, size);
      const fields = c.req.query("enrich_result_data") === "true";
      return answer(c, PaginatedPublicMessagesCollection, {
        items: page.map(message => {
          const item = enriched(message, profile.fiscal_code);
          const { id, fiscal_code, created_at, sender_service_id, time_to_live } = item;
          return fields ? item : { id, fiscal_code, created_at, sender_service_id, time_to_live };
        }),
        prev: page[0]?.id,
        next: found.length > size ? page.at(-1)?.id : undefined
      });
    })
    .get("/api/v1/messages/:id", signedIn(state), c => {
      const message = find(c);
      return message === undefined
        ? notFound(c)
        : answer(c, CreatedMessageWithContentAndAttachments, {
            ...enriched(message, c.get("citizen").profile.fiscal_code),
            content: content(message)
          });
    })
    .put("/api/v1/messages/:id/message-status", signedIn(state), async c => {
      const message = find(c);
      if (message === undefined) {
        return notFound(c);
      }
      const { change_type, is_read, is_archived } = (await jsonBody(c)) ?? {};
      const reads = change_type === "reading" || change_type === "bulk";
      const archives = change_type === "archiving" || change_type === "bulk";
      if (
        (!reads && !archives) ||
        (reads && is_read !== true) ||
        (archives && !isFlag(is_archived))
      ) {
        return problem(c, 400, "Bad Request", { detail: "The change is not complete" });
      }
      message.isRead ||= reads;
      message.isArchived = archives && isFlag(is_archived) ? is_archived : message.isArchived;
      return answer(c, MessageStatusAttributes, {
        is_read: message.isRead,
        is_archived: message.isArchived
      });
    })
    .get("/api/v1/third-party-messages/:id/precondition", signedIn(state), signedByDevice(), c => {
      const message = find(c);
      if (message?.thirdParty === undefined) {
        return notFound(c);
      }
      const { precondition } = message;
      if (precondition === undefined || (precondition.when === "ONCE" && message.isRead)) {
        return c.body(null, 204);
      }
      return answer(c, ThirdPartyMessagePrecondition, {
        title: precondition.title,
        markdown: precondition.markdown
      });
    })
    .get(
      "/api/v1/third-party-messages/:id/attachments/:attachment",
      signedIn(state),
      signedByDevice({ orUnsigned: true }),
      c => {
        const message = find(c);
        const found = message?.thirdParty?.attachments.find(
          ({ id }) => id === c.req.param("attachment")
        );
        return found === undefined
          ? problem(c, 404, "Not Found", { detail: "There is no such attachment" })
          : c.body(found.content, 200, { "content-type": found.contentType });
      }
    )
    .get("/api/v1/third-party-messages/:id", signedIn(state), signedByDevice(), c => {
      const message = find(c);
      if (message?.thirdParty === undefined) {
        return notFound(c);
      }
      const { id, fiscal_code, created_at, sender_service_id, time_to_live } = enriched(
        message,
        c.get("citizen").profile.fiscal_code
      );
      const { attachments, details, open } = message.thirdParty;
      open?.();
      return answer(c, ThirdPartyMessageWithContent, {
        id,
        fiscal_code,
        created_at,
        sender_service_id,
        time_to_live,
        content: content(message),
        third_party_message: {
          attachments: attachments.map(attachment => ({
            id: attachment.id,
            url: `/${attachment.id}`,
            name: attachment.name,
            content_type: attachment.contentType,
            category: attachment.category ?? "DOCUMENT"
          })),
          details
        }
      });
    }),
  panel: () => ({
    title: "Messages",
    controls: [
      onTop(
        button("Send a message", () =>
          control.announce(control.deliver({}, control.lastCitizen()?.profile.fiscal_code))
        )
      ),
      button("Fill the mailbox", () => {
        control.fillMailbox(1000, control.lastCitizen()?.profile.fiscal_code);
        return { said: "Filled up to 1000 messages, archived ones included." };
      })
    ]
  })
});
