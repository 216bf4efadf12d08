/**
 * Starts the backends: `node --import tsx backends/main.ts --port 8080 --web dist`
 * Prints one line of JSON with the address as soon as it answers there.
 */
import { parseArgs } from "node:util";
import { serve } from "./server";

const { values } = parseArgs({
  options: { port: { type: "string" }, "front-port": { type: "string" }, web: { type: "string" } }
});
const portOf = (text: string) => {
  const port = Number(text);
  if (!Number.isInteger(port) || port < 0 || port > 65_535) {
    console.error(`"${text}" is no port`);
    process.exit(1);
  }
  return port;
};
const port = portOf(values.port ?? "0");
const frontPort = values["front-port"] === undefined ? undefined : portOf(values["front-port"]);

const start = async () => {
  const { url, close } = await serve({ port, frontPort, web: values.web });
  const stop = () => void close().then(() => process.exit(0));
  process.once("SIGTERM", stop);
  process.once("SIGINT", stop);
  console.log(JSON.stringify({ url }));
};

start().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
