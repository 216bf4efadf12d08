/** Serves the app as it is being written, with the backends behind the same port. */
import { createSocket } from "node:dgram";
import { createServer } from "node:net";
import { networkInterfaces } from "node:os";
import { start, stop, tellAddress } from "./run.mjs";

const isFree = port =>
  new Promise(resolve => {
    const server = createServer()
      .once("error", () => resolve(false))
      .listen(port, () => server.close(() => resolve(true)));
  });

const freePort = async port => ((await isFree(port)) ? port : freePort(port + 1));

/** An address reserved for documentation: the route to it is the default one. */
const ELSEWHERE = "203.0.113.1";

/** The address under which phones of the same network reach this machine. */
const networkHost = () =>
  new Promise(resolve => {
    const socket = createSocket("udp4");
    // sends nothing, but chooses a route, past the networks of virtual machines
    socket.connect(9, ELSEWHERE, error => {
      const own = Object.values(networkInterfaces())
        .flat()
        .find(({ family, internal }) => family === "IPv4" && !internal);
      resolve(error ? (own?.address ?? "localhost") : socket.address().address);
      socket.close();
    });
  });

/** What a browser reads from the server when it starts, a phone gets built in. */
const settingsForPhones = async (backends, host) => {
  const response = await fetch(`${backends}/config.js`);
  const text = await response.text();
  const settings = JSON.parse(text.slice(text.indexOf("{"), text.lastIndexOf("}") + 1));
  return Object.fromEntries(
    Object.entries(settings).map(([key, value]) => [
      `EXPO_PUBLIC_${key}`,
      value.replaceAll(new URL(backends).host, host)
    ])
  );
};

export const startMetro = async ({ port: wanted, startBackends }) => {
  const port = await freePort(wanted);
  const backends = await startBackends(["--front-port", String(port)]);
  const settings = await settingsForPhones(backends, `${await networkHost()}:${port}`);
  tellAddress(`http://localhost:${port}`, wanted);
  const metro = ["node_modules/expo/bin/cli", "start", "--port", String(port)];
  start(process.execPath, metro, {
    stdio: "inherit",
    env: {
      ...process.env,
      ...settings,
      BACKENDS_URL: backends,
      // it would lead to Expo Go, which lacks the app's native modules
      EXPO_NO_QR_CODE: "1",
      EXPO_NO_TELEMETRY: "1"
    }
  }).once("exit", code => stop(code ?? 0));
};
