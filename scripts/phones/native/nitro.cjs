/** Objects of the libraries built on Nitro: the camera's, and those of the standard `crypto`. */
// the app replaces the global `Buffer`
const { Buffer } = require("node:buffer");

module.exports = ({ crypto }) => {
  // Node's own stays: the app's library would replace it by one that needs native objects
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
