/**
 * Codecs that cost little when the value is fine: `read` gives the value or FAILED and allocates
 * nothing of its own; the list of errors is built by a second walk, only when a value was refused.
 * They are ordinary io-ts types, so both kinds mix.
 */
import type { Either } from "fp-ts/Either";
import * as t from "io-ts";

export const FAILED: unique symbol = Symbol("failed");
export type Failed = typeof FAILED;

export type Read<A> = (input: unknown) => A | Failed;
export type Explain = (input: unknown, context: t.Context) => t.Errors;

/** A value of `Base` that passed a check: a plain one isn't accepted in its place. */
export type Refined<Base, Tag extends string> = Base & {
  readonly __refined: { readonly [K in Tag]: true };
};

const explainItself: Explain = (value, context) => [{ value, context }];

export class Codec<A, O = A> extends t.Type<A, O, unknown> {
  constructor(
    name: string,
    is: t.Is<A>,
    readonly read: Read<A>,
    encode: t.Encode<A, O>,
    readonly explain: Explain = explainItself
  ) {
    super(
      name,
      is,
      (input, context) => {
        const value = read(input);
        return value === FAILED ? t.failures(explain(input, context)) : t.success(value);
      },
      encode
    );
  }
}

/** A codec whose values are their own wire form, told by a test alone. */
export const tested = <A>(name: string, is: t.Is<A>, explain?: Explain): Codec<A> =>
  new Codec(name, is, input => (is(input) ? input : FAILED), t.identity, explain);

const unchanging = new Set([
  "StringType",
  "NumberType",
  "BooleanType",
  "LiteralType",
  "KeyofType",
  "NullType",
  "UndefinedType",
  "UnknownType",
  "AnyType",
  "AnyArrayType",
  "AnyDictionaryType"
]);

/** How to read with any io-ts type. */
export const readerOf = <A>(codec: t.Type<A, unknown>): Read<A> => {
  if (codec instanceof Codec) {
    return codec.read;
  }
  if ("_tag" in codec && unchanging.has(String(codec._tag))) {
    return input => (codec.is(input) ? input : FAILED);
  }
  return input => {
    const result: Either<t.Errors, A> = codec.validate(input, []);
    return result._tag === "Left" ? FAILED : result.right;
  };
};

/** Why `codec` refuses the value that stands under `key`; nothing when it accepts it. */
export const errorsAt = (
  codec: t.Mixed,
  input: unknown,
  context: t.Context,
  key: string
): t.Errors => {
  const result = codec.validate(input, t.appendContext(context, key, codec, input));
  return result._tag === "Left" ? result.left : [];
};

export const keepsWireForm = (codec: t.Mixed): boolean => codec.encode === t.identity;
