/** Addresses may carry tokens and personal data behind their path. */
export const withoutQuery = (url: string): string => url.split(/[?&#;]/, 1)[0] ?? "";
