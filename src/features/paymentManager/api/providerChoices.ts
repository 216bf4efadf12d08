/** The payment manager charges the fee of the provider whose choice reaches it last. */
import { fetchPaymentManagerLongTimeout } from "@/app/config";
import { NothingDoneError } from "@/core/http/fetch";
import { createLock } from "@/core/lock";

interface ProviderChoice {
  readonly idPayment: string;
  readonly idWallet: number;
  readonly idPsp: number;
}

/** This long after it was sent, a choice without an answer can't arrive any more. */
export const LATEST_ARRIVAL_MS = fetchPaymentManagerLongTimeout + 5000;

export const createProviderChoices = () => {
  /** those without an answer, which may be done at any time until then */
  let open: ReadonlyArray<ProviderChoice & { readonly until: number }> = [];
  return {
    /** Whoever chooses waits for the end of the choice before. */
    inTurn: createLock(),
    send: async <T>(choice: ProviderChoice, ask: () => Promise<T>): Promise<T> => {
      const now = Date.now();
      const sent = { ...choice, until: now + LATEST_ARRIVAL_MS };
      // it takes the place of those that have arrived or never will
      open = [...open.filter(({ until }) => until > now), sent];
      const close = () => {
        open = open.filter(other => other !== sent);
      };
      try {
        const answer = await ask();
        close();
        return answer;
      } catch (thrown) {
        if (thrown instanceof NothingDoneError) {
          close();
        }
        throw thrown;
      }
    },
    /** Whether another provider may have taken this one's place since, or may still do so. */
    isUncertain: ({ idPayment, idWallet, idPsp }: ProviderChoice): boolean =>
      open.some(
        other =>
          other.idPayment === idPayment && other.idWallet === idWallet && other.idPsp !== idPsp
      )
  };
};
export type ProviderChoices = ReturnType<typeof createProviderChoices>;
