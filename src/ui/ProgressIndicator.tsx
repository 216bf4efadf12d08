import { useZelvoTheme } from "@/design/contexts";
import { ProgressLoader } from "@/design/ProgressLoader";

export const ProgressIndicator = ({ progress }: { progress: number }) => (
  <ProgressLoader progress={progress} color={useZelvoTheme()["interactiveElem-default"]} />
);
