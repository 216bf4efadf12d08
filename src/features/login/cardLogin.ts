/**
 * The identity card's PIN on its way from the keypad to the reader, which takes it once. It stays out of
 * the routes and the state, which logs and crash reports may carry.
 */
export interface CardLogin {
  readonly ciePin: string;
  /** where the identity provider waits for the card's proof */
  readonly authorizationUri: string;
}

let waiting: CardLogin | undefined;

export const cardLogin = {
  begin: (login: CardLogin) => {
    waiting = login;
  },
  take: (): CardLogin | undefined => {
    const login = waiting;
    waiting = undefined;
    return login;
  }
};
