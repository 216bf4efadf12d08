import type { ParamListBase } from "@react-navigation/native";
import type { StackNavigationOptions, StackNavigationProp } from "@react-navigation/stack";

const atOnce = { animation: "timing", config: { duration: 0 } } as const;

/** No animation over a screen that only waited, whose words would shine through. Over others it slides in. */
export const comesAtOnce = ({
  navigation
}: {
  readonly navigation: Pick<StackNavigationProp<ParamListBase>, "getState">;
}): StackNavigationOptions =>
  navigation.getState().routes.length > 1
    ? {}
    : { transitionSpec: { open: atOnce, close: atOnce } };
