/** The codes of a notice as the citizen types them, in groups or not. */
import * as E from "fp-ts/Either";
import {
  type PaymentNoticeNumber,
  PaymentNoticeNumberFromString
} from "@/core/codecs/paymentNotice";
import { OrganizationFiscalCode } from "@/core/codecs/strings";

const withoutBlanks = (text = "") => text.replace(/\s/g, "");

export const decodePaymentNoticeNumber = (text?: string): PaymentNoticeNumber | undefined =>
  E.getOrElseW(() => undefined)(PaymentNoticeNumberFromString.decode(withoutBlanks(text)));
export const validatePaymentNoticeNumber = (text?: string): boolean =>
  decodePaymentNoticeNumber(text) !== undefined;

export const decodeOrganizationFiscalCode = (text?: string): OrganizationFiscalCode | undefined =>
  E.getOrElseW(() => undefined)(OrganizationFiscalCode.decode(withoutBlanks(text)));
export const validateOrganizationFiscalCode = (text?: string): boolean =>
  decodeOrganizationFiscalCode(text) !== undefined;
