import { isRecord } from "@/core/collections";
import { animatedPictograms } from "./table";

type Step = { readonly t: number; readonly s: ReadonlyArray<unknown> };

/** Whatever changes in a part of a document. */
const tracksIn = (part: unknown): ReadonlyArray<ReadonlyArray<Step>> =>
  Array.isArray(part)
    ? part.flatMap(tracksIn)
    : !isRecord(part)
      ? []
      : part.a === 1
        ? [part.k as ReadonlyArray<Step>] // by the format's rules
        : Object.values(part).flatMap(tracksIn);

const verticesOf = (value: unknown) =>
  isRecord(value) && Array.isArray(value.v) ? value.v.length : undefined;

it.each(Object.entries(animatedPictograms))("%s is whole at any moment", (_, { layers, op }) => {
  for (const track of tracksIn(layers)) {
    const times = track.map(({ t }) => t);
    expect(times).toEqual([...new Set(times)].sort((a, b) => a - b));
    expect(times.at(-1)).toBeLessThan(op);
    expect(new Set(track.map(({ s }) => verticesOf(s[0]))).size).toBe(1);
  }
});

const ends = (track?: ReadonlyArray<Step>) => [track?.[0]?.s, track?.at(-1)?.s];

/** As a raindrop is when it leaves, and when the next one comes. */
const isUnseen = (layer: unknown) => {
  const motion = isRecord(layer) && isRecord(layer.ks) ? layer.ks : {};
  return ends(tracksIn(motion.o)[0]).every(opacity => opacity?.[0] === 0);
};

it.each(["scanCardIos", "scanCardAndroid", "umbrella", "error", "lock", "search"] as const)(
  "%s begins again where it ended",
  name => {
    const tracks = animatedPictograms[name].layers
      .filter(layer => !isUnseen(layer))
      .flatMap(tracksIn);
    expect(tracks).not.toEqual([]);
    for (const [first, last] of tracks.map(ends)) {
      expect(last).toEqual(first);
    }
  }
);
