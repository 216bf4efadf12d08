import { getNetworkError } from "@/core/errors";
import type { VarekClient } from "@/features/varek/api/client";
import type { InstrumentDTO } from "@/features/varek/api/instruments";
import { varekInitiativeInstrumentsGet } from "@/features/varek/store/configurationActions";
import { varekOutcome } from "./request";

export const readInstruments = (client: VarekClient, initiativeId: string) => {
  const { success, failure } = varekInitiativeInstrumentsGet;
  return varekOutcome(citizen => client.getInstrumentList({ ...citizen, initiativeId }), {
    answers: { 200: instruments => success({ ...instruments, initiativeId }) },
    failure: error => failure({ ...getNetworkError(error), initiativeId })
  });
};

/** For a change whose answer was lost: whether the initiative is linked to such an instrument, or soon will be. */
export const isLinkedNow = (
  client: VarekClient,
  initiativeId: string,
  isIt: (instrument: InstrumentDTO) => boolean,
  expected = true
) =>
  function* askForInstruments() {
    const outcome = yield* readInstruments(client, initiativeId);
    return varekInitiativeInstrumentsGet.success.match(outcome)
      ? outcome.payload.instrumentList.some(
          instrument => instrument.status !== "PENDING_DEACTIVATION_REQUEST" && isIt(instrument)
        ) === expected
      : undefined;
  };
