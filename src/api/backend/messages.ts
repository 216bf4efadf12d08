/** How the backend answers for the inbox, for one message and for another body's content. */
import * as t from "io-ts";
import { Codec } from "@/core/codecs/codec";
import { integerBetween } from "@/core/codecs/numbers";
import {
  dictionary,
  flag,
  intersection,
  list,
  record,
  union,
  withDefault
} from "@/core/codecs/records";
import { FiscalCode, NonEmptyString, OrganizationFiscalCode } from "@/core/codecs/strings";
import {
  MessageCategory,
  MessageContentWithAttachments,
  NewMessageContent,
  Timestamp
} from "./messageContent";
import { PaginationResponse, ServiceId } from "./services";

/** an hour to a week */
export const TimeToLiveSeconds = withDefault(integerBetween(3600, 604800), 3600);

export const MessageStatusAttributes = record("MessageStatusAttributes", {
  is_read: flag,
  is_archived: flag
});
export type MessageStatusAttributes = t.TypeOf<typeof MessageStatusAttributes>;

export const EnrichedMessage = intersection(
  "EnrichedMessage",
  record(
    "EnrichedMessage1",
    {
      id: t.string,
      fiscal_code: FiscalCode,
      created_at: Timestamp,
      sender_service_id: ServiceId,
      service_name: t.string,
      organization_name: t.string,
      organization_fiscal_code: OrganizationFiscalCode,
      message_title: t.string,
      time_to_live: TimeToLiveSeconds,
      has_attachments: flag,
      has_precondition: flag
    },
    { category: MessageCategory }
  ),
  MessageStatusAttributes
);
export type EnrichedMessage = t.TypeOf<typeof EnrichedMessage>;

const createdMessage = {
  id: t.string,
  fiscal_code: FiscalCode,
  created_at: Timestamp,
  sender_service_id: ServiceId,
  time_to_live: TimeToLiveSeconds
};

export const CreatedMessageWithoutContent = record("CreatedMessageWithoutContent", createdMessage);
export type CreatedMessageWithoutContent = t.TypeOf<typeof CreatedMessageWithoutContent>;

export const PublicMessage = union("PublicMessage", EnrichedMessage, CreatedMessageWithoutContent);
export type PublicMessage = t.TypeOf<typeof PublicMessage>;

export const PublicMessagesCollection = record("PublicMessagesCollection", {
  items: list(PublicMessage)
});

export const PaginatedPublicMessagesCollection = intersection(
  "PaginatedPublicMessagesCollection",
  PublicMessagesCollection,
  PaginationResponse
);
export type PaginatedPublicMessagesCollection = t.TypeOf<typeof PaginatedPublicMessagesCollection>;

export const CreatedMessageWithContent = record("CreatedMessageWithContent", {
  ...createdMessage,
  content: NewMessageContent
});
export type CreatedMessageWithContent = t.TypeOf<typeof CreatedMessageWithContent>;

export const CreatedMessageWithContentAndEnrichedData = intersection(
  "CreatedMessageWithContentAndEnrichedData",
  CreatedMessageWithContent,
  EnrichedMessage
);

export const CreatedMessageWithContentResponse = union(
  "CreatedMessageWithContentResponse",
  CreatedMessageWithContent,
  CreatedMessageWithContentAndEnrichedData
);

export const CreatedMessageWithContentAndAttachments = intersection(
  "CreatedMessageWithContentAndAttachments",
  record("CreatedMessageWithContentAndAttachments1", { content: MessageContentWithAttachments }),
  CreatedMessageWithContentResponse
);
export type CreatedMessageWithContentAndAttachments = t.TypeOf<
  typeof CreatedMessageWithContentAndAttachments
>;

// content that another body keeps

/** Some senders give null or an empty text for what they don't know: that counts as missing. */
const ifAny = <A, O>(codec: Codec<A, O>) =>
  new Codec<A | undefined, O | undefined>(
    codec.name,
    codec.is,
    input => (input === null || input === "" ? undefined : codec.read(input)),
    value => (value === undefined ? undefined : codec.encode(value))
  );

const Category = withDefault(t.string, "DOCUMENT");
const CategoryIfAny = new Codec<string, string>(
  Category.name,
  Category.is,
  input => Category.read(input ?? undefined),
  Category.encode
);

export const ThirdPartyAttachment = record(
  "ThirdPartyAttachment",
  { id: NonEmptyString, url: NonEmptyString, category: CategoryIfAny },
  { content_type: ifAny(NonEmptyString), name: ifAny(NonEmptyString) }
);
export type ThirdPartyAttachment = t.TypeOf<typeof ThirdPartyAttachment>;

export const ThirdPartyMessageDetails = dictionary(t.unknown, "ThirdPartyMessageDetails");

export const ThirdPartyMessage = record(
  "ThirdPartyMessage",
  {},
  { attachments: ifAny(list(ThirdPartyAttachment)), details: ifAny(ThirdPartyMessageDetails) }
);
export type ThirdPartyMessage = t.TypeOf<typeof ThirdPartyMessage>;

export const ThirdPartyMessageWithContent = intersection(
  "ThirdPartyMessageWithContent",
  CreatedMessageWithContent,
  record("ThirdPartyMessageWithContent2", { third_party_message: ThirdPartyMessage })
);
export type ThirdPartyMessageWithContent = t.TypeOf<typeof ThirdPartyMessageWithContent>;

export const ThirdPartyMessagePrecondition = record("ThirdPartyMessagePrecondition", {
  title: t.string,
  markdown: t.string
});
export type ThirdPartyMessagePrecondition = t.TypeOf<typeof ThirdPartyMessagePrecondition>;
