import { createContext, useContext } from "react";

interface EUCovidCertificate {
  readonly authCode: string;
  readonly messageId: string;
}

/** Whose certificate the screen shows. */
export const EUCovidContext = createContext<EUCovidCertificate | null>(null);

export const useEUCovidContext = () => useContext(EUCovidContext);
