/** The EU COVID certificates that messages carry. */
export type EuCovidCertState = Readonly<Record<string, never>>;

const initialState: EuCovidCertState = {};

export const euCovidCertReducer = (state: EuCovidCertState = initialState): EuCovidCertState =>
  state;
