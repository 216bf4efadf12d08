import * as E from "fp-ts/Either";
import { readHtml } from "@/ui/markdown/parseHtml";
import { extractFormPostDataFromHTML } from "./redirectionPage";

const formIn = (html: string) => extractFormPostDataFromHTML(html, readHtml);

const field = (name: string, value: string) =>
  `<input type="hidden" name="${name}" value="${value}">`;
const state = field("state", "s");

it("reads a form as a browser does", () => {
  const form = formIn(
    `<!doctype html><html><body onload="document.forms[0].submit()">
    <FORM METHOD="Post" ACTION=" https://site.example/back?a=1&amp;b=2 ">
    ${state}<INPUT name=" name " value="Rossi &amp; &#x46;igli &lt;srl&gt;"/>${field("empty", "")}
    <input type="submit" value="Continua"></FORM></body></html>`
  );
  expect(form).toEqual(
    E.right({
      url: "https://site.example/back?a=1&b=2",
      state: "s",
      params: new Map([
        ["state", "s"],
        ["name", "Rossi & Figli <srl>"]
      ])
    })
  );
});

it.each([
  [`<form action="https://site.example">${state}</form>`, "Invalid form 'method' found: undefined"],
  [`<form method="get" action="https://site.example">${state}`, "Invalid form 'method' found: get"],
  [`<form method="post">${state}</form>`, "Missing form 'action' value"],
  [`<form method="post" action="/back">${state}</form>`, "Invalid form 'action' value"],
  [
    '<form method="post" action="https://site.example"></form>',
    "Missing or invalid 'state' attribute: false"
  ],
  ["<b>".repeat(20_000), expect.stringContaining("RangeError")]
])("refuses %.60s", (html, reason) => {
  expect(formIn(html)).toEqual(E.left(reason));
});
