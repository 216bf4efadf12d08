/** What a message holds, as it goes over the wire. */
import type { Message } from "../data/mailbox";

export const thirdPartyData = ({
  id,
  service,
  thirdParty,
  hasRemoteContent,
  precondition
}: Message) => ({
  id: `tp-${id}`,
  original_sender: service.institution.name,
  has_attachments: (thirdParty?.attachments.length ?? 0) > 0,
  has_remote_content: hasRemoteContent ?? false,
  has_precondition: precondition?.when ?? ("NEVER" as const)
});

export const content = (message: Message) => ({
  subject: message.subject,
  markdown: message.markdown,
  due_date: message.dueDate,
  payment_data: message.payment && {
    amount: message.payment.notice.amount,
    notice_number: message.payment.notice.number,
    invalid_after_due_date: message.payment.invalidAfterDueDate,
    payee: { fiscal_code: message.payment.notice.payeeFiscalCode }
  },
  eu_covid_cert:
    message.certificateCode === undefined ? undefined : { auth_code: message.certificateCode },
  third_party_data: message.thirdParty && thirdPartyData(message)
});
