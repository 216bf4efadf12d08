import { useSection } from "@/devtools/phone/useSection";
import { settings } from "@/platform/simulated/phone";
import { systemTexts } from "./systemTexts";

export const useSystem = () => {
  const { languages, ...others } = useSection(settings);
  return { ...others, language: languages[0] ?? "it", texts: systemTexts(languages[0]) };
};
