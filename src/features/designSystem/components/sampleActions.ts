/*
 * Supplies label and onPress pairs for sample buttons, some telling their own name and others
 * showing the shared alert.
 */
import { alert } from "@/platform/alert";
import { showSampleAlert } from "./sampleAlert";

const happyFace = "(\u2060\u2060\uA20D\u2060\u1D17\u2060\uA20D\u2060)";

/** A button that tells its own name. */
export const namedAction = (label: string) => ({
  label,
  onPress: () => alert.show(`${label} pressed! ${happyFace}`)
});

export const plainAction = (label: string) => ({ label, onPress: showSampleAlert });

/**
 * The const assertion keeps type as a literal.
 */
export const payOrFollow = {
  type: "TwoButtons",
  primary: plainAction("Pay button"),
  secondary: plainAction("Secondary link")
} as const;
