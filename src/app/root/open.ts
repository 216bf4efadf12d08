/** In a browser: the phone itself, or the desk on which it lies. Neither loads the other's code. */
import { registerRootComponent } from "expo";

export const openApp = async () => {
  const isPhone = new URLSearchParams(window.location.search).has("phone");
  registerRootComponent(
    isPhone
      ? (await import("@/devtools/phone/Phone")).Phone
      : (await import("@/devtools/phone/Desk")).Desk
  );
};
