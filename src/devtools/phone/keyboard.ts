/** What the keys of a keyboard do on a phone beyond what they do in a browser. */
import { reachable } from "./focus";

const steps: Readonly<Record<string, number>> = {
  ArrowRight: 1,
  ArrowDown: 1,
  ArrowLeft: -1,
  ArrowUp: -1
};

/** the closest box that holds more than this one */
const groupOf = (element: Element, selector: string): ReadonlyArray<HTMLElement> => {
  for (let box = element.parentElement; box; box = box.parentElement) {
    const members = reachable(selector, box);
    if (members.length > 1) {
      return members;
    }
  }
  return [];
};

/** Arrows only move through tabs and choices, since a choice may lead on at once; the space bar chooses. */
const onKeyDown = (event: KeyboardEvent) => {
  const { target, key } = event;
  const role = target instanceof HTMLElement && target.getAttribute("role");
  if (!role || event.defaultPrevented || event.altKey || event.ctrlKey || event.metaKey) {
    return;
  }
  const step = steps[key];
  if (step && (role === "tab" || role === "radio")) {
    const group = groupOf(target, `[role=${role}]`);
    const next = group[(group.indexOf(target) + step + group.length) % group.length];
    next?.focus();
  } else if (key === " " && ["tab", "radio", "checkbox"].includes(role)) {
    target.click();
  } else {
    return;
  }
  event.preventDefault();
};

const tellMouse = (target: HTMLElement, type: "mousedown" | "mouseup") => {
  const { left, top, width, height } = target.getBoundingClientRect();
  target.dispatchEvent(
    new MouseEvent(type, {
      bubbles: true,
      cancelable: true,
      buttons: type === "mousedown" ? 1 : 0,
      clientX: left + width / 2,
      clientY: top + height / 2
    })
  );
};

let pressed: HTMLElement | undefined;

/** Keys press the app's buttons as a finger does, so that one can also hold them. */
const press = (event: KeyboardEvent) => {
  const { target, key, repeat } = event;
  const isButton =
    target instanceof HTMLElement && target.matches("[role=button]:not([aria-disabled=true])");
  if (!isButton || (key !== "Enter" && key !== " ")) {
    return;
  }
  event.preventDefault();
  event.stopPropagation();
  if (!repeat && !pressed) {
    pressed = target;
    tellMouse(target, "mousedown");
  }
};

const release = (event: KeyboardEvent) => {
  if (pressed && (event.key === "Enter" || event.key === " ")) {
    event.preventDefault();
    tellMouse(pressed, "mouseup");
    pressed.click();
    pressed = undefined;
  }
};

export const followKeyboard = () => {
  window.addEventListener("keydown", press, { capture: true });
  window.addEventListener("keyup", release, { capture: true });
  // the key may be let go elsewhere
  window.addEventListener("blur", () => {
    pressed = undefined;
  });
  document.addEventListener("keydown", onKeyDown);
};
