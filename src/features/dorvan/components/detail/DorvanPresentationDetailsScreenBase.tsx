/** The scrolling frame of a document's page. Scrolling moves values only, and draws nothing anew. */
import type { PropsWithChildren } from "react";
import Animated, {
  Easing,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming
} from "react-native-reanimated";
import type { ButtonSolidProps } from "@/design/Button";
import { buttonSolidHeight } from "@/design/constants";
import { useBottomMargins } from "@/design/footerMeasurements";
import { GradientBottomActions } from "@/design/GradientScrollView";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import { getHeaderPropsByCredentialType } from "@/features/dorvan/credentialLooks";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";

/** Scrolling comes to rest here or at the top. */
const SNAP_OFFSET = 88;
const CONTENT_END_MARGIN = 32;
const FADE = { duration: 200, easing: Easing.ease };

interface DorvanPresentationDetailsScreenBaseProps {
  credential: StoredCredential;
  /** the action that floats over the end */
  ctaProps?: ButtonSolidProps;
}

export const DorvanPresentationDetailsScreenBase = ({
  credential,
  ctaProps,
  children
}: PropsWithChildren<DorvanPresentationDetailsScreenBaseProps>) => {
  const scroll = useAnimatedRef<Animated.ScrollView>();
  const contentOffsetY = useSharedValue(0);
  const gradientOpacity = useSharedValue(1);
  const { bottomMargin } = useBottomMargins(false);

  useHeaderSecondLevel({
    transparent: true,
    scrollValues: { triggerOffset: SNAP_OFFSET, contentOffsetY },
    enableDiscreteTransition: true,
    animatedRef: scroll,
    ...getHeaderPropsByCredentialType(credential.credentialType)
  });

  const onScroll = useAnimatedScrollHandler(({ contentOffset, layoutMeasurement, contentSize }) => {
    contentOffsetY.set(contentOffset.y);
    const isEnd =
      Math.floor(layoutMeasurement.height + contentOffset.y) >= Math.floor(contentSize.height);
    gradientOpacity.set(isEnd ? 0 : 1);
  });
  const gradient = useAnimatedStyle(() => ({ opacity: withTiming(gradientOpacity.value, FADE) }));

  return (
    <>
      <Animated.ScrollView
        ref={scroll}
        onScroll={onScroll}
        scrollEventThrottle={16}
        snapToOffsets={[0, SNAP_OFFSET]}
        snapToEnd={false}
        decelerationRate="normal"
        contentContainerStyle={{
          paddingBottom: bottomMargin + buttonSolidHeight + CONTENT_END_MARGIN
        }}
      >
        {children}
      </Animated.ScrollView>
      {ctaProps && (
        <GradientBottomActions
          primaryActionProps={ctaProps}
          transitionAnimStyle={gradient}
          dimensions={{
            bottomMargin,
            extraBottomMargin: 0,
            gradientAreaHeight: bottomMargin + buttonSolidHeight + 80,
            spaceBetweenActions: 24,
            safeBackgroundHeight: bottomMargin
          }}
        />
      )}
    </>
  );
};
