import { trackEuCovidCertificateActions } from "./analytics";
import { type EUCovidCertificate, euCovidCertificateGet } from "./store/euCovidCertActions";

jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  euCovidCertificateEnabled: true
}));

const { request, success, failure } = euCovidCertificateGet;
const headerData = { title: "", subTitle: "", logoUrl: "" };
const qrCode = { mimeType: "image/png", content: "12345" } as const;
const certificate = (value: EUCovidCertificate) =>
  success({ authCode: "code", kind: "success", value });
const nothing = { containsInfo: false, containsDetails: false, qrCodeLength: undefined };

it.each([
  [request("code"), "EUCOVIDCERT_REQUEST", undefined],
  [
    certificate({ kind: "valid", headerData, qrCode, markdownInfo: "a", markdownDetails: "b" }),
    "EUCOVIDCERT_SUCCESS",
    { containsInfo: true, containsDetails: true, qrCodeLength: 5 }
  ],
  [
    certificate({ kind: "valid", headerData, qrCode }),
    "EUCOVIDCERT_SUCCESS",
    { ...nothing, qrCodeLength: 5 }
  ],
  [
    certificate({ kind: "revoked", headerData, markdownInfo: "a" }),
    "EUCOVIDCERT_SUCCESS",
    { ...nothing, containsInfo: true }
  ],
  [success({ authCode: "code", kind: "notFound" }), "EUCOVIDCERT_SUCCESS", nothing],
  [failure({ authCode: "code", kind: "timeout" }), "EUCOVIDCERT_FAILURE", { reason: "timeout" }],
  [
    failure({ authCode: "code", kind: "generic", value: new Error("broken") }),
    "EUCOVIDCERT_FAILURE",
    { reason: "broken" }
  ]
])("%j is told as %s with %j", (action, event, properties) => {
  const track = jest.fn();
  trackEuCovidCertificateActions({ track } as never, action);
  expect(track.mock.calls).toEqual([[event, properties]]);
});
