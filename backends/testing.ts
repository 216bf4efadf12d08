/**
 * The backends for a test: a server of its own on a free port, in the test's process.
 *
 *     const backend = await startBackend();
 *     backend.addFault({ path: "/api/v1/messages", kind: "status", status: 500, times: 1 });
 *     …
 *     expect(backend.requests("/api/v1/messages")).toMatchObject([{ citizen: mariaRossi }]);
 *     await backend.close();
 */
import { serve } from "./server";

export const startBackend = async (options: Parameters<typeof serve>[0] = {}) => {
  const { control, app: _, ...backend } = await serve(options);
  return { ...backend, ...control };
};

export type RunningBackend = Awaited<ReturnType<typeof startBackend>>;
