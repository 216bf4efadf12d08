import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { Provider } from "react-redux";
import { startCrashReports } from "@/analytics/crashReports";
import { ZelvoDSExperimentalContextProvider, ZelvoThemeContextProvider } from "@/design/contexts";
import { loadFonts } from "@/design/loadFonts";
import { ToastProvider } from "@/design/Toast";
import { FallenScreenGuard } from "@/navigation/FallenScreen";
import { StatusMessages } from "@/navigation/StatusMessages";
import { SafeArea } from "@/platform/SafeArea";
import { splash } from "@/platform/splash";
import { LightModalProvider } from "@/ui/LightModal";
import { PressGround } from "@/ui/PressGround";
import { ReducedMotionGround } from "@/ui/ReducedMotion";
import { SheetGround } from "@/ui/sheets/SheetGround";
import { isStored } from "@/ui/storing";
import { useIsOnlyRoot } from "./oneRoot";
import { PersistGate } from "./PersistGate";
import { rootPersistConfig } from "./persistedEntries";
import { RootContainer } from "./RootContainer";
import { giveUpStorage, started, store } from "./store";
import { watchUncaughtErrors } from "./uncaughtErrors";

splash.keep();
watchUncaughtErrors();
void startCrashReports();

const ready = Promise.all([started, loadFonts().catch(() => undefined)]);
const settingsSaved = () => isStored(store.dispatch, [rootPersistConfig.key]);

const Drawn = () => (
  <GestureHandlerRootView style={{ flex: 1 }}>
    <SafeArea>
      <PressGround>
        <ZelvoDSExperimentalContextProvider>
          <ZelvoThemeContextProvider theme="light">
            <FallenScreenGuard>
              <ToastProvider>
                <Provider store={store}>
                  <PersistGate ready={ready} giveUp={giveUpStorage}>
                    <ReducedMotionGround>
                      <BottomSheetModalProvider>
                        <SheetGround>
                          <LightModalProvider settingsSaved={settingsSaved}>
                            <StatusMessages>
                              <RootContainer />
                            </StatusMessages>
                          </LightModalProvider>
                        </SheetGround>
                      </BottomSheetModalProvider>
                    </ReducedMotionGround>
                  </PersistGate>
                </Provider>
              </ToastProvider>
            </FallenScreenGuard>
          </ZelvoThemeContextProvider>
        </ZelvoDSExperimentalContextProvider>
      </PressGround>
    </SafeArea>
  </GestureHandlerRootView>
);

export const Root = () => useIsOnlyRoot() && <Drawn />;
