import type { ParamListBase } from "@react-navigation/native";
import type { StackNavigationOptions, StackNavigationProp } from "@react-navigation/stack";

const atOnce = { animation: "timing", config: { duration: 0 } } as const;

/** For a screen that takes the place of one that only waits, whose words would shine through. Over others it moves. */
export const comesAtOnce = ({
  navigation
}: {
  readonly navigation: Pick<StackNavigationProp<ParamListBase>, "getState">;
}): StackNavigationOptions =>
  navigation.getState().routes.length > 1
    ? {}
    : { transitionSpec: { open: atOnce, close: atOnce } };
