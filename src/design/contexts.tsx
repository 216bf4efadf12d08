/** The look in force: the theme, and whether the new design is on. Both switch live. */
import { createContext, type PropsWithChildren, useContext, useMemo, useState } from "react";
import { useFontScale } from "@/platform/fontScale";
import type { ZelvoColor } from "./colors";
import { ZelvoVisualCostants } from "./constants";
import { type ZelvoTheme, ZelvoThemeDark, ZelvoThemeLight } from "./themes";

export type ThemeType = "light" | "dark";

interface ThemeContext {
  readonly themeType: ThemeType;
  readonly setTheme: (theme: ThemeType) => void;
}

const ThemeContext = createContext<ThemeContext>({ themeType: "light", setTheme: () => undefined });

export const ZelvoThemeContextProvider = ({
  theme = "light",
  children
}: PropsWithChildren<{ theme?: ThemeType }>) => {
  const [themeType, setTheme] = useState(theme);
  const value = useMemo(() => ({ themeType, setTheme }), [themeType]);
  return <ThemeContext.Provider value={value}>{children}</ThemeContext.Provider>;
};

export const useZelvoThemeContext = () => useContext(ThemeContext);

export const useIsDark = (): boolean => useZelvoThemeContext().themeType === "dark";

/** From the role of a colour to its key in the palette, in the current theme. */
export const useZelvoTheme = (): ZelvoTheme => (useIsDark() ? ZelvoThemeDark : ZelvoThemeLight);

interface ExperimentalDesignContext {
  readonly isExperimental: boolean;
  readonly setExperimental: (isExperimental: boolean) => void;
}

const ExperimentalDesignContext = createContext<ExperimentalDesignContext>({
  isExperimental: false,
  setExperimental: () => undefined
});

export const ZelvoDSExperimentalContextProvider = ({ children }: PropsWithChildren) => {
  const [isExperimental, setExperimental] = useState(false);
  const value = useMemo(() => ({ isExperimental, setExperimental }), [isExperimental]);
  return (
    <ExperimentalDesignContext.Provider value={value}>
      {children}
    </ExperimentalDesignContext.Provider>
  );
};

export const useZelvoExperimentalDesign = () => useContext(ExperimentalDesignContext);

/** For texts that can't grow by themselves: as in `Text.tsx`, only in the new look, and only so far. */
export const useTextScale = (): number => {
  const scale = Math.min(useFontScale(), ZelvoVisualCostants.maxFontSizeMultiplier);
  return useZelvoExperimentalDesign().isExperimental ? scale : 1;
};

/** Colour of what can be pressed. */
export const useInteractiveColor = (): ZelvoColor => {
  const theme = useZelvoTheme();
  return useZelvoExperimentalDesign().isExperimental ? theme["interactiveElem-default"] : "blue";
};
