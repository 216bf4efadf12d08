import type { SupportDesk } from "@/platform/types";

/** No general library shows a support desk: citizens write to its mail address. */
export const supportDesk: SupportDesk = {
  isAvailable: () => false,
  configure: () => undefined,
  identify: () => undefined,
  openTicket: (_details, { onClose }) => onClose(),
  showTickets: onClose => onClose(),
  countTickets: async () => 0,
  dismiss: () => undefined
};
