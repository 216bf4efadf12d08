/** Objects of the libraries built on Nitro: the camera's, and those of the standard `crypto`. */
// the app puts another one in place of the global
const { Buffer } = require("node:buffer");

module.exports = ({ crypto }) => {
  // the library that fills it in stands on native objects, where Node has the whole
  Object.defineProperty(globalThis, "crypto", { get: () => crypto, set: () => undefined });
  const proxy = {
    createHybridObject: () => ({}),
    hasHybridObject: () => true,
    isHybridObject: () => false,
    box: object => ({ unbox: () => object })
  };
  return {
    NitroModules: {
      install: () => {
        globalThis.NitroModulesProxy = proxy;
      }
    },
    QuickBase64: {
      install: () => true,
      base64FromArrayBuffer: buffer => Buffer.from(buffer).toString("base64")
    }
  };
};
