/** Prints any text as a code, for the phone's camera to read. */
import { Hono } from "hono";
import { problem } from "../lib/http";
import { printedCode } from "../lib/printedCode";

/**
 * Answers a GET for one of two formats with a PNG of the query's `text`; an error from
 * `printedCode` isn't passed on but becomes a 400 whose detail is that error as text.
 */
export const printedCodes = () => ({
  prefix: "/printed-codes",
  title: "Printed codes",
  routes: new Hono().get("/:format{QRCode|DataMatrix}", async c => {
    const format = c.req.param("format") === "QRCode" ? "QRCode" : "DataMatrix";
    try {
      const { picture } = await printedCode(c.req.query("text") ?? "", format);
      return c.body(picture, 200, { "content-type": "image/png" });
    } catch (error) {
      return problem(c, 400, "Bad Request", { detail: String(error) });
    }
  })
});
