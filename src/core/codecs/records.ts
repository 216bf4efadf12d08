/** Codecs made of others: records, what extends or combines them, variants, lists and maps. */
import * as t from "io-ts";
import {
  Codec,
  type Explain,
  errorsAt,
  FAILED,
  keepsWireForm,
  type Read,
  readerOf
} from "@/core/codecs/codec";
import { isRecord } from "@/core/collections";

type Fields = Readonly<Record<string, t.Mixed>>;
type AnyRecord = Record<string, unknown>;

/** shows one flat record instead of an intersection */
type Flat<T> = { readonly [K in keyof T]: T[K] } & {};

export type RecordType<R extends Fields, O extends Fields> = Flat<
  { [K in keyof R]: t.TypeOf<R[K]> } & { [K in keyof O]?: t.TypeOf<O[K]> }
>;
export type RecordOutput<R extends Fields, O extends Fields> = Flat<
  { [K in keyof R]: t.OutputOf<R[K]> } & { [K in keyof O]?: t.OutputOf<O[K]> }
>;

class DefaultCodec<A, O> extends Codec<A, O> {
  constructor(
    name: string,
    codec: t.Type<A, O>,
    readonly absent: A
  ) {
    const read = readerOf(codec);
    super(
      name,
      codec.is,
      input => (input === undefined ? absent : read(input)),
      codec.encode,
      (input, context) => {
        const result = codec.validate(input, context);
        return result._tag === "Left" ? result.left : [];
      }
    );
  }
}

/** An absent value reads as `absent`; null is refused like any other wrong value. */
export const withDefault = <A, O>(codec: t.Type<A, O>, absent: A, name = codec.name): Codec<A, O> =>
  new DefaultCodec(name, codec, absent);

/** false when absent */
export const flag = withDefault(t.boolean, false);

interface Field {
  readonly key: string;
  readonly codec: t.Mixed;
  readonly read: Read<unknown>;
  readonly isOptional: boolean;
}

/** One pass over the fields; the input itself is the result unless a field reads differently. */
const readFields =
  (fields: ReadonlyArray<Field>): Read<AnyRecord> =>
  input => {
    if (!isRecord(input)) {
      return FAILED;
    }
    let result: AnyRecord = input;
    for (const { key, read, isOptional } of fields) {
      const given = input[key];
      if (given === undefined && isOptional) {
        continue;
      }
      const value = read(given);
      if (value === FAILED) {
        return FAILED;
      }
      if (value !== given) {
        if (result === input) {
          result = { ...input };
        }
        result[key] = value;
      }
    }
    return result;
  };

class RecordCodec<A, O> extends Codec<A, O> {
  constructor(
    name: string,
    readonly fields: ReadonlyArray<Field>
  ) {
    const converted = fields.filter(({ codec }) => !keepsWireForm(codec));
    const explain: Explain = (input, context) =>
      isRecord(input)
        ? fields.flatMap(({ key, codec, isOptional }) =>
            isOptional && input[key] === undefined ? [] : errorsAt(codec, input[key], context, key)
          )
        : [{ value: input, context }];
    const encode = (record: AnyRecord) => {
      const result = { ...record };
      for (const { key, codec } of converted) {
        if (record[key] !== undefined) {
          result[key] = codec.encode(record[key]);
        }
      }
      return result;
    };
    // the fields decide what the record is, which the compiler can't follow through a loop
    super(
      name,
      ((input: unknown) =>
        isRecord(input) &&
        fields.every(
          ({ key, codec, isOptional }) =>
            (isOptional && input[key] === undefined) || codec.is(input[key])
        )) as t.Is<A>,
      readFields(fields) as unknown as Read<A>,
      (converted.length === 0 ? t.identity : encode) as unknown as t.Encode<A, O>,
      explain
    );
  }
}

const fieldsOf = (codecs: Fields, isOptional: boolean): ReadonlyArray<Field> =>
  Object.entries(codecs).map(([key, codec]) => ({
    key,
    codec,
    read: readerOf(codec),
    isOptional: isOptional && !(codec instanceof DefaultCodec)
  }));

/**
 * `record("Payee", { fiscal_code: OrganizationFiscalCode }, { name: t.string })`: required fields, then
 * optional ones. Unlisted fields pass through. A field `withDefault` belongs to the required ones: the
 * decoded record always holds it.
 */
