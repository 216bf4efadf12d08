/** Why a value was refused, as text: in full, or without showing any value. */
import type * as t from "io-ts";

interface Reporter {
  /** the messages of a failure; "No errors!" of a success */
  readonly report: (result: t.Validation<unknown>) => ReadonlyArray<string>;
}

const reporter = (messagesOf: (errors: t.Errors) => ReadonlyArray<string>): Reporter => ({
  report: result => (result._tag === "Left" ? messagesOf(result.left) : ["No errors!"])
});

const lastName = (context: t.Context) => context.at(-1)?.type.name;

const fullPath = (context: t.Context) => context.map(({ key }) => key).join(".");

const ending = (context: t.Context) =>
  lastName(context) === "never"
    ? " is not a known property"
    : ` is not a valid [${lastName(context)}]`;

const fullMessage = ({ value, context }: t.ValidationError) =>
  `value [${JSON.stringify(value)}] at [root` +
  (context.length === 0 ? "] (decoder info n/a)" : `${fullPath(context)}]${ending(context)}`);

const privacyMessage = ({ context }: t.ValidationError) =>
  `some value at [root${fullPath(context)}]` +
  (context.length === 0 ? " is not a known property" : ending(context));

export const errorsToReadableMessages = (errors: t.Errors): ReadonlyArray<string> =>
  errors.map(fullMessage);

/** Shows the refused values: not for logs or analytics. */
export const readableReport = (errors: t.Errors): string =>
  errorsToReadableMessages(errors).join("\n");

export const errorsToPrivacyMessages = (errors: t.Errors): ReadonlyArray<string> =>
  errors.map(privacyMessage);
export const readablePrivacyReport = (errors: t.Errors): string =>
  errorsToPrivacyMessages(errors).join("\n");

/** The value that was decoded; a refusal is thrown, without any of its contents. */
export const decodedOrThrow = <A>(result: t.Validation<A>): A => {
  if (result._tag === "Left") {
    throw new Error(readablePrivacyReport(result.left));
  }
  return result.right;
};

export const ReadableReporter = reporter(errorsToReadableMessages);
export const PrivacyReporter = reporter(errorsToPrivacyMessages);

export function assert(condition: unknown, message = "Assertion failed"): asserts condition {
  if (!condition) {
    throw new Error(message);
  }
}
