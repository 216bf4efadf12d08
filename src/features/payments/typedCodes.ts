/** The codes of a notice as the citizen types them, in groups or not. */
import * as E from "fp-ts/Either";
import {
  type PaymentNoticeNumber,
  PaymentNoticeNumberFromString
} from "@/core/codecs/paymentNotice";
import { OrganizationFiscalCode } from "@/core/codecs/strings";

const digitsOf = (text = "") => text.replace(/\D/g, "");

export const decodePaymentNoticeNumber = (text?: string): PaymentNoticeNumber | undefined =>
  E.getOrElseW(() => undefined)(PaymentNoticeNumberFromString.decode(digitsOf(text)));
export const validatePaymentNoticeNumber = (text?: string): boolean =>
  decodePaymentNoticeNumber(text) !== undefined;

export const decodeOrganizationFiscalCode = (text?: string): OrganizationFiscalCode | undefined =>
  E.getOrElseW(() => undefined)(OrganizationFiscalCode.decode(digitsOf(text)));
export const validateOrganizationFiscalCode = (text?: string): boolean =>
  decodeOrganizationFiscalCode(text) !== undefined;
