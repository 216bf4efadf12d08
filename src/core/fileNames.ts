/** Files that somebody else has named. */

// what file systems take; no character needs more than four
const MAX_BYTES = 255;

/**
 * How the file is called here: never a place, and nothing that a file system refuses. An ordinary name stays
 * as it is. Of one that is too long the end is kept, which tells the format.
 */
export const safeFileName = (name: string): string => {
  const safe = name.replace(/[/\\\p{Cc}\p{Cs}]/gu, "_");
  if (/^\.*$/.test(safe)) {
    return `_${safe.length}`;
  }
  return new TextEncoder().encode(safe).length > MAX_BYTES
    ? Array.from(safe)
        .slice(-Math.floor(MAX_BYTES / 4))
        .join("")
    : safe;
};

/** The file's name, by which the app finds a picture of its own. */
export const getResourceNameFromUrl = (url: string, keepExtension = false): string => {
  const name = (url.split("/").at(-1) ?? "").toLowerCase();
  return keepExtension ? name : (name.split(".")[0] ?? "");
};
