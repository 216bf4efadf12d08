/** The payment manager charges the fee of the provider whose choice reaches it last. */
import { createLock } from "@/core/lock";

interface ProviderChoice {
  readonly idPayment: string;
  readonly idWallet: number;
  readonly idPsp: number;
}

export const createProviderChoices = () => {
  /** those without an answer, which may be done at any time */
  let open: ReadonlyArray<ProviderChoice> = [];
  return {
    /** Whoever chooses waits for the end of the choice before. */
    inTurn: createLock(),
    send: async <T>(choice: ProviderChoice, ask: () => Promise<T>): Promise<T> => {
      open = [...open, choice];
      const answer = await ask();
      open = open.filter(other => other !== choice);
      return answer;
    },
    /** Whether another provider may still take this one's place. */
    mayChange: ({ idPayment, idWallet, idPsp }: ProviderChoice): boolean =>
      open.some(
        other =>
          other.idPayment === idPayment && other.idWallet === idWallet && other.idPsp !== idPsp
      )
  };
};
export type ProviderChoices = ReturnType<typeof createProviderChoices>;
