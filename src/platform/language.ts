/** Browsers and Node know all of the language that the app uses; phones get the rest from this module's native side. */
export {};