export const record = <R extends Fields, O extends Fields = Record<never, never>>(
  name: string,
  required: R,
  optional?: O
): Codec<RecordType<R, O>, RecordOutput<R, O>> =>
  new RecordCodec(name, [...fieldsOf(required, false), ...fieldsOf(optional ?? {}, true)]);

/** Like `record`, but drops the fields that it doesn't list: for documents that grow without the app. */
export const closedRecord = <R extends Fields, O extends Fields = Record<never, never>>(
  name: string,
  required: R,
  optional?: O
): Codec<RecordType<R, O>, RecordOutput<R, O>> => {
  const open = record(name, required, optional);
  const keys = [...Object.keys(required), ...Object.keys(optional ?? {})];
  return new Codec(
    name,
    open.is,
    input => {
      const value = open.read(input);
      if (value === FAILED) {
        return FAILED;
      }
      const kept: AnyRecord = {};
      for (const key of keys) {
        const field = (value as AnyRecord)[key];
        if (field !== undefined) {
          kept[key] = field;
        }
      }
      // the listed fields are all that the type knows
      return kept as RecordType<R, O>;
    },
    open.encode,
    open.explain
  );
};

type Codecs = ReadonlyArray<t.Mixed>;
type AllTypes<P extends Codecs> = P extends readonly [
  infer A extends t.Mixed,
  ...infer Rest extends Codecs
]
  ? t.TypeOf<A> & AllTypes<Rest>
  : unknown;
type AllOutputs<P extends Codecs> = P extends readonly [
  infer A extends t.Mixed,
  ...infer Rest extends Codecs
]
  ? t.OutputOf<A> & AllOutputs<Rest>
  : unknown;

/** Every part reads the input as it came; what they changed is put together, the last one winning. */
const readParts =
  (parts: ReadonlyArray<Read<unknown>>): Read<unknown> =>
  input => {
    let result = input;
    for (const read of parts) {
      const value = read(input);
      if (value === FAILED) {
        return FAILED;
      }
      if (value !== input) {
        if (result === input || !isRecord(result) || !isRecord(value) || !isRecord(input)) {
          result = value;
        } else {
          const merged: AnyRecord = { ...result };
          for (const key of Object.keys(value)) {
            if (value[key] !== input[key]) {
              merged[key] = value[key];
            }
          }
          result = merged;
        }
      }
    }
    return result;
  };

const flatFields = (parts: Codecs): ReadonlyArray<Field> | undefined => {
  const fields: Array<Field> = [];
  for (const part of parts) {
    if (!(part instanceof RecordCodec)) {
      return undefined;
    }
    fields.push(...part.fields);
  }
  return new Set(fields.map(({ key }) => key)).size === fields.length ? fields : undefined;
};

/** A value that satisfies all parts at once, such as a record that extends others. */
export const intersection = <P extends Codecs>(
  name: string,
  ...parts: P
): Codec<AllTypes<P>, AllOutputs<P>> => {
  type A = AllTypes<P>;
  type O = AllOutputs<P>;
  const explain: Explain = (input, context) =>
    parts.flatMap((part, i) => errorsAt(part, input, context, String(i)));
  // records without a common field are read in one pass
  const fields = flatFields(parts);
  const whole = fields && new RecordCodec<A, O>(name, fields);
  const encodeParts = (value: unknown) => {
    const encoded = parts.map(part => part.encode(value));
    return readParts(encoded.map(part => () => part))(value);
  };
  return new Codec<A, O>(
    name,
    whole?.is ?? ((input: unknown): input is A => parts.every(part => part.is(input))),
    whole?.read ?? (readParts(parts.map(readerOf)) as Read<A>),
    whole?.encode ??
      ((parts.every(keepsWireForm) ? t.identity : encodeParts) as unknown as t.Encode<A, O>),
    explain
  );
};

