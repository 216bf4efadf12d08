import { NavigationContainer, StackActions } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, render } from "@testing-library/react-native";
import { useActorRef } from "@xstate/react";
import { useState } from "react";
import { setup } from "xstate";
import { ROUTES } from "@/app/store/routes";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { VarekOnboardingRoutes } from "@/features/varek/store/routes";
import { backThrough } from "./backThrough";
import { useHeldNavigator } from "./hooks";
import { NavigationService, navigationRef } from "./NavigationService";
import { PILE, type PlainScreen, type Screen, type ScreenList } from "./screens";

const {
  VAREK_ONBOARDING_MAIN: FLOW,
  VAREK_ONBOARDING_INITIATIVE_DETAILS: FIRST,
  VAREK_ONBOARDING_OMBRINACCEPTANCE: SECOND,
  VAREK_ONBOARDING_MULTI_SELF_DECLARATIONS: PAGES
} = VarekOnboardingRoutes;

const machine = setup({
  types: { events: {} as { type: "next" } | { type: "back" } },
  actions: { show: (_, _screen: PlainScreen) => undefined }
}).createMachine({
  initial: "first",
  states: {
    first: { entry: { type: "show", params: FIRST }, on: { next: "second" } },
    second: {
      entry: { type: "show", params: SECOND },
      on: { next: "page1", back: "first" }
    },
    page1: { entry: { type: "show", params: PAGES }, on: { next: "page2", back: "second" } },
    page2: { on: { next: "loading", back: "page1" } },
    loading: { on: { next: "second" } }
  }
});

const Blank = () => null;
const Stack = createStackNavigator<ScreenList>();
const steps: Array<string> = [];
let next: () => void;
let moves: ReturnType<typeof useHeldNavigator>;

const Flow = () => {
  moves = useHeldNavigator();
  const { show } = moves;
  const [provided] = useState(() =>
    machine.provide({ actions: { show: (_, screen) => show(screen) } })
  );
  const actor = useActorRef(provided, {}, ({ value }) => steps.push(value));
  next = () => actor.send({ type: "next" });
  return (
    <Stack.Navigator screenListeners={backThrough(actor)}>
      <Stack.Screen name={FIRST} component={Blank} />
      <Stack.Screen name={SECOND} component={Blank} />
      <Stack.Screen name={PAGES} component={Blank} />
    </Stack.Navigator>
  );
};

const inFront = () => navigationRef.getCurrentRoute()?.name;
const press = () => act(async () => navigationRef.goBack());
/** what the framework does at its end: it names the screen that was swiped away */
const swipe = () =>
  act(async () => {
    const state = navigationRef.getRootState()?.routes[1]?.state;
    const source = state?.routes.at(-1)?.key;
    navigationRef.dispatch({ ...StackActions.pop(), source, target: state?.key });
  });

const open = (...below: ReadonlyArray<Screen>) =>
  render(
    <NavigationContainer
      ref={navigationRef}
      onReady={NavigationService.setNavigationReady}
      initialState={{ routes: [...below, FLOW].map(name => ({ name })) }}
    >
      <Stack.Navigator screenOptions={{ animation: "none" }}>
        <Stack.Screen name={ROUTES.MAIN} component={Blank} />
        <Stack.Screen name={MESSAGES_ROUTES.MESSAGES_NAVIGATOR} component={Blank} />
        <Stack.Screen name={KESTO_ROUTES.MAIN} component={Blank} />
        <Stack.Screen name={BARCODE_SCAN} component={Blank} />
        <Stack.Screen name={FLOW} component={Flow} />
        <Stack.Screen name={ROUTES.WORKUNIT_GENERIC_FAILURE} component={Blank} />
      </Stack.Navigator>
    </NavigationContainer>
  );

