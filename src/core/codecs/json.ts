/** JSON values, JSON carried as text, and lists carried as text. */
import type * as t from "io-ts";
import { Codec, FAILED, tested } from "@/core/codecs/codec";
import { list } from "@/core/codecs/records";
import { isRecord } from "@/core/collections";

export type Json = boolean | number | string | null | JsonArray | JsonRecord;
export interface JsonArray extends ReadonlyArray<Json> {}
export interface JsonRecord {
  readonly [key: string]: Json;
}

const isJsonArray = (input: unknown): input is JsonArray =>
  Array.isArray(input) && input.every(isJson);

const isJsonRecord = (input: unknown): input is JsonRecord =>
  isRecord(input) && Object.values(input).every(isJson);

const isJson = (input: unknown): input is Json =>
  input === null ||
  typeof input === "boolean" ||
  typeof input === "number" ||
  typeof input === "string" ||
  isJsonArray(input) ||
  isJsonRecord(input);

export const Json = tested("Json", isJson);
export const JsonArray = tested("JsonArray", isJsonArray);
export const JsonRecord = tested("JsonRecord", isJsonRecord);

export const JsonFromString = new Codec<Json, string>(
  "JsonFromString",
  isJson,
  input => {
    if (typeof input !== "string") {
      return FAILED;
    }
    try {
      return JSON.parse(input);
    } catch {
      return FAILED;
    }
  },
  value => JSON.stringify(value)
);

/** "a, b" as a list; blanks and empty pieces are dropped. */
export const CommaSeparatedListOf = <A, O>(item: t.Type<A, O>): Codec<ReadonlyArray<A>, string> => {
  const items = list(item);
  const pieces = (input: unknown) =>
    typeof input === "string"
      ? input
          .split(",")
          .map(piece => piece.trim())
          .filter(piece => piece !== "")
      : input;
  return new Codec<ReadonlyArray<A>, string>(
    `CommaSeparatedListOf<${item.name}>`,
    items.is,
    input => items.read(pieces(input)),
    values => values.map(item.encode).join(","),
    // positions count within the list, wherever it stands
    input => {
      const result = items.decode(pieces(input));
      return result._tag === "Left" ? result.left : [];
    }
  );
};
