import { put, select } from "typed-redux-saga";
import { selectWalletCards } from "@/features/wallet/store/wallet";
import {
  type WalletCard,
  walletAddCards,
  walletRemoveCards
} from "@/features/wallet/store/walletActions";

/** All cards of their type: one that was held and isn't among them is gone, perhaps on another phone. */
export function* replaceCards<Type extends WalletCard["type"]>(
  type: Type,
  cards: ReadonlyArray<Extract<WalletCard, { type: Type }>>
) {
  const keys = new Set(cards.map(({ key }) => key));
  const gone = (yield* select(selectWalletCards)).filter(
    card => card.type === type && !keys.has(card.key)
  );
  if (gone.length > 0) {
    yield* put(walletRemoveCards(gone.map(({ key }) => key)));
  }
  yield* put(walletAddCards(cards));
}
