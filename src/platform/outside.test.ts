/** What the simulated phone shares with the world around the app: calendar, notifications, other apps. */
import { calendar, calendarState } from "@/platform/calendar";
import { fromAndroidDays, toAndroidDays, wholeDays } from "@/platform/calendarDays";
import { files } from "@/platform/files";
import { launchUrl, links, shownOutside } from "@/platform/links";
import { permissionState } from "@/platform/permissions";
import { deliverNotification, notices, push, tapNotification } from "@/platform/push";
import { answerShareSheet, downloads, shareSheet, shareSheetState } from "@/platform/share";
import { changeSettings, moveAppTo, resetPhone } from "@/platform/simulated/phone";
import type { PushNotification } from "@/platform/types";

beforeEach(resetPhone);

describe("the calendar", () => {
  const dueDate = new Date(2026, 2, 29, 0, 30);
  const add = (calendarId: string) =>
    calendar.saveEvent("Tari", { calendarId, startDate: dueDate, endDate: dueDate, allDay: true });

  test("keeps a whole day where the phone is", async () => {
    await calendar.requestPermission();
    const id = await add("personal");
    const [event] = await calendar.eventsBetween(new Date(2026, 2, 28, 0, 30), dueDate);
    expect(event).toMatchObject({ id, title: "Tari" });
    expect(new Date(event?.endDate ?? "").getDay()).toBe(dueDate.getDay());
    expect(await calendar.eventsBetween(new Date(2026, 2, 30), new Date(2026, 2, 31))).toEqual([]);
    expect(await calendar.removeEvent(id)).toBe(true);
    expect(await calendar.findEvent(id)).toBeUndefined();
  });

  test("refuses without a permission, and calendars that can't change", async () => {
    await expect(add("personal")).rejects.toThrow("may not be used");
    permissionState.update(state => ({ ...state, answer: "never_ask_again" }));
    expect(await calendar.requestPermission()).toBe("denied");
    permissionState.update(state => ({ ...state, answer: "granted" }));
    expect(await calendar.requestPermission()).toBe("denied");
    calendarState.update(state => ({ ...state, permission: "authorized" }));
    await expect(add("holidays")).rejects.toThrow("takes no events");
  });

  test("Android's way of keeping days is undone", () => {
    const days = { start: dueDate, end: new Date(2026, 2, 30, 23) };
    const kept = toAndroidDays(days);
    expect([kept.start.toISOString(), kept.end.toISOString()]).toEqual([
      "2026-03-29T00:00:00.000Z",
      "2026-03-31T00:00:00.000Z"
    ]);
    expect(fromAndroidDays(kept)).toEqual(wholeDays(days));
  });
});

describe("a notification", () => {
  const content = { title: "Zelvo", message: "Nuovo messaggio", payload: { message_id: "A" } };
  const listen = () => {
    const heard: Array<PushNotification> = [];
    push.configure({ onRegister: () => undefined, onNotification: one => heard.push(one) });
    return heard;
  };
  const newest = () => notices.get().at(-1)?.id ?? "";

  test("shows only when it may, and its tap tells how it came", async () => {
    const heard = listen();
    expect(deliverNotification(content)).toBe(false);
    await push.requestPermission();
    moveAppTo("background");
    expect(deliverNotification(content)).toBe(true);
    moveAppTo("active");
    tapNotification(newest());
    const came = { payload: content.payload, foreground: false };
    expect(heard).toEqual([
      { ...came, userInteraction: false },
      { ...came, userInteraction: true }
    ]);
    expect(notices.get()).toEqual([]);
  });

  test("that came while the app was open leads back to it once it was left", async () => {
    const heard = listen();
    await push.requestPermission();
    for (const wasLeft of [false, true]) {
      moveAppTo("active");
      deliverNotification(content);
      if (wasLeft) {
        moveAppTo("background");
      }
      tapNotification(newest());
      expect(heard.at(-1)).toMatchObject({ foreground: !wasLeft, userInteraction: true });
    }
  });

  test("that started the app is told once, as soon as the app listens", async () => {
    await push.requestPermission();
    deliverNotification(content);
    tapNotification(newest());
    expect(listen()).toMatchObject([{ foreground: false, userInteraction: true }]);
    expect(listen()).toEqual([]);
  });
});

test("the link that started the app stays known until the next start", async () => {
  expect(await links.initialUrl()).toBeNull();
  launchUrl.set("zelvoit://main/messages");
  expect([await links.initialUrl(), await links.initialUrl()]).toEqual([
    "zelvoit://main/messages",
    "zelvoit://main/messages"
  ]);
  expect(launchUrl.get()).toBeNull();
});

test("a cancelled share fails only when asked to, where the phone tells, a missing file always", async () => {
  const cancel = async (failOnCancel: boolean) => {
    const answer = shareSheet.open({ message: "Ciao", failOnCancel });
    expect(shareSheetState.get()).toMatchObject({ message: "Ciao" });
    answerShareSheet(false);
    return answer;
  };
  expect(await cancel(true)).toMatchObject({ success: true });
  changeSettings({ os: "ios" });
  expect(await cancel(false)).toMatchObject({ success: false });
  await expect(cancel(true)).rejects.toThrow();
  await expect(shareSheet.open({ url: "file:///phone/none.pdf" })).rejects.toThrow("doesn't exist");

  await files.writeText("/phone/a.pdf", "%PDF-");
  await shareSheet.openInOtherApp("/phone/a.pdf", "application/pdf");
  expect(shownOutside.get()).toBe("file:///phone/a.pdf");
  await expect(shareSheet.openInOtherApp("/phone/none.pdf", "")).rejects.toThrow("doesn't exist");
  await shareSheet.copyToDownloads("/phone/a.pdf", "Avviso.pdf", "application/pdf");
  expect(downloads.get()).toEqual([{ name: "Avviso.pdf", mimeType: "application/pdf" }]);
});
