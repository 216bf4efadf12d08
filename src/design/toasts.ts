/**
 * Short messages over the current screen. Whoever runs into something raises them, also before there is any
 * screen: they wait for the layer that draws them.
 */
import { observable } from "@/core/observable";

export type ToastVariant = "error" | "warning" | "info" | "success";

export interface Toast {
  readonly id: number;
  readonly message: string;
  readonly variant?: ToastVariant;
}

const toasts = observable<ReadonlyArray<Toast>>([]);
const none: ReadonlyArray<Toast> = [];
let isHeld = false;
let lastId = 0;

const raise = (variant?: ToastVariant) => (message: string) => {
  // several workers often meet the same failure: it is told once, and anew
  const others = toasts
    .get()
    .filter(toast => toast.message !== message || toast.variant !== variant);
  toasts.set([...others, { id: ++lastId, message, variant }]);
};

export const ZelvoToast = {
  show: raise(),
  success: raise("success"),
  error: raise("error"),
  info: raise("info"),
  warning: raise("warning"),
  hideAll: () => toasts.set([])
};

export const useZelvoToast = () => ZelvoToast;

/** While the citizen can't read them, or has yet to unlock the app. Each then has its whole time. */
export const holdToasts = (next: boolean) => {
  if (next !== isHeld) {
    isHeld = next;
    toasts.set(toasts.get());
  }
};

/** For the layer that draws them. */
export const shownToasts = {
  get: () => (isHeld ? none : toasts.get()),
  subscribe: toasts.subscribe,
  hide: (id: number) => toasts.set(toasts.get().filter(toast => toast.id !== id))
};
