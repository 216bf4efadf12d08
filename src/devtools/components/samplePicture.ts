/** A round emblem, where a body's logo would come from the network. */
const emblem = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><circle cx="32" cy="32" r="28" fill="#006699"/><path d="M32 14l5 12 13 1-10 9 3 13-11-7-11 7 3-13-10-9 13-1z" fill="#fff"/></svg>`;

export const samplePicture = { uri: `data:image/svg+xml,${encodeURIComponent(emblem)}` };
