/** What the headers of screens share. */
import { Fragment, type RefObject, useEffect, useEffectEvent, useRef } from "react";
import { useDerivedValue, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton, type IconButtonProps } from "@/design/IconButton";
import { useIsInSight } from "@/design/inSight";
import { alertEdgeToEdgeInsetTransitionConfig } from "@/design/motion";
import { usePagePlace } from "@/design/pages";
import { HSpacer } from "@/design/Spacers";
import { screenReader } from "@/platform/screenReader";

export type HeaderAction = Omit<IconButtonProps, "color">;

/** By type: which actions show. The first stands at the screen's edge. */
export type HeaderActions =
  | { readonly type: "base" }
  | { readonly type: "singleAction"; readonly firstAction: HeaderAction }
  | {
      readonly type: "twoActions";
      readonly firstAction: HeaderAction;
      readonly secondAction: HeaderAction;
    }
  | {
      readonly type: "threeActions";
      readonly firstAction: HeaderAction;
      readonly secondAction: HeaderAction;
      readonly thirdAction: HeaderAction;
    };

const actionsOf = (header: HeaderActions): ReadonlyArray<HeaderAction> => {
  switch (header.type) {
    case "base":
      return [];
    case "singleAction":
      return [header.firstAction];
    case "twoActions":
      return [header.secondAction, header.firstAction];
    case "threeActions":
      return [header.thirdAction, header.secondAction, header.firstAction];
  }
};

export const HeaderButtons = ({
  header,
  color
}: {
  header: HeaderActions;
  color: IconButtonProps["color"];
}) =>
  actionsOf(header).map((action, index) => (
    <Fragment key={action.icon}>
      {index > 0 && <HSpacer size={16} />}
      <IconButton {...action} color={color} />
    </Fragment>
  ));

/** The phone's upper edge, unless something above the header already keeps clear of it. */
export const useTopSpacing = (ignoreSafeAreaMargin: boolean) => {
  const { top } = useSafeAreaInsets();
  const target = ignoreSafeAreaMargin ? 0 : top;
  return useDerivedValue(() => withTiming(target, alertEdgeToEdgeInsetTransitionConfig), [target]);
};

const nothing = () => undefined;

/**
 * A page is read from its title on, whenever it comes to the front. While it stays there, only another title moves
 * the reader again.
 */
export const useReadFrom = (
  element: RefObject<unknown>,
  title: unknown,
  onRead: () => void = nothing
) => {
  const place = usePagePlace();
  const isInSight = useIsInSight();
  const lastPlace = useRef(place);
  const lastRead = useRef<unknown>(undefined);
  const tell = useEffectEvent(onRead);
  useEffect(() => {
    const wasBelowWindow = lastPlace.current === "below a window";
    lastPlace.current = place;
    if (!title || !isInSight) {
      return undefined;
    }
    if (place === undefined) {
      // nothing to wait for: a sheet leads the reader to its header again once it has risen
      screenReader.focus(element.current);
      tell();
      return undefined;
    }
    const isBack = lastRead.current === title;
    lastRead.current = title;
    return isBack && wasBelowWindow ? undefined : screenReader.lead(element, isBack, () => tell());
  }, [element, title, place, isInSight]);
};
