/**
 * The identity card's PIN on its way from the keypad to the reader. It stays out of the routes and the
 * state, which logs and crash reports may carry.
 */
interface CardLogin {
  readonly ciePin: string;
  /** where the identity provider waits for the card's proof */
  readonly authorizationUri: string;
}

let current: CardLogin | undefined;

export const cardLogin = {
  begin: (login: CardLogin) => {
    current = login;
  },
  current: () => current,
  forget: () => {
    current = undefined;
  }
};
