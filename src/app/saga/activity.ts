import { select, take } from "typed-redux-saga";
import { applicationChangeState } from "@/app/store/applicationActions";
import { appCurrentStateSelector } from "@/app/store/appState";

/** Phones stop an app that isn't in front, and its requests fail. */
export function* untilActive() {
  while ((yield* select(appCurrentStateSelector)) !== "active") {
    yield* take(applicationChangeState);
  }
}
