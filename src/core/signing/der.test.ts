import { fromBase64, toBase64 } from "@/core/base64";
import { fromDer, toDer } from "@/core/signing/der";

it.each([
  [
    "r and s of 32 bytes",
    "MEQCIBiUyaciJNddixyYRsB44R0DmyVOndUe0AJQWr4OZpJBAiAbItrGs73aI4hBRm6E+ERrUYj9H7yiqKmA42chcYuWaA==",
    "GJTJpyIk112LHJhGwHjhHQObJU6d1R7QAlBavg5mkkEbItrGs73aI4hBRm6E+ERrUYj9H7yiqKmA42chcYuWaA=="
  ],
  [
    "r and s begin with a high bit: a zero byte in front of each",
    "MEYCIQDR+ugItGMbthkt0oBkRXRgHAmq23s9VGu/grXU8rn3jwIhAK2WVzb7knIKJd5mZNur8wdQixZWd3JaeGAE7I+OgfgR",
    "0froCLRjG7YZLdKAZEV0YBwJqtt7PVRrv4K11PK594+tllc2+5JyCiXeZmTbq/MHUIsWVndyWnhgBOyPjoH4EQ=="
  ],
  [
    "short r",
    "MEQCH0hBNjmMR7zn1VNv0iNhLllBLYVvwTjUXXKB0dVrAIwCIQDPU24j/xw5lY/zugeNiBtinztN2q4BzQHvfpE1as2OxA==",
    "AEhBNjmMR7zn1VNv0iNhLllBLYVvwTjUXXKB0dVrAIzPU24j/xw5lY/zugeNiBtinztN2q4BzQHvfpE1as2OxA=="
  ],
  [
    "short s",
    "MEMCIFYq/oibqjhpSJOrNwKqerPvmeIw2TEu/8bCWhbElI43Ah810dljIUpDln8Q3aXDyPguVu3ieoqu3WPfkuIWrVsv",
    "Vir+iJuqOGlIk6s3Aqp6s++Z4jDZMS7/xsJaFsSUjjcANdHZYyFKQ5Z/EN2lw8j4Llbt4nqKrt1j35LiFq1bLw=="
  ],
  [
    "short r and short s",
    "MEICH2/161BOGri/gwmOzC46IXrdMaFJugiTD8nmA7T7+bICH1a0YqOyCq4zQH2D064p0kqFOXffY6SYnqBhhbTwRvE=",
    "AG/161BOGri/gwmOzC46IXrdMaFJugiTD8nmA7T7+bIAVrRio7IKrjNAfYPTrinSSoU5d99jpJieoGGFtPBG8Q=="
  ],
  [
    "r short by two bytes",
    "MEMCHjADGOb5ElH9gguSl2lJi6XI6d2Q4sodi9SjMtRxwwIhAIcTPthpEtWJYOSeO/zxQjliHJBRwEXBx1YRkhaYOm+k",
    "AAAwAxjm+RJR/YILkpdpSYulyOndkOLKHYvUozLUccOHEz7YaRLViWDknjv88UI5YhyQUcBFwcdWEZIWmDpvpA=="
  ]
])("writes a signature both ways: %s", (_, der, signature) => {
  expect(toBase64(fromDer(fromBase64(der)))).toBe(signature);
  expect(toBase64(toDer(fromBase64(signature)))).toBe(der);
});

it.each([
  ["nothing", []],
  ["r and s side by side", Array(64).fill(1)],
  ["one number", [0x30, 3, 2, 1, 5]],
  ["a number that is too long", [0x30, 39, 2, 1, 5, 2, 34, ...Array(34).fill(1)]],
  ["more than two numbers", [0x30, 9, 2, 1, 5, 2, 1, 5, 2, 1, 5]],
  ["a number that ends too early", [0x30, 6, 2, 1, 5, 2, 9, 5]]
])("refuses %s", (_, bytes) => {
  expect(() => fromDer(Uint8Array.from(bytes))).toThrow("DER");
});
