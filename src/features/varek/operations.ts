/** What the screens of several flows say of an initiative's operations and payment methods. */
import type * as t from "io-ts";
import { enumeration } from "@/core/codecs/records";
import { RefundOperationTypeEnum, TransactionOperationTypeEnum } from "./api/timeline";

/** The backend tells more of these than the list does. */
export const OperationWithDetails = enumeration("OperationWithDetails", {
  ...TransactionOperationTypeEnum,
  ...RefundOperationTypeEnum
});
export type OperationWithDetails = t.TypeOf<typeof OperationWithDetails>;

const circuits = new Map([
  ["00", "Bancomat"],
  ["01", "Visa"],
  ["02", "Mastercard"],
  ["03", "Amex"],
  ["04", "JCB"],
  ["05", "UnionPay"],
  ["06", "Diners"],
  ["07", "PostePay"],
  ["08", "BancomatPay"],
  ["10", "PrivateCircuit"]
]);

export const getLabelForCircuitType = (code = ""): string => circuits.get(code) ?? "-";
