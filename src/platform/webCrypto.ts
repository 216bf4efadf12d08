/** Browsers and Node have `crypto.subtle`; phones get it from the native side of this module. */
export {};
