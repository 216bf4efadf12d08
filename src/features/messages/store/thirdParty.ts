/** The part of a message that the service which sent it keeps: its own text and its attachments. */
import type { Action } from "@reduxjs/toolkit";
import { isRight } from "fp-ts/Either";
import type * as t from "io-ts";
import { MessageBodyMarkdown, MessageSubject } from "@/api/backend/messageContent";
import type { ThirdPartyAttachment, ThirdPartyMessageWithContent } from "@/api/backend/messages";
import type { GlobalState } from "@/app/root/state";
import { record } from "@/core/codecs/records";
import { type KeyedPots, readPot, toError, toLoading, toSome } from "@/core/keyedPots";
import * as pot from "@/core/pot";
import { messageDetailsByIdSelector } from "./details";
import { loadThirdPartyMessage, reloadAllMessages } from "./messagesActions";

/** What the sender's details must hold to replace the message's own text. */
export const RemoteContentDetails = record("RemoteContentDetails", {
  markdown: MessageBodyMarkdown,
  subject: MessageSubject
});
export type RemoteContentDetails = t.TypeOf<typeof RemoteContentDetails>;

type ThirdPartyByIdState = KeyedPots<ThirdPartyMessageWithContent, Error>;

const initialState: ThirdPartyByIdState = {};

export const thirdPartyByIdReducer = (
  state: ThirdPartyByIdState = initialState,
  action: Action
): ThirdPartyByIdState => {
  if (loadThirdPartyMessage.request.match(action)) {
    return toLoading(action.payload.id, state);
  }
  if (loadThirdPartyMessage.success.match(action)) {
    return toSome(action.payload.id, state, action.payload.content);
  }
  if (loadThirdPartyMessage.failure.match(action)) {
    return toError(action.payload.id, state, action.payload.error);
  }
  return reloadAllMessages.request.match(action) ? initialState : state;
};

export const thirdPartyFromIdSelector = ({ entities }: GlobalState, id: string) =>
  readPot(id, entities.messages.thirdPartyById);

/** What the sender keeps of a message, and couldn't be had yet. Not every sender tells that it is documents. */
export const missingContentSelector = (
  state: GlobalState,
  id: string
): "text" | "attachments" | undefined => {
  const details = pot.toUndefined(messageDetailsByIdSelector(state, id));
  if (!details?.hasThirdPartyData || pot.isSome(thirdPartyFromIdSelector(state, id))) {
    return undefined;
  }
  return details.hasAttachments && !details.hasRemoteContent ? "attachments" : "text";
};

const thirdPartyMessage = (state: GlobalState, id: string) =>
  pot.toUndefined(thirdPartyFromIdSelector(state, id))?.third_party_message;

const noAttachments: ReadonlyArray<ThirdPartyAttachment> = [];
export const thirdPartyMessageAttachments = (state: GlobalState, id: string) =>
  thirdPartyMessage(state, id)?.attachments ?? noAttachments;
export const hasAttachmentsSelector = (state: GlobalState, id: string) =>
  thirdPartyMessageAttachments(state, id).length > 0;

const shownText =
  (field: keyof RemoteContentDetails) =>
  (state: GlobalState, id: string): string | undefined => {
    const remote = RemoteContentDetails.decode(thirdPartyMessage(state, id)?.details);
    return isRight(remote)
      ? remote.right[field]
      : pot.toUndefined(messageDetailsByIdSelector(state, id))?.[field];
  };
export const messageTitleSelector = shownText("subject");
export const messageMarkdownSelector = shownText("markdown");
