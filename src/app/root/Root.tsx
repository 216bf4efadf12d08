import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { type PropsWithChildren, useEffect, useState } from "react";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { Provider } from "react-redux";
import { startCrashReports } from "@/analytics/crashReports";
import { ZelvoDSExperimentalContextProvider, ZelvoThemeContextProvider } from "@/design/contexts";
import { loadFonts } from "@/design/loadFonts";
import { ToastProvider } from "@/design/Toast";
import { StatusMessages } from "@/navigation/StatusMessages";
import { SafeArea } from "@/platform/SafeArea";
import { splash } from "@/platform/splash";
import { LightModalProvider } from "@/ui/LightModal";
import { SheetGround } from "@/ui/SheetGround";
import { RootContainer } from "./RootContainer";
import { persistor, store } from "./store";
import { watchUncaughtErrors } from "./uncaughtErrors";

splash.keep();
watchUncaughtErrors();
void startCrashReports();

const ready = Promise.all([persistor.restored, loadFonts().catch(() => undefined)]);

/** Nothing is drawn before the stored state is there; the phone's own picture stays up. */
const PersistGate = ({ children }: PropsWithChildren) => {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    void ready.then(() => setIsReady(true));
  }, []);
  return isReady && children;
};

export const Root = () => (
  <GestureHandlerRootView style={{ flex: 1 }}>
    <SafeArea>
      <ZelvoDSExperimentalContextProvider>
        <ZelvoThemeContextProvider theme="light">
          <ToastProvider>
            <Provider store={store}>
              <PersistGate>
                <BottomSheetModalProvider>
                  <SheetGround>
                    <LightModalProvider>
                      <StatusMessages>
                        <RootContainer />
                      </StatusMessages>
                    </LightModalProvider>
                  </SheetGround>
                </BottomSheetModalProvider>
              </PersistGate>
            </Provider>
          </ToastProvider>
        </ZelvoThemeContextProvider>
      </ZelvoDSExperimentalContextProvider>
    </SafeArea>
  </GestureHandlerRootView>
);
