import { render, screen } from "@testing-library/react-native";
import type { InitiativeStatusEnum } from "@/features/varek/api/wallet";
import { VarekCardStatus } from "./VarekCardStatus";

// local times: the phone's day counts
it.each<readonly [now: Date, InitiativeStatusEnum, text: string]>([
  [new Date(2026, 5, 13), "REFUNDABLE", "Valida fino al 20/06/26"],
  [new Date(2026, 5, 13, 0, 0, 0, 1), "REFUNDABLE", "Scade il 20/06/26"],
  // its last day is one on which it can be used
  [new Date(2026, 5, 20, 23, 59), "NOT_REFUNDABLE", "Scade il 20/06/26"],
  [new Date(2026, 5, 21), "NOT_REFUNDABLE", "Scaduta il 20/06/26"],
  [new Date(2026, 5, 1), "SUSPENDED", "In pausa"],
  [new Date(2026, 5, 18), "SUSPENDED", "In pausa"],
  [new Date(2026, 5, 21), "SUSPENDED", "Scaduta il 20/06/26"],
  [new Date(2026, 5, 21), "UNSUBSCRIBED", "Rimossa"]
])("at %s one that is %s reads %s", (now, status, text) => {
  render(<VarekCardStatus now={now} initiative={{ status, endDate: new Date(2026, 5, 20) }} />);
  screen.getByText(text);
});
