import * as O from "fp-ts/Option";
import { mariaRossi } from "@/../backends/data/citizens";
import { logIn, switchOn } from "@/../tests/launchedApp";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { reloadAllMessages } from "@/features/messages/store/messagesActions";
import { logoutRequest } from "@/session/store/authenticationActions";

it.each([
  ["", undefined],
  [", whatever the backend answers", { path: "/logout", kind: "status", status: 500 } as const]
])(
  "a logout deletes the device's key, the messages and the web pages' cookies%s",
  async (_, fault) => {
    const phone = await switchOn();
    const app = await phone.launch();
    await logIn(app);
    app.dispatch(reloadAllMessages.request({ pageSize: 12, filter: {}, fromUserAction: false }));
    await app.until(() => app.events.includes("MESSAGES_RELOAD_SUCCESS"));
    const { keyStore }: typeof import("@/platform/keyStore") = require("@/platform/keyStore");
    const keyTag = O.toUndefined(app.store.getState().lollipop.keyTag) ?? "";
    const [message] = phone.backend.state.citizens.get(mariaRossi)?.messages ?? [];
    const isMessageHeld = () => JSON.stringify(app.store.getState()).includes(message?.id ?? "");
    await expect(keyStore.getPublicKey(keyTag)).resolves.toBeDefined();
    expect(isMessageHeld()).toBe(true);

    const { loginSession }: typeof import("@/platform/loginSession") =
      require("@/platform/loginSession");
    const clearCookies = jest.spyOn(loginSession, "clearCookies");
    if (fault) {
      phone.backend.addFault(fault);
    }
    app.dispatch(logoutRequest({ withApiCall: true }));
    await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    await expect(keyStore.getPublicKey(keyTag)).rejects.toThrow();
    expect(isMessageHeld()).toBe(false);
    expect(clearCookies).toHaveBeenCalledTimes(1);
    await phone.off();
  }
);
