/** In points, as the app measures them. */
export const phoneSizes = {
  everyday: { width: 390, height: 844, lowest: 700 },
  small: { width: 320, height: 568, lowest: 568 }
};
export type PhoneSize = keyof typeof phoneSizes;
