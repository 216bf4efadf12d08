/** How a file that somebody else has named is called here: never a place, and nothing that a file system refuses. */

// what file systems take; no character needs more than four
const MAX_BYTES = 255;

/** An ordinary name stays as it is. Of one that is too long the end is kept, which tells the format. */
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
