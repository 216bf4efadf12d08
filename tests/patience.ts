/** How long a test waits for one thing. It only ends what hangs: a busy machine may take long. */
export const PATIENCE_MS = 60_000;
