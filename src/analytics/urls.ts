/** Addresses may carry tokens and personal data behind their path. */
export const withoutQuery = (url: string): string => url.split(/[?&#;]/, 1)[0] ?? "";

const LONGEST_WORD = 32;
const WORD = /^(?:v\d+|[a-z]+(?:[_-][a-z]+)*(?:\.json)?)?$/i;

/** Words tell what was asked for; what else stands in a path may tell whose it is, or open it to anybody. */
const withoutRecords = (address: string): string => {
  const [, site = "", path = ""] =
    /^([a-z][\w+.-]*:\/\/[^/]*)?(.*)$/is.exec(withoutQuery(address)) ?? [];
  const named = (part: string) => part.length <= LONGEST_WORD && WORD.test(part);
  return (
    site +
    path
      .split("/")
      .map(part => (named(part) ? part : "*"))
      .join("/")
  );
};

/** A text in which addresses may stand, or one that is an address. */
export const withoutRecordsIn = (text: string): string =>
  text.replace(/(?:[a-z][\w+.-]*:\/|(?<!\w))\/[^\s"'<>()]*/gi, withoutRecords);
