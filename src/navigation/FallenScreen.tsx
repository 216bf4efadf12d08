/**
 * A screen that can't be drawn gives way to one that says so: React Native would end the app. What is open beside it
 * stays as it is, and the workers go on.
 */
import { CommonActions, type NavigationAction } from "@react-navigation/native";
import {
  Component,
  type PropsWithChildren,
  type ReactElement,
  useEffect,
  useLayoutEffect
} from "react";
import { reportFallenScreen } from "@/app/root/uncaughtErrors";
import { awaitedNavigators } from "@/app/store/routes";
import { I18n } from "@/i18n/engine";
import { splash } from "@/platform/splash";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

interface Screen {
  readonly route: { readonly name: string; readonly params?: object | undefined };
  readonly options: { readonly headerShown?: boolean | undefined };
  readonly navigation: {
    canGoBack(): boolean;
    goBack(): void;
    setOptions(options: { headerShown?: boolean | undefined }): void;
    dispatch(action: NavigationAction): void;
  };
}

/** The start waits for its answer: who left it would find an app that hasn't started. */
const isAwaited = ({ route }: Screen) => awaitedNavigators.some(name => name === route.name);

/** It may have fallen before it could name its header. */
const WithoutHeader = (screen: Screen & { readonly headerShown: boolean | undefined }) => {
  const { navigation, headerShown } = screen;
  useHardwareBackButton(() => isAwaited(screen));
  // the library clears the options of a screen that had been drawn only after the layout effects
  useEffect(() => navigation.setOptions({ headerShown: false }), [navigation]);
  // before the screen, drawn again, sets its own
  useLayoutEffect(() => () => navigation.setOptions({ headerShown }), [navigation, headerShown]);
  return null;
};

type GuardProps = PropsWithChildren<{
  /** none around the whole app */
  screen?: Screen;
}>;

interface GuardState {
  readonly hasFallen: boolean;
  readonly params?: object | undefined;
}

export class FallenScreenGuard extends Component<GuardProps, GuardState> {
  override state: GuardState = { hasFallen: false };

  /** before the screen has set its own: tried again, it begins with this */
  private readonly headerShown = this.props.screen?.options.headerShown;

  static getDerivedStateFromError() {
    return { hasFallen: true };
  }

  /** Led to something else, such as the next message, the screen begins anew. */
  static getDerivedStateFromProps({ screen }: GuardProps, { params }: GuardState) {
    return screen && screen.route.params !== params
      ? { hasFallen: false, params: screen.route.params }
      : null;
  }

  override componentDidCatch(error: unknown) {
    splash.hide();
    reportFallenScreen(error);
  }

  private readonly retry = () => {
    const { screen } = this.props;
    if (screen) {
      // gives new parameters: a stack in the screen opens where they lead, but only once for the same object
      screen.navigation.dispatch(CommonActions.setParams({}));
    } else {
      this.setState({ hasFallen: false });
    }
  };

  override render() {
    const { children, screen } = this.props;
    if (!this.state.hasFallen) {
      return children;
    }
    return (
      <OperationResultScreenContent
        pictogram="umbrellaNew"
        title={I18n.t("global.jserror.title")}
        action={{ label: I18n.t("global.buttons.retry"), onPress: this.retry }}
        secondaryAction={
          screen?.navigation.canGoBack() && !isAwaited(screen)
            ? { label: I18n.t("global.buttons.close"), onPress: () => screen.navigation.goBack() }
            : undefined
        }
      >
        {screen && <WithoutHeader {...screen} headerShown={this.headerShown} />}
      </OperationResultScreenContent>
    );
  }
}

/** The `screenLayout` of a navigator. */
export const guardedScreen = ({
  children,
  ...screen
}: Screen & { readonly children: ReactElement }) => (
  <FallenScreenGuard screen={screen}>{children}</FallenScreenGuard>
);