const names = () => navigationRef.getRootState()?.routes.map(({ name }) => name);
const { MESSAGES_NAVIGATOR } = MESSAGES_ROUTES;
const { BARCODE_SCAN } = ROUTES;
it.each<[below: ReadonlyArray<Screen>, left: ReadonlyArray<Screen>]>([
  [[ROUTES.MAIN, MESSAGES_NAVIGATOR], [ROUTES.MAIN]],
  [
    [ROUTES.MAIN, KESTO_ROUTES.MAIN, MESSAGES_NAVIGATOR],
    [ROUTES.MAIN, KESTO_ROUTES.MAIN, MESSAGES_NAVIGATOR]
  ]
])("who closes a flow over %j is left with %j", async (below, left) => {
  for (const close of [() => moves.close(), () => NavigationService.close([FLOW])]) {
    const { unmount } = open(...below);
    await act(async () => close());
    expect(names()).toEqual(left);
    unmount();
  }
});

it.each<[below: ReadonlyArray<Screen>, left: ReadonlyArray<Screen>]>([
  [[BARCODE_SCAN, MESSAGES_NAVIGATOR], [MESSAGES_NAVIGATOR]],
  [
    [BARCODE_SCAN, KESTO_ROUTES.MAIN],
    [BARCODE_SCAN, KESTO_ROUTES.MAIN]
  ]
])(
  "who leaves a flow over %j, and the camera that led there, is left with %j",
  async (below, left) => {
    open(ROUTES.MAIN, ...below);
    await act(async () => moves.leaveWith([BARCODE_SCAN]));
    expect(names()).toEqual([ROUTES.MAIN, ...left]);
  }
);

const home = { screen: MESSAGES_ROUTES.MESSAGES_HOME };
it.each<[begun: ReadonlyArray<Screen>, left: ReadonlyArray<object>]>([
  [[], [{ name: ROUTES.MAIN, params: home }]],
  [
    [KESTO_ROUTES.MAIN],
    [{ name: ROUTES.MAIN }, { name: MESSAGES_NAVIGATOR }, { name: KESTO_ROUTES.MAIN }]
  ]
])("who ends a flow of several screens over %j is left with %j", async (begun, left) => {
  open(ROUTES.MAIN);
  const routes = [
    ...[ROUTES.MAIN, MESSAGES_NAVIGATOR, ...begun].map(name => ({ name })),
    { name: MESSAGES_NAVIGATOR, key: `${PILE}message` },
    { name: MESSAGES_NAVIGATOR },
    { name: FLOW }
  ];
  act(() => navigationRef.resetRoot({ routes, index: routes.length - 1 }));
  act(() => NavigationService.close([MESSAGES_NAVIGATOR, FLOW], home));
  // of arrays, the length counts too
  expect(navigationRef.getRootState()?.routes).toMatchObject(left);
});

it("an open flow comes to the front, and closes nothing that lies over it", async () => {
  open(ROUTES.MAIN);
  act(() => NavigationService.navigate(MESSAGES_NAVIGATOR));
  act(() => NavigationService.raise(FLOW, SECOND));
  expect(inFront()).toBe(MESSAGES_NAVIGATOR);
  act(() => NavigationService.raise(FLOW, FIRST));
  expect(inFront()).toBe(FIRST);
  await press();
  expect(inFront()).toBe(MESSAGES_NAVIGATOR);
});

it("header, key and swipe are one step of the machine each, and close its stack at the first", async () => {
  open(ROUTES.MAIN);
  act(() => next());
  act(() => next());
  act(() => next());
  steps.length = 0;
  await swipe();
  expect([inFront(), ...steps]).toEqual([PAGES, "page1"]);
  await swipe();
  expect([inFront(), ...steps]).toEqual([SECOND, "page1", "second"]);
  act(() => next());
  act(() => next());
  act(() => next());
  steps.length = 0;
  // it leads nowhere while the machine is at work
  await press();
  await swipe();
  expect([inFront(), ...steps]).toEqual([PAGES]);

  // what has opened above stays in front
  act(() => NavigationService.navigate(ROUTES.WORKUNIT_GENERIC_FAILURE));
  act(() => next());
  expect([inFront(), ...steps]).toEqual([ROUTES.WORKUNIT_GENERIC_FAILURE, "second"]);
  await press();
  expect(inFront()).toBe(SECOND);
  await press();
  expect([inFront(), ...steps]).toEqual([FIRST, "second", "first"]);
  await press();
  expect(inFront()).toBe(ROUTES.MAIN);
});
