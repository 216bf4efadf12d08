import {
  getNotificationStatusInfo,
  notificationStatusToTimelineStatus
} from "./notificationStatus";

it.each([
  ["VIEWED", "Avvenuto accesso", "viewed"],
  ["DELIVERED", "Consegnata", "default"],
  ["toString", "toString", "default"]
])(
  "a notification's state is told in words, an unknown one as it came: %s",
  (status, text, kind) => {
    expect([getNotificationStatusInfo(status), notificationStatusToTimelineStatus(status)]).toEqual(
      [text, kind]
    );
  }
);