/** The first variant that accepts the value reads it. */
export const union = <P extends Codecs>(
  name: string,
  ...variants: P
): Codec<t.TypeOf<P[number]>, t.OutputOf<P[number]>> => {
  const readers = variants.map(readerOf);
  return new Codec(
    name,
    (input: unknown): input is t.TypeOf<P[number]> => variants.some(variant => variant.is(input)),
    input => {
      for (const read of readers) {
        const value = read(input);
        if (value !== FAILED) {
          return value;
        }
      }
      return FAILED;
    },
    variants.every(keepsWireForm)
      ? t.identity
      : value => {
          const variant = variants.find(({ is }) => is(value));
          if (variant === undefined) {
            throw new Error(`No variant of ${name} can write the value`);
          }
          return variant.encode(value);
        },
    (input, context) =>
      variants.flatMap((variant, i) => errorsAt(variant, input, context, String(i)))
  );
};

/** A list is valid only when every item is. */
export const list = <A, O>(
  item: t.Type<A, O>,
  name = `array of ${item.name}`
): Codec<ReadonlyArray<A>, ReadonlyArray<O>> => {
  const read = readerOf(item);
  return new Codec<ReadonlyArray<A>, ReadonlyArray<O>>(
    name,
    (input): input is ReadonlyArray<A> => Array.isArray(input) && input.every(item.is),
    input => {
      if (!Array.isArray(input)) {
        return FAILED;
      }
      let result: Array<A> = input;
      for (let i = 0; i < input.length; i++) {
        const value = read(input[i]);
        if (value === FAILED) {
          return FAILED;
        }
        if (value !== input[i]) {
          if (result === input) {
            result = input.slice();
          }
          result[i] = value;
        }
      }
      return result;
    },
    keepsWireForm(item) ? (t.identity as never) : items => items.map(item.encode),
    (input, context) =>
      Array.isArray(input)
        ? input.flatMap((value, i) => errorsAt(item, value, context, String(i)))
        : [{ value: input, context }]
  );
};

/** Leaves out the items that it can't read: one of a new kind doesn't hide the others. */
export const tolerantList = <A, O>(
  item: t.Type<A, O>
): Codec<ReadonlyArray<A>, ReadonlyArray<O>> => {
  const whole = list(item);
  const read = readerOf(item);
  return new Codec<ReadonlyArray<A>, ReadonlyArray<O>>(
    whole.name,
    whole.is,
    input =>
      Array.isArray(input)
        ? input.map(read).filter((value): value is A => value !== FAILED)
        : FAILED,
    whole.encode
  );
};

/** An object with any text keys whose every value is valid. */
export const dictionary = <A, O>(
  value: t.Type<A, O>,
  name = `{ [K in string]: ${value.name} }`
): Codec<Readonly<Record<string, A>>, Readonly<Record<string, O>>> => {
  const read = readerOf(value);
  return new Codec<Readonly<Record<string, A>>, Readonly<Record<string, O>>>(
    name,
    (input): input is Readonly<Record<string, A>> =>
      isRecord(input) && Object.values(input).every(value.is),
    input => {
      if (!isRecord(input)) {
        return FAILED;
      }
      const entries: Array<[string, A]> = [];
      let isChanged = false;
      for (const [key, given] of Object.entries(input)) {
        const entry = read(given);
        if (entry === FAILED) {
          return FAILED;
        }
        isChanged ||= entry !== given;
        entries.push([key, entry]);
      }
      return isChanged ? Object.fromEntries(entries) : (input as Record<string, A>);
    },
    keepsWireForm(value)
      ? (t.identity as never)
      : entries =>
          Object.fromEntries(Object.entries(entries).map(([key, a]) => [key, value.encode(a)])),
    (input, context) =>
      isRecord(input)
        ? Object.entries(input).flatMap(([key, given]) => errorsAt(value, given, context, key))
        : [{ value: input, context }]
  );
};

/** `tableOf("A", "B")` is `{ A: "A", B: "B" }`. */
export const tableOf = <const Values extends ReadonlyArray<string>>(...values: Values) =>
  Object.fromEntries(values.map(value => [value, value])) as {
    readonly [Value in Values[number]]: Value;
  };

/** `enumeration("ReminderStatus", ReminderStatusEnum)`: one of the table's values. */
export const enumeration = <E extends string | number>(
  name: string,
  table: Readonly<Record<string, E>>
): Codec<E> => {
  const values: ReadonlySet<unknown> = new Set(Object.values(table));
  const is = (input: unknown): input is E => values.has(input);
  return new Codec<E>(name, is, input => (is(input) ? input : FAILED), t.identity);
};
