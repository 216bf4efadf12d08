/** In a browser: the phone itself, or the desk on which it lies. None loads the others' code. */
import { registerRootComponent } from "expo";

const chooseRoot = async () => {
  const address = new URLSearchParams(window.location.search);
  if (__DEV__ && address.has("components")) {
    return (await import("@/devtools/components/ComponentsPage")).ComponentsPage;
  }
  return address.has("phone")
    ? (await import("@/devtools/phone/Phone")).Phone
    : (await import("@/devtools/desk/Desk")).Desk;
};

export const openApp = async () => registerRootComponent(await chooseRoot());
