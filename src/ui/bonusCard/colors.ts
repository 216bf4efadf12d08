import type { ZelvoColor } from "@/design/colors";
import { isDesignSystemEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { useZelvoSelector } from "@/ui/hooks/store";

type Colors = Readonly<Record<"card" | "skeleton" | "progress", ZelvoColor>>;

const classic: Colors = { card: "blueZelvo-50", skeleton: "blueZelvo-100", progress: "blue" };
const experimental: Colors = {
  card: "blueItalia-50",
  skeleton: "blueItalia-100",
  progress: "zodeRedavi-500"
};

export const useBonusCardColors = () =>
  useZelvoSelector(isDesignSystemEnabledSelector) ? experimental : classic;
