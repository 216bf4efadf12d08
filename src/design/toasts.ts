/**
 * Short messages over the current screen. Whoever runs into something raises them, also before there is any
 * screen: they wait for the layer that draws them.
 */
export type ToastVariant = "error" | "warning" | "info" | "success";

export interface Toast {
  readonly id: number;
  readonly message: string;
  readonly variant?: ToastVariant;
}

let toasts: ReadonlyArray<Toast> = [];
let lastId = 0;
const listeners = new Set<() => void>();

const change = (next: ReadonlyArray<Toast>) => {
  toasts = next;
  for (const listener of listeners) {
    listener();
  }
};

const raise = (variant?: ToastVariant) => (message: string) => {
  // several workers often meet the same failure: it is told once, and anew
  const others = toasts.filter(toast => toast.message !== message || toast.variant !== variant);
  change([...others, { id: ++lastId, message, variant }]);
};

export const ZelvoToast = {
  show: raise(),
  success: raise("success"),
  error: raise("error"),
  info: raise("info"),
  warning: raise("warning"),
  hideAll: () => change([])
};

/** For the layer that draws them. */
export const shownToasts = {
  get: () => toasts,
  subscribe: (listener: () => void) => {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  hide: (id: number) => change(toasts.filter(toast => toast.id !== id))
};
