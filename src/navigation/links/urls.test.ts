import { isHttp, isZELVOIT } from "./urls";

test.each([
  [" HTTPS://comune.example", true, false],
  ["zelvoit://main/messages?next=https://comune.example", false, true],
  ["tel:899123456?x=https://comune.example", false, false],
  ["sms:899123456?body=zelvoit://main", false, false]
])("%s is a web page: %s, the app's own: %s", (url, isWebPage, isOwn) => {
  expect([isHttp(url), isZELVOIT(url)]).toEqual([isWebPage, isOwn]);
});
