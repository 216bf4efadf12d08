/**
 * Every component of the design system and the UI kit in its states, side by side in both looks
 * and both themes. A family is a file of `families/` and a line here. Open it with `?components` from
 * `npm run dev`.
 */
import { configureStore, Tuple } from "@reduxjs/toolkit";
import { lazy, Suspense, useEffect, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { ZelvoColors } from "@/design/colors";
import {
  type ThemeType,
  useZelvoExperimentalDesign,
  useZelvoTheme,
  ZelvoDSExperimentalContextProvider,
  ZelvoThemeContextProvider
} from "@/design/contexts";
import { loadFonts } from "@/design/loadFonts";
import { Body, H4 } from "@/design/Text";
import { ToastProvider } from "@/design/Toast";
import { SafeArea } from "@/platform/SafeArea";

/** The app's state before anyone has logged in, without workers. */
const store = configureStore({
  reducer: rootReducer,
  middleware: () => new Tuple(),
  devTools: false
});

const families = {
  Typography: lazy(async () => ({ default: (await import("./families/Typography")).Typography })),
  Colors: lazy(async () => ({ default: (await import("./families/Colors")).Colors })),
  Icons: lazy(async () => ({ default: (await import("./families/Icons")).Icons })),
  Pictograms: lazy(async () => ({ default: (await import("./families/Pictograms")).Pictograms })),
  Logos: lazy(async () => ({ default: (await import("./families/Logos")).Logos })),
  Buttons: lazy(async () => ({ default: (await import("./families/Buttons")).Buttons })),
  Inputs: lazy(async () => ({ default: (await import("./families/Inputs")).Inputs })),
  Selection: lazy(async () => ({ default: (await import("./families/Selection")).Selection })),
  "List items": lazy(async () => ({ default: (await import("./families/ListItems")).ListItems })),
  Settings: lazy(async () => ({ default: (await import("./families/Settings")).Settings })),
  Modules: lazy(async () => ({ default: (await import("./families/Modules")).Modules })),
  Cards: lazy(async () => ({ default: (await import("./families/Cards")).Cards })),
  Content: lazy(async () => ({ default: (await import("./families/Content")).Content })),
  Feedback: lazy(async () => ({ default: (await import("./families/Feedback")).Feedback })),
  Navigation: lazy(async () => ({ default: (await import("./families/Navigation")).Navigation })),
  Footers: lazy(async () => ({ default: (await import("./families/Footers")).Footers })),
  Screens: lazy(async () => ({ default: (await import("./families/Screens")).Screens })),
  Layers: lazy(async () => ({ default: (await import("./families/Layers")).Layers })),
  Loading: lazy(async () => ({ default: (await import("./families/Loading")).Loading })),
  "Formatted text": lazy(async () => ({
    default: (await import("./families/FormattedText")).FormattedText
  })),
  Classic: lazy(async () => ({ default: (await import("./families/Classic")).Classic })),
  "Classic screens": lazy(async () => ({
    default: (await import("./families/ClassicScreens")).ClassicScreens
  }))
};
type Family = keyof typeof families;
const names = Object.keys(families) as ReadonlyArray<Family>;

interface Appearance {
  isExperimental: boolean;
  theme: ThemeType;
}

const appearances: ReadonlyArray<Appearance> = [
  { isExperimental: false, theme: "light" },
  { isExperimental: true, theme: "light" },
  { isExperimental: false, theme: "dark" },
  { isExperimental: true, theme: "dark" }
];

const Column = ({ isExperimental, theme, family }: Appearance & { family: Family }) => {
  const colors = useZelvoTheme();
  const { setExperimental } = useZelvoExperimentalDesign();
  useEffect(() => setExperimental(isExperimental), [isExperimental, setExperimental]);
  const Shown = families[family];
  return (
    <View
      testID="look"
      style={[styles.column, { backgroundColor: ZelvoColors[colors["appBackground-primary"]] }]}
    >
      <H4 accessibilityRole="header" color={colors["textHeading-default"]}>
        {isExperimental ? "New" : "Classic"}, {theme}
      </H4>
      <Suspense key={family}>
        <Shown />
      </Suspense>
    </View>
  );
};

export const ComponentsPage = () => {
  const [family, setFamily] = useState<Family>("Buttons");
  const [hasFonts, setHasFonts] = useState(false);
  useEffect(() => {
    void loadFonts().finally(() => setHasFonts(true));
  }, []);
  return (
    <GestureHandlerRootView style={styles.page}>
      <SafeArea>
        <Provider store={store}>
          <ToastProvider>
            <View role="main" style={styles.page}>
              <View role="tablist" style={styles.tabs}>
                {names.map(name => (
                  <Pressable
                    key={name}
                    role="tab"
                    aria-selected={name === family}
                    onPress={() => setFamily(name)}
                  >
                    <Body weight={name === family ? "Bold" : "Regular"}>{name}</Body>
                  </Pressable>
                ))}
              </View>
              {hasFonts && (
                <ScrollView contentContainerStyle={styles.columns}>
                  {appearances.map(appearance => (
                    <ZelvoDSExperimentalContextProvider
                      key={`${appearance.isExperimental} ${appearance.theme}`}
                    >
                      <ZelvoThemeContextProvider theme={appearance.theme}>
                        <Column {...appearance} family={family} />
                      </ZelvoThemeContextProvider>
                    </ZelvoDSExperimentalContextProvider>
                  ))}
                </ScrollView>
              )}
            </View>
          </ToastProvider>
        </Provider>
      </SafeArea>
    </GestureHandlerRootView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  tabs: { flexDirection: "row", flexWrap: "wrap", columnGap: 24, rowGap: 8, padding: 16 },
  columns: { flexDirection: "row", flexWrap: "wrap" },
  column: { width: 375, padding: 24, rowGap: 24 }
});
