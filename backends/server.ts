/** One server that answers for every backend of the app, and delivers its web build. */

import { createServer, type RequestListener, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { getRequestListener } from "@hono/node-server";
import { serveStatic } from "@hono/node-server/serve-static";
import { type Context, Hono } from "hono";
import { cors } from "hono/cors";
import { isRecord } from "@/core/collections";
import { createBackends } from "./backends";
import { configRoutes, TEST_ENVIRONMENTS } from "./config";
import { faultsAndLog } from "./faults";
import { type Backend, createGround } from "./ground";
import { problem } from "./lib/http";
import { Refusal } from "./lib/tokens";
import { controlRoutes } from "./panel";
import { relayRoutes } from "./relay";

/** A file whose name holds its hash never changes: the browser keeps it, and its scripts compiled. */
const keepHashed = (path: string, c: Context) =>
  c.header(
    "cache-control",
    /[.-][0-9a-f]{32}\./.test(path) ? "public, max-age=31536000, immutable" : "no-cache"
  );

export const createBackend = (ports: ReadonlySet<number>, web?: string) => {
  const ground = createGround();
  const backends = createBackends(ground);
  const app = new Hono()
    .route("/__control", controlRoutes(ground, backends))
    .route("/", relayRoutes(ports))
    .route("/", configRoutes());
  if (web !== undefined) {
    // the build's own files are no requests to a backend
    // pages that the app draws in a frame have no origin, and get their fonts only by CORS
    app.get("*", cors(), serveStatic({ root: web, onFound: keepHashed }));
  }
  app.use(faultsAndLog(ground.state));
  for (const { prefix = "/", hasTestEnvironment, routes } of Object.values<Backend>(backends)) {
    app.route(prefix, routes);
    if (hasTestEnvironment) {
      app.route(TEST_ENVIRONMENTS + prefix, routes);
    }
  }
  app
    .notFound(c => problem(c, 404, "Not Found", { detail: `Nothing answers ${c.req.path}` }))
    .onError((error, c) => {
      if (error instanceof Refusal) {
        return problem(c, 400, "Bad Request", { detail: error.message });
      }
      console.error(error);
      return problem(c, 500, "Internal Server Error", { detail: error.message });
    });
  return { ...backends, app, state: ground.state, control: ground.control };
};

const hosts = ["127.0.0.1", "::1"];

const listenOn = (server: Server, port: number, host: string) =>
  new Promise<number>((resolve, reject) => {
    server.once("error", reject);
    server.listen(port, host, () => {
      server.off("error", reject);
      resolve((server.address() as AddressInfo).port); // a listening TCP server has no other kind
    });
  });

const codeOf = (error: unknown) => (isRecord(error) ? error.code : undefined);

/**
 * Serves on this machine only, under the IPv4 and the IPv6 address that "localhost" may mean. Nothing else
 * may answer under one of them, or half of the browsers would reach a stranger.
 */
const listen = async (handler: RequestListener, port: number) => {
  const servers: Server[] = [];
  const close = () =>
    Promise.all(
      servers.map(
        server =>
          new Promise<void>(resolve => {
            server.close(() => resolve());
            server.closeAllConnections();
          })
      )
    );
  try {
    let chosen = port;
    for (const host of hosts) {
      const server = createServer(handler);
      // a time-out may close a connection just when a busy client is about to use it
      server.keepAliveTimeout = 0;
      try {
        chosen = await listenOn(server, chosen, host);
        servers.push(server);
      } catch (error) {
        // a machine may have no IPv6
        if (servers.length === 0 || codeOf(error) === "EADDRINUSE") {
          throw error;
        }
      }
    }
    return { port: chosen, close };
  } catch (error) {
    await close();
    throw error;
  }
};

const mostTries = 100;

interface ServeOptions {
  /** without it, or when it is busy, the next free one */
  port?: number;
  /** of another server that hands on what it is asked */
  frontPort?: number;
  web?: string;
}

export const serve = async ({ port = 0, frontPort, web }: ServeOptions = {}) => {
  const ports = new Set(frontPort === undefined ? [] : [frontPort]);
  const backend = createBackend(ports, web);
  const handler = getRequestListener(backend.app.fetch, { overrideGlobalObjects: false });
  for (let tries = 0; ; tries++) {
    try {
      const server = await listen(handler, port === 0 ? 0 : port + tries);
      ports.add(server.port);
      return { ...backend, url: `http://localhost:${server.port}`, close: server.close };
    } catch (error) {
      if (codeOf(error) !== "EADDRINUSE" || tries === mostTries) {
        throw error;
      }
    }
  }
};
