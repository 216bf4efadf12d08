import type { BottomSheetModalProps } from "@gorhom/bottom-sheet";
import { configureStore, type Store, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import {
  type ContextType,
  type PropsWithChildren,
  type Ref,
  useImperativeHandle,
  useState
} from "react";
import { Dimensions, Modal, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { Provider } from "react-redux";
import { openScreen } from "@/../tests/openScreen";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import { DeferredPromise } from "@/core/deferred";
import { HeaderSecondLevel } from "@/design/headers/HeaderSecondLevel";
import { ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";
import { backButton, pressBack } from "@/platform/backButton";
import { os } from "@/platform/os";
import { pressed } from "@/platform/pressed";
import { screenReader, screenReaderState } from "@/platform/screenReader";
import { Text } from "@/platform/Text";
import {
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
import { useHardwareBackButton } from "./hooks/useHardwareBackButton";
import { useIsInFront } from "./hooks/useIsInFront";
import {
  LightModalConsumer,
  type LightModalContext,
  LightModalGround,
  LightModalProvider,
  LightModalRoot,
  useLightModal
} from "./LightModal";
import { useCoveringScreen } from "./PressGround";
import { SlowNotice } from "./SlowNotice";
import { useZelvoBottomSheetAutoresizableModal } from "./sheets/bottomSheet";
import { isAnySheetOpen } from "./sheets/openSheets";

const mockHost = {
  sheet: undefined as BottomSheetModalProps | undefined,
  isOpen: false,
  close: () => {
    if (mockHost.isOpen) {
      mockHost.isOpen = false;
      mockHost.sheet?.onDismiss?.();
    }
  }
};
const mockView = View;
const mockHandle = useImperativeHandle;
const mockNothing = () => undefined;

/** A host that only remembers what it was asked for: the real one needs a screen that measures. */
jest.mock("@gorhom/bottom-sheet", () => ({
  get BottomSheetScrollView() {
    return mockView;
  },
  BottomSheetModal: ({ ref, ...sheet }: BottomSheetModalProps & { ref: Ref<object> }) => {
    mockHost.sheet = sheet;
    mockHandle(ref, () => ({
      present: () => {
        mockHost.isOpen = true;
      },
      dismiss: mockHost.close
    }));
    return sheet.children;
  },
  useBottomSheet: () => ({ animatedIndex: { get: () => 0 }, animatedPosition: { value: 0 } }),
  useBottomSheetGestureHandlers: () => ({
    handlePanGestureHandler: {
      handleOnStart: mockNothing,
      handleOnChange: mockNothing,
      handleOnEnd: mockNothing,
      handleOnFinalize: mockNothing
    }
  }),
  useBottomSheetModal: () => ({ dismissAll: mockHost.close }),
  BottomSheetModalProvider: ({ children }: PropsWithChildren) => children
}));

const leave = jest.fn(() => true);
const onDismiss = jest.fn();
const leadOn = jest.fn();

const Content = () => <Text>{useIsInFront() ? "Testo" : "Testo coperto"}</Text>;

const ScreenWithSheet = ({ footer }: { footer?: string }) => {
  useHardwareBackButton(leave);
  const { present, dismiss, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: "Aiuto",
    component: <Content />,
    footer: footer && <Text>{footer}</Text>,
    onDismiss
  });
  return (
    <>
      <Text onPress={present}>Apri</Text>
      <Text onPress={() => dismiss(leadOn)}>Avanti</Text>
      {bottomSheet}
    </>
  );
};

const rise = () => act(() => mockHost.sheet?.onAnimate?.(-1, 0, 844, 300));
const nextFrame = () =>
  act(() => new Promise<void>(done => requestAnimationFrame(() => setImmediate(done))));
const layout = (height: number) => ({ nativeEvent: { layout: { height } } });
/** the content, and then all around it */
const measure = (height: number) => {
  fireEvent(screen.getByText(/Testo/), "layout", layout(height));
  fireEvent(screen.getByText("Aiuto"), "layout", layout(78));
  fireEvent(screen.getByTestId("SheetContent"), "layout", layout(height));
};

describe("a sheet as high as its content", () => {
  let store: Store;
  beforeEach(() => {
    jest.clearAllMocks();
    const window = { width: 390, height: 844, scale: 1, fontScale: 1 };
    Dimensions.set({ window, screen: window });
    store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
    render(app(34));
  });
  const app = (bottom: number, footer?: string) => (
    <Provider store={store}>
      <SafeAreaInsetsContext.Provider value={{ top: 47, bottom, left: 0, right: 0 }}>
        <ScreenWithSheet footer={footer} />
      </SafeAreaInsetsContext.Provider>
    </Provider>
  );

  it.each([
    [300, 406],
    [800, 797]
  ])("for content of %i rests at %i", (height, expected) => {
    // out of sight until then
    expect(mockHost.sheet?.snapPoints).toEqual([1]);
    measure(height);
    // Android's own keys lie in the lower edge
    const aboveKeys = os.isAndroid && expected < 797 ? 16 : 0;
    expect(mockHost.sheet?.snapPoints).toEqual([expected + aboveKeys]);
  });

  it("keeps clear of the edge of a phone without a bar", () => {
    screen.rerender(app(0));
    measure(300);
    expect(mockHost.sheet?.snapPoints).toEqual([396]);
  });

  it("is no higher than what it holds", () => {
    fireEvent(screen.getByText(/Testo/), "layout", layout(800));
    fireEvent(screen.getByText("Aiuto"), "layout", layout(78));
    fireEvent(screen.getByTestId("SheetContent"), "layout", layout(200));
    const aboveKeys = os.isAndroid ? 16 : 0;
    expect(mockHost.sheet?.snapPoints).toEqual([312 + aboveKeys]);
  });

  it("is in front until it begins to close", () => {
    fireEvent.press(screen.getByText("Apri"));
    expect(screen.getByText("Testo")).toBeTruthy();
    act(() => mockHost.sheet?.onAnimate?.(0, -1, 300, 844));
    expect(screen.getByText("Testo coperto")).toBeTruthy();
  });

  it("keeps its heights while it closes, and its footer's buttons through every change", async () => {
    screen.rerender(app(34, "Avanti"));
    const { footerComponent } = mockHost.sheet!;
    screen.rerender(app(34, "Fine"));
    expect(footerComponent).toBeDefined();
    expect(mockHost.sheet?.footerComponent).toBe(footerComponent);

    fireEvent.press(screen.getByText("Apri"));
    rise();
    await nextFrame();
    const { snapPoints } = mockHost.sheet!;
    act(() => mockHost.sheet?.onAnimate?.(0, -1, 300, 844));
    measure(300);
    expect(mockHost.sheet?.snapPoints).toEqual(snapPoints);
    act(() => mockHost.sheet?.onDismiss?.());
    expect(mockHost.sheet?.snapPoints).not.toEqual(snapPoints);
  });

  it("opens when it was asked for while it still closed", async () => {
    fireEvent.press(screen.getByText("Apri"));
    rise();
    await nextFrame();
    // its content grows, and it closes at once
    act(() => mockHost.sheet?.onAnimate?.(0, 0, 300, 400));
    act(() => mockHost.sheet?.onAnimate?.(0, -1, 400, 844));
    mockHost.isOpen = false;
    fireEvent.press(screen.getByText("Apri"));
    await nextFrame();
    // asked before it is gone, the host would forget it
    expect(mockHost.isOpen).toBe(false);
    act(() => mockHost.sheet?.onDismiss?.());
    expect([mockHost.isOpen, onDismiss.mock.calls.length]).toEqual([true, 0]);
    expect(screen.getByText("Testo")).toBeTruthy();
  });

  it("leads on once it is gone, however often that was asked for", async () => {
    fireEvent.press(screen.getByText("Apri"));
    rise();
    await nextFrame();
    // its fall takes a while
    mockHost.isOpen = false;
    fireEvent.press(screen.getByText("Avanti"));
    fireEvent.press(screen.getByText("Avanti"));
    expect(leadOn).not.toHaveBeenCalled();
    act(() => mockHost.sheet?.onDismiss?.());
    expect(leadOn).toHaveBeenCalledTimes(1);
  });

  it("is covered from the moment in which the unlock code is due", () => {
    fireEvent.press(screen.getByText("Apri"));
    act(() => void store.dispatch(identificationRequest()));
    expect(screen.getByText("Testo coperto")).toBeTruthy();
  });

  it("isn't open once its screen has gone, though the host still tells that it rises", () => {
    const stop = backButton.onPress(leave);
    fireEvent.press(screen.getByText("Apri"));
    screen.unmount();
    rise();
    act(pressBack);
    stop();
    expect([isAnySheetOpen(), leave.mock.calls.length]).toEqual([false, 1]);
  });

  it("has a window of its own for Android's reader, but none that would lie above the unlock prompt", async () => {
    const hasWindow = () => screen.UNSAFE_queryByType(Modal) !== null;
    const seen = [hasWindow()];
    const note = async (change: () => void) => {
      await act(async () => change());
      seen.push(hasWindow());
    };
    const unlock = () => void store.dispatch(identificationSuccess({ isBiometric: false }));
    const lock = () => void store.dispatch(identificationRequest());
    const switchReader = (isEnabled: boolean) => () => screenReaderState.set({ isEnabled });
    await note(lock);
    await note(switchReader(true));
    await note(unlock);
    await note(lock);
    await note(switchReader(false));
    await note(unlock);
    expect(seen).toEqual([false, false, false, true, true, true, false]);
  });

  it("closes as it begins to rise if it was closed before", async () => {
    fireEvent.press(screen.getByText("Apri"));
    act(pressBack);
    expect(mockHost.isOpen).toBe(true);
    rise();
    // told before it has moved, the library would never close it
    expect(mockHost.isOpen).toBe(true);
    await waitFor(() => expect([mockHost.isOpen, onDismiss.mock.calls.length]).toEqual([false, 1]));
  });

  it.each([false, true])(
    "closes where nothing moves, and only its end is told (closed before: %s)",
    async isHasty => {
      fireEvent.press(screen.getByText("Apri"));
      const arrive = () => mockHost.sheet?.onChange?.(0, 300, 0);
      for (const step of isHasty ? [pressBack, arrive] : [arrive, pressBack]) {
        act(step);
      }
      expect([mockHost.isOpen, onDismiss.mock.calls.length]).toEqual([false, 1]);
    }
  );

  it("leads an iPhone's reader back to what has opened it", () => {
    const lead = jest.spyOn(screenReader, "lead");
    pressed.view = "Apri";
    fireEvent.press(screen.getByText("Apri"));
    rise();
    pressed.view = "Chiudi";
    lead.mockClear();
    act(() => mockHost.sheet?.onDismiss?.());
    expect(lead).toHaveBeenCalledWith({ current: "Apri" }, true);
    pressed.view = undefined;
  });

  it("takes the first press of the back control, and leaves the next to the screen", async () => {
    fireEvent.press(screen.getByText("Apri"));
    rise();
    act(pressBack);
    await waitFor(() => expect(mockHost.isOpen).toBe(false));
    expect([onDismiss.mock.calls.length, leave.mock.calls.length]).toEqual([1, 0]);
    act(pressBack);
    expect(leave).toHaveBeenCalledTimes(1);
  });
});

it("a wait is spoken of only once it has been in front for a while", () => {
  jest.useFakeTimers();
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  const spoken = jest.spyOn(screenReader, "announce");
  const wait = () => {
    render(
      <Provider store={store}>
        <SlowNotice />
      </Provider>
    );
    act(() => jest.advanceTimersByTime(5000));
    return spoken.mock.calls.length;
  };
  expect(wait()).toBe(1);
  screen.unmount();
  store.dispatch(identificationRequest());
  expect(wait()).toBe(1);
  act(() => void store.dispatch(identificationSuccess({ isBiometric: false })));
  act(() => jest.advanceTimersByTime(4999));
  expect(spoken).toHaveBeenCalledTimes(1);
  act(() => jest.advanceTimersByTime(1));
  expect(spoken).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

it("shows over the app what was asked for last, or nothing, until one of them is to stay", async () => {
  let layer: ContextType<typeof LightModalContext> | undefined;
  const { e1: stored, e2: store } = DeferredPromise<boolean>();
  const settingsSaved = jest.fn(() => stored).mockResolvedValueOnce(false);
  const refused = jest.spyOn(ZelvoToast, "error").mockImplementation();
  render(
    <LightModalProvider settingsSaved={settingsSaved}>
      <LightModalConsumer>
        {value => {
          layer = value;
          return null;
        }}
      </LightModalConsumer>
      <LightModalGround>
        <Text>App</Text>
      </LightModalGround>
      <LightModalRoot />
    </LightModalProvider>
  );
  await act(async () => {
    layer?.showModal(<Text>Primo</Text>);
    layer?.showAnimatedModal(<Text>Secondo</Text>);
  });
  expect(screen.queryByText("Primo")).toBeNull();
  expect(screen.getByText("Secondo")).toBeTruthy();
  // covered: readers don't find it
  expect(screen.queryByText("App")).toBeNull();

  await act(async () => {
    layer?.showModal(<Text>Terzo</Text>);
    layer?.hideModal();
  });
  expect(screen.queryByText(/Secondo|Terzo/)).toBeNull();
  expect(screen.getByText("App")).toBeTruthy();

  await act(async () => layer?.showUntilRestart(<Text>Riavvia</Text>));
  expect(refused).toHaveBeenCalledWith(I18n.t("global.notStored"));
  await act(async () => layer?.showUntilRestart(<Text>Riavvia</Text>));
  expect(screen.getByText("App")).toBeTruthy();
  await act(async () => store(true));
  await act(async () => {
    layer?.hideModal();
    layer?.showModal(<Text>Quarto</Text>);
  });
  expect(screen.getByText("Riavvia")).toBeTruthy();
});

const Closable = () => {
  useHardwareBackButton(leave);
  return <Text>Testo</Text>;
};

it("back reaches what lies over the app, also in the window that it has for a reader", async () => {
  leave.mockClear();
  screenReaderState.set({ isEnabled: true });
  render(
    <LightModalProvider>
      <LightModalConsumer>
        {({ showModal }) => <Text onPress={() => showModal(<Closable />)}>Apri</Text>}
      </LightModalConsumer>
      <LightModalRoot />
    </LightModalProvider>
  );
  fireEvent.press(screen.getByText("Apri"));
  await screen.findByText("Testo");
  // the window hears of the press instead of the app
  act(screen.UNSAFE_getByType(Modal).props.onRequestClose);
  expect(leave).toHaveBeenCalledTimes(1);
  // nor does VoiceOver's gesture leave the window
  fireEvent(screen.getByText("Testo"), "accessibilityEscape");
  expect(leave).toHaveBeenCalledTimes(2);
  screenReaderState.set({ isEnabled: false });
});

const Covered = () => {
  const { showModal, hideModal } = useLightModal();
  const [isLocked, setIsLocked] = useState(false);
  return (
    <>
      <HeaderSecondLevel type="base" title="Pagina" />
      <Text onPress={() => showModal(<Text onPress={hideModal}>Chiudi</Text>)}>Apri</Text>
      <Text onPress={() => setIsLocked(!isLocked)}>Blocca</Text>
      {isLocked && <Lock />}
    </>
  );
};
const Lock = () => {
  useCoveringScreen();
  return null;
};

it("a page leads the reader once more after the unlock prompt, but not after a window that does so itself", async () => {
  const lead = jest.spyOn(screenReader, "lead");
  lead.mockClear();
  screenReaderState.set({ isEnabled: true });
  openScreen({ [ROUTES.MAIN]: Covered });
  expect(lead).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText("Apri"));
  fireEvent.press(await screen.findByText("Chiudi"));
  expect(screen.queryByText("Chiudi")).toBeNull();
  expect(lead).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText("Blocca"));
  fireEvent.press(screen.getByText("Blocca"));
  expect(lead).toHaveBeenCalledTimes(2);
  screenReaderState.set({ isEnabled: false });
});
