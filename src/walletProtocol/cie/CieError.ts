/** What goes wrong on the way from the identity card to the wallet. */

export enum CieErrorType {
  GENERIC,
  TAG_NOT_VALID,
  WEB_VIEW_ERROR,
  NFC_ERROR,
  AUTHENTICATION_ERROR,
  PIN_ERROR,
  PIN_LOCKED,
  CERTIFICATE_ERROR
}

export interface CieFailure {
  readonly message: string;
  readonly type?: CieErrorType;
  readonly attemptsLeft?: number;
}

export class CieError extends Error {
  override readonly name = "CieError";
  readonly type: CieErrorType;
  /** only after a refused PIN, if the reader tells */
  readonly attemptsLeft?: number;

  constructor({ message, type = CieErrorType.GENERIC, attemptsLeft }: CieFailure) {
    super(message);
    this.type = type;
    if (type === CieErrorType.PIN_ERROR) {
      this.attemptsLeft = attemptsLeft;
    } else if (type === CieErrorType.PIN_LOCKED) {
      this.attemptsLeft = 0;
    }
  }

  override toString(): string {
    const { name, type, message, attemptsLeft } = this;
    return JSON.stringify({ name, type: CieErrorType[type], message, attemptsLeft });
  }
}

/** For the words of readers and web views, which may quote the PIN, or an address that bears a code. */
export const withoutSecrets = (text: string, pin: string): string =>
  text.replace(/\S+/g, word =>
    /:\/\/|=/.test(word) || (pin !== "" && word.includes(pin)) ? "…" : word
  );
