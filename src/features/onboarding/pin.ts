const isRun = (digits: ReadonlyArray<number>, step: number) =>
  digits.every((digit, index) => index === 0 || digit === (digits[index - 1] ?? Number.NaN) + step);

/** Six digits that aren't all the same, nor a run upwards or downwards by one. */
export const isValidPinNumber = (code: string): boolean => {
  const digits = [...code].map(Number);
  return /^\d{6}$/.test(code) && ![0, 1, -1].some(step => isRun(digits, step));
};
