/** What an iPhone's reader has pressed last on the page in front: a sheet that closes leads back there. */
export const pressed: { view?: unknown } = {};
