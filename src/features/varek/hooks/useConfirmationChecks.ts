import { useState } from "react";

/** Statements to be ticked one by one. */
export const useConfirmationChecks = (length: number) => {
  const [values, setValues] = useState<ReadonlyArray<boolean>>(() => Array(length).fill(false));
  return {
    values,
    setValue: (position: number, value: boolean) =>
      setValues(former => former.map((each, index) => (index === position ? value : each))),
    areFulfilled: values.every(Boolean)
  };
};
