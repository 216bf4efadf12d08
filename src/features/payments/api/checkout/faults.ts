/** Why the checkout can't tell of a notice, or can't begin to pay it. */
import * as t from "io-ts";
import { enumeration, record, tableOf, union } from "@/core/codecs/records";

export const ValidationFaultPaymentDataErrorEnum = tableOf(
  "PPT_SINTASSI_EXTRAXSD",
  "PPT_SINTASSI_XSD",
  "PPT_DOMINIO_SCONOSCIUTO",
  "PPT_STAZIONE_INT_PA_SCONOSCIUTA"
);
export const ValidationFaultPaymentUnknownEnum = tableOf("PAA_PAGAMENTO_SCONOSCIUTO");
export const PaymentOngoingStatusFaultEnum = tableOf(
  "PPT_PAGAMENTO_IN_CORSO",
  "PAA_PAGAMENTO_IN_CORSO"
);
export const PaymentExpiredStatusFaultEnum = tableOf("PAA_PAGAMENTO_SCADUTO");
export const PaymentCanceledStatusFaultEnum = tableOf("PAA_PAGAMENTO_ANNULLATO");
export const PaymentDuplicatedStatusFaultEnum = tableOf(
  "PAA_PAGAMENTO_DUPLICATO",
  "PPT_PAGAMENTO_DUPLICATO"
);
export const ValidationFaultPaymentUnavailableEnum = tableOf(
  "PPT_PSP_SCONOSCIUTO",
  "PPT_PSP_DISABILITATO",
  "PPT_INTERMEDIARIO_PSP_SCONOSCIUTO",
  "PPT_INTERMEDIARIO_PSP_DISABILITATO",
  "PPT_CANALE_SCONOSCIUTO",
  "PPT_CANALE_DISABILITATO",
  "PPT_AUTENTICAZIONE",
  "PPT_AUTORIZZAZIONE",
  "PPT_DOMINIO_DISABILITATO",
  "PPT_INTERMEDIARIO_PA_DISABILITATO",
  "PPT_STAZIONE_INT_PA_DISABILITATA",
  "PPT_CODIFICA_PSP_SCONOSCIUTA",
  "PPT_SEMANTICA",
  "PPT_SYSTEM_ERROR",
  "PAA_SEMANTICA"
);
export const PartyConfigurationFaultEnum = tableOf(
  "PPT_STAZIONE_INT_PA_IRRAGGIUNGIBILE",
  "PPT_STAZIONE_INT_PA_TIMEOUT",
  "PPT_STAZIONE_INT_PA_ERRORE_RESPONSE",
  "PPT_IBAN_NON_CENSITO",
  "PAA_SINTASSI_EXTRAXSD",
  "PAA_SINTASSI_XSD",
  "PAA_ID_DOMINIO_ERRATO",
  "PAA_ID_INTERMEDIARIO_ERRATO",
  "PAA_STAZIONE_INT_ERRATA",
  "PAA_ATTIVA_RPT_IMPORTO_NON_VALIDO",
  "PPT_ERRORE_EMESSO_DA_PAA",
  "PAA_SYSTEM_ERROR"
);

const fault = <Category extends string, Detail extends string>(
  name: string,
  category: Category,
  detail: t.Type<Detail>
) =>
  record(
    name,
    {
      faultCodeCategory: enumeration<Category>("faultCodeCategory", { [category]: category }),
      faultCodeDetail: detail
    },
    { title: t.string }
  );

export const ValidationFaultPaymentDataErrorProblemJson = fault(
  "ValidationFaultPaymentDataErrorProblemJson",
  "PAYMENT_DATA_ERROR",
  enumeration("ValidationFaultPaymentDataError", ValidationFaultPaymentDataErrorEnum)
);
export const ValidationFaultPaymentUnknownProblemJson = fault(
  "ValidationFaultPaymentUnknownProblemJson",
  "PAYMENT_UNKNOWN",
  enumeration("ValidationFaultPaymentUnknown", ValidationFaultPaymentUnknownEnum)
);
export const PaymentOngoingStatusFaultPaymentProblemJson = fault(
  "PaymentOngoingStatusFaultPaymentProblemJson",
  "PAYMENT_ONGOING",
  enumeration("PaymentOngoingStatusFault", PaymentOngoingStatusFaultEnum)
);
export const PaymentExpiredStatusFaultPaymentProblemJson = fault(
  "PaymentExpiredStatusFaultPaymentProblemJson",
  "PAYMENT_EXPIRED",
  enumeration("PaymentExpiredStatusFault", PaymentExpiredStatusFaultEnum)
);
export const PaymentCanceledStatusFaultPaymentProblemJson = fault(
  "PaymentCanceledStatusFaultPaymentProblemJson",
  "PAYMENT_CANCELED",
  enumeration("PaymentCanceledStatusFault", PaymentCanceledStatusFaultEnum)
);
export const PaymentDuplicatedStatusFaultPaymentProblemJson = fault(
  "PaymentDuplicatedStatusFaultPaymentProblemJson",
  "PAYMENT_DUPLICATED",
  enumeration("PaymentDuplicatedStatusFault", PaymentDuplicatedStatusFaultEnum)
);
export const GatewayFaultPaymentProblemJson = fault(
  "GatewayFaultPaymentProblemJson",
  "GENERIC_ERROR",
  t.string
);
export const ValidationFaultPaymentUnavailableProblemJson = fault(
  "ValidationFaultPaymentUnavailableProblemJson",
  "PAYMENT_UNAVAILABLE",
  enumeration("ValidationFaultPaymentUnavailable", ValidationFaultPaymentUnavailableEnum)
);
export const PartyConfigurationFaultPaymentProblemJson = fault(
  "PartyConfigurationFaultPaymentProblemJson",
  "DOMAIN_UNKNOWN",
  enumeration("PartyConfigurationFault", PartyConfigurationFaultEnum)
);

// what comes with each status

export const NodeProblemJson404 = union(
  "NodeProblemJson404",
  ValidationFaultPaymentDataErrorProblemJson,
  ValidationFaultPaymentUnknownProblemJson
);
export const NodeProblemJson409 = union(
  "NodeProblemJson409",
  PaymentOngoingStatusFaultPaymentProblemJson,
  PaymentExpiredStatusFaultPaymentProblemJson,
  PaymentCanceledStatusFaultPaymentProblemJson,
  PaymentDuplicatedStatusFaultPaymentProblemJson
);
export const NodeProblemJson502 = union(
  "NodeProblemJson502",
  GatewayFaultPaymentProblemJson,
  ValidationFaultPaymentUnavailableProblemJson
);

/** any of them */
export const WalletPaymentFailure = union(
  "WalletPaymentFailure",
  NodeProblemJson404,
  NodeProblemJson409,
  NodeProblemJson502,
  PartyConfigurationFaultPaymentProblemJson
);
export type WalletPaymentFailure = t.TypeOf<typeof WalletPaymentFailure>;
