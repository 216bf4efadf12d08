/** How workers wait for the citizen, who may have gone elsewhere meanwhile. */
import { eventChannel } from "redux-saga";
import { call, type SagaGenerator, take } from "typed-redux-saga";
import { NavigationService } from "@/navigation/service/NavigationService";
import type { Screen } from "@/navigation/service/screens";

function* untilScreens(areSo: () => boolean): SagaGenerator<void> {
  const changes = eventChannel<true>(emit =>
    NavigationService.getNavigator().addListener("state", () => emit(true))
  );
  try {
    while (!areSo()) {
      yield* take(changes);
    }
  } finally {
    changes.close();
  }
}

/** Until a screen is there, in front or covered. */
export function* screenOpened(name: Screen): SagaGenerator<void> {
  yield* call(untilScreens, () => NavigationService.isOpen(name));
}

/** Until a screen, open or about to be, is gone: by a way back, a link, or whatever took it away. */
export function* screenClosed(name: Screen): SagaGenerator<void> {
  yield* call(screenOpened, name);
  yield* call(untilScreens, () => !NavigationService.isOpen(name));
}

/** Until nothing covers the screen. */
export function* screenInFront(name: Screen): SagaGenerator<void> {
  yield* call(untilScreens, () => NavigationService.getCurrentRouteName() === name);
}
