export interface PageRequest {
  readonly url: string;
  readonly method?: "GET" | "POST";
  readonly headers?: Readonly<Record<string, string>>;
  /** a form's fields */
  readonly body?: string;
}

const sameOrigin = (one: string, other: string) => new URL(one).origin === new URL(other).origin;

/** What to ask next after a redirect. Another site gets none of the headers that were meant for the first. */
export const redirected = (
  { url, method, headers, body }: PageRequest,
  { status, location = url }: { readonly status: number; readonly location?: string }
): PageRequest => ({
  url: location,
  ...(sameOrigin(url, location) && { headers }),
  ...((status === 307 || status === 308) && { method, body })
});
