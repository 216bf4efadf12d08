import { type ZelvoColor, ZelvoColors } from "@/design/colors";
import { useIsDark } from "@/design/contexts";

/** Green or red below what is typed; none while that is too little to tell. */
export const useValidityBorder = () => {
  const isDark = useIsDark();
  const colors: Record<"true" | "false", ZelvoColor> = isDark
    ? { true: "success-400", false: "error-400" }
    : { true: "green", false: "red" };
  return (isValid: boolean | undefined) =>
    isValid === undefined ? undefined : ZelvoColors[colors[`${isValid}`]];
};
