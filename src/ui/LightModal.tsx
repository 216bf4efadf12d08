/** One piece of content over the whole app, without a screen of its own. */
import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  useContext,
  useMemo,
  useRef,
  useState
} from "react";
import { Dimensions, Modal, StyleSheet, View, type ViewStyle } from "react-native";
import Animated, {
  type AnimatedStyle,
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming
} from "react-native-reanimated";
import { ZelvoStyles } from "@/design/constants";
import { ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";
import { backButton } from "@/platform/backButton";
import { SafeArea } from "@/platform/SafeArea";
import { isScreenReaderEnabled } from "./accessibility";
import { useCoveringScreen } from "./PressGround";
import { Ground } from "./sheets/SheetGround";

const { width, height } = Dimensions.get("window");

type Transform = NonNullable<ViewStyle["transform"]>;
/** Where the content stands while its entry goes from 0 to 1. */
type EntryAnimation = (progress: number) => Transform;

const shift = (axis: "translateX" | "translateY", from: number): EntryAnimation => {
  return progress => {
    "worklet";
    const way = interpolate(progress, [0, 1], [from, 0]);
    return axis === "translateX" ? [{ translateX: way }] : [{ translateY: way }];
  };
};
export const RightLeftAnimation = shift("translateX", width);
/** @public */
export const LeftRightAnimation = shift("translateX", -width);
export const BottomTopAnimation = shift("translateY", height);
/** @public */
export const TopBottomAnimation = shift("translateY", -height);
/** @public */
export const ScaleAnimation: EntryAnimation = progress => {
  "worklet";
  return [{ scale: interpolate(progress, [0, 1], [0.5, 1]) }];
};

interface LightModal {
  readonly component: ReactNode;
  readonly showModal: (content: ReactNode) => void;
  readonly showModalFadeInAnimation: (content: ReactNode) => void;
  readonly showAnimatedModal: (content: ReactNode, animation?: EntryAnimation) => void;
  /**
   * Shows the content once the settings are stored, so that they outlast the restart; if they can't be, the citizen
   * is told so instead. From then on nothing hides or replaces it.
   */
  readonly showUntilRestart: (content: ReactNode) => void;
  readonly hideModal: () => void;
  /** runs after each removal, until another is set */
  readonly onHiddenModal: () => void;
  readonly setOnHiddenModal: (callback: () => void) => void;
}

const nothing = () => undefined;

export const LightModalContext = createContext<LightModal>({
  component: null,
  showModal: nothing,
  showModalFadeInAnimation: nothing,
  showAnimatedModal: nothing,
  showUntilRestart: nothing,
  hideModal: nothing,
  onHiddenModal: nothing,
  setOnHiddenModal: nothing
});
export const LightModalConsumer = LightModalContext.Consumer;
export const useLightModal = () => useContext(LightModalContext);

const DURATION_MS = 250;

const Layer = ({
  isWindow,
  style,
  children
}: PropsWithChildren<{ isWindow: boolean; style?: AnimatedStyle<ViewStyle> }>) => {
  useCoveringScreen(isWindow);
  return (
    <Animated.View style={[styles.layer, style]}>
      {isWindow ? (
        <Modal onRequestClose={backButton.press}>
          {/* VoiceOver's gesture for "back" doesn't leave the window */}
          <View style={ZelvoStyles.flex} onAccessibilityEscape={backButton.press}>
            <SafeArea>{children}</SafeArea>
          </View>
        </Modal>
      ) : (
        children
      )}
    </Animated.View>
  );
};

const FadingLayer = (
  props: PropsWithChildren<{ isWindow: boolean; progress: SharedValue<number> }>
) => {
  const { progress } = props;
  const style = useAnimatedStyle(() => ({ opacity: progress.value }));
  return <Layer {...props} style={style} />;
};

const MovingLayer = (
  props: PropsWithChildren<{
    isWindow: boolean;
    progress: SharedValue<number>;
    animation: EntryAnimation;
  }>
) => {
  const { progress, animation } = props;
  const style = useAnimatedStyle(() => ({ transform: animation(progress.value) }));
  return <Layer {...props} style={style} />;
};

const atOnce = () => Promise.resolve(true);

interface ProviderProps {
  /** whether the phone holds the settings as they are now */
  readonly settingsSaved?: () => Promise<boolean>;
}

export const LightModalProvider = ({
  settingsSaved = atOnce,
  children
}: PropsWithChildren<ProviderProps>) => {
  const [component, setComponent] = useState<ReactNode>(null);
  const [onHiddenModal, setOnHiddenModal] = useState<() => void>(() => nothing);
  const onHidden = useRef<() => void>(nothing);
  const progress = useSharedValue(0);
  // the number of the newest call: what an earlier one has waited for comes too late
  const lastCall = useRef(0);
  const isFinal = useRef(false);

  const operations = useMemo(() => {
    const show = (layer: (isWindow: boolean) => ReactNode, enter: () => void = nothing) => {
      if (isFinal.current) {
        return;
      }
      const call = ++lastCall.current;
      void isScreenReaderEnabled().then(isWindow => {
        if (call === lastCall.current) {
          progress.set(0);
          setComponent(layer(isWindow));
          enter();
        }
      });
    };
    const showModal = (content: ReactNode) =>
      show(isWindow => <Layer isWindow={isWindow}>{content}</Layer>);
    return {
      showModal,
      showModalFadeInAnimation: (content: ReactNode) =>
        show(
          isWindow => (
            <FadingLayer isWindow={isWindow} progress={progress}>
              {content}
            </FadingLayer>
          ),
          () => progress.set(withTiming(1, { duration: DURATION_MS }))
        ),
      showAnimatedModal: (content: ReactNode, animation: EntryAnimation = RightLeftAnimation) =>
        show(
          isWindow => (
            <MovingLayer isWindow={isWindow} progress={progress} animation={animation}>
              {content}
            </MovingLayer>
          ),
          () => progress.set(withTiming(1, { duration: DURATION_MS, easing: Easing.linear }))
        ),
      showUntilRestart: (content: ReactNode) => {
        void settingsSaved().then(areSaved => {
          if (areSaved) {
            showModal(content);
            isFinal.current = true;
          } else {
            ZelvoToast.error(I18n.t("global.notStored"));
          }
        });
      },
      hideModal: () => {
        if (isFinal.current) {
          return;
        }
        lastCall.current++;
        progress.set(0);
        setComponent(null);
        onHidden.current();
      },
      setOnHiddenModal: (callback: () => void) => {
        onHidden.current = callback;
        setOnHiddenModal(() => callback);
      }
    };
  }, [progress, settingsSaved]);
  const value = useMemo(
    () => ({ ...operations, component, onHiddenModal }),
    [operations, component, onHiddenModal]
  );
  return <LightModalContext.Provider value={value}>{children}</LightModalContext.Provider>;
};

/** What the layer covers. */
export const LightModalGround = ({ children }: PropsWithChildren) => (
  <Ground isCovered={Boolean(useLightModal().component)}>{children}</Ground>
);

export const LightModalRoot = () => useLightModal().component;

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1000 }
});
