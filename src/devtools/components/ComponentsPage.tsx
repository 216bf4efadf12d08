/**
 * The pages of the showcase without a login, side by side in both looks and both themes, and beside
 * them the components that no page shows: a family is a file of `families/` and a line here. Open it
 * with `?components` from `npm run dev`.
 */
import { configureStore, Tuple } from "@reduxjs/toolkit";
import { type ComponentType, useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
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
import { Alerts } from "@/devtools/phone/system/Dialogs";
import { systemStyle } from "@/devtools/phone/system/systemStyle";
import { designSystemPages } from "@/features/designSystem/DesignSystemStack";
import { type DesignSystemEntry, designSystemGroups } from "@/features/designSystem/store/routes";
import { Pressable } from "@/platform/Pressable";
import { SafeArea } from "@/platform/SafeArea";
import { ClassicScreens } from "./families/ClassicScreens";
import { Content } from "./families/Content";
import { Footers } from "./families/Footers";
import { FormattedText } from "./families/FormattedText";
import { Inputs } from "./families/Inputs";
import { Layers } from "./families/Layers";
import { Loading } from "./families/Loading";
import { Phone } from "./Phone";
import { scrollTogether } from "./scrollTogether";

/** The app's state before anyone has logged in, without workers. */
const store = configureStore({
  reducer: rootReducer,
  middleware: () => new Tuple(),
  devTools: false
});

const { HEADERS, COMPONENTS, DEBUG } = designSystemGroups;
/** These samples need a whole phone around them. */
const seenInAppOnly: ReadonlyArray<DesignSystemEntry> = [
  ...Object.values(HEADERS),
  COMPONENTS.BOTTOM_SHEET,
  DEBUG.SAFE_AREA,
  DEBUG.SAFE_AREA_CENTERED,
  DEBUG.EDGE_TO_EDGE_AREA,
  DEBUG.FULL_SCREEN_MODAL,
  DEBUG.SCREEN_END_MARGIN
];

const showcase = Object.entries(designSystemGroups).flatMap(([group, entries]) =>
  Object.values<DesignSystemEntry>(entries)
    .filter(entry => !seenInAppOnly.includes(entry))
    .map(
      ({ route, title }) =>
        [group === "LEGACY" ? `Legacy ${title}` : title, designSystemPages[route]] as const
    )
);

const families = {
  "Other inputs": Inputs,
  "Other content": Content,
  "Other formatted text": FormattedText,
  "Other footers": Footers,
  "Other loaders": Loading,
  Layers,
  "Classic screens": ClassicScreens
};

const pages = new Map<string, () => ComponentType>([
  ...showcase,
  ...Object.entries(families).map(([name, Family]) => [name, () => Family] as const)
]);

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

const Column = ({ isExperimental, theme, name }: Appearance & { name: string }) => {
  const colors = useZelvoTheme();
  const { setExperimental } = useZelvoExperimentalDesign();
  useEffect(() => setExperimental(isExperimental), [isExperimental, setExperimental]);
  const Shown = pages.get(name)?.();
  return (
    <View
      testID="look"
      style={[styles.column, { backgroundColor: ZelvoColors[colors["appBackground-primary"]] }]}
    >
      <H4
        accessibilityRole="header"
        color={colors["textHeading-default"]}
        style={styles.appearance}
      >
        {isExperimental ? "New" : "Classic"}, {theme}
      </H4>
      {Shown && <Phone key={name} screen={Shown} />}
    </View>
  );
};

export const ComponentsPage = () => {
  const [shown, show] = useState("Buttons");
  const [hasFonts, setHasFonts] = useState(false);
  useEffect(() => {
    void loadFonts().finally(() => setHasFonts(true));
  }, []);
  useEffect(scrollTogether, []);
  return (
    <GestureHandlerRootView style={styles.page}>
      <SafeArea>
        <Provider store={store}>
          <View role="main" style={styles.page}>
            <View role="tablist" style={styles.tabs}>
              {Array.from(pages.keys(), name => (
                <Pressable
                  key={name}
                  role="tab"
                  aria-selected={name === shown}
                  onPress={() => show(name)}
                >
                  <Body weight={name === shown ? "Bold" : "Regular"}>{name}</Body>
                </Pressable>
              ))}
            </View>
            {hasFonts && (
              <ScrollView horizontal>
                {appearances.map(appearance => (
                  <ZelvoDSExperimentalContextProvider
                    key={`${appearance.isExperimental} ${appearance.theme}`}
                  >
                    <ZelvoThemeContextProvider theme={appearance.theme}>
                      <Column {...appearance} name={shown} />
                    </ZelvoThemeContextProvider>
                  </ZelvoDSExperimentalContextProvider>
                ))}
              </ScrollView>
            )}
            <View style={styles.toasts}>
              <ToastProvider />
            </View>
            <div className="system">
              <style>{systemStyle}</style>
              <Alerts />
            </div>
          </View>
        </Provider>
      </SafeArea>
    </GestureHandlerRootView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  tabs: { flexDirection: "row", flexWrap: "wrap", columnGap: 24, rowGap: 8, padding: 16 },
  toasts: { position: "absolute", top: 0, right: 0, width: 375 },
  column: { width: 375, overflow: "hidden" },
  appearance: { paddingHorizontal: 24, paddingVertical: 8 }
});
