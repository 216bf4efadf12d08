/** Pictograms in motion. Each lasts two seconds. */
import { empty } from "./empty";
import { error } from "./error";
import { fatalError } from "./fatalError";
import { lock } from "./lock";
import { scanCardAndroid, scanCardIos } from "./scanCard";
import { search } from "./search";
import { success } from "./success";
import { umbrella } from "./umbrella";
import { warning } from "./warning";
import { welcome } from "./welcome";

export const animatedPictograms = {
  welcome: welcome(),
  empty: empty(),
  scanCardIos: scanCardIos(),
  scanCardAndroid: scanCardAndroid(),
  umbrella: umbrella(),
  error: error(),
  fatalError: fatalError(),
  lock: lock(),
  search: search(),
  success: success(),
  warning: warning()
};
