import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import * as E from "fp-ts/Either";
import type { ReactNode } from "react";
import { initialContent, statusDocument } from "@/../backends/data/status";
import { openScreen } from "@/../tests/openScreen";
import { BackendStatus } from "@/api/content/backendStatus";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { ROUTES } from "@/app/store/routes";
import { DeferredPromise } from "@/core/deferred";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import { PaymentsBarcodeRoutes } from "@/features/barcodes/store/routes";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { paymentInitializeState } from "@/features/paymentManager/store/paymentsActions";
import { initPaymentStateAction } from "@/features/payments/store/checkoutActions";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import { ZELVO_UNIVERSAL_LINK_PREFIX } from "@/navigation/links/urls";
import { navigationRef } from "@/navigation/service/NavigationService";
import { cameraState } from "@/platform/camera";
import type { CameraViewProps, SeenCode } from "@/platform/cameraTypes";
import { filePickers } from "@/platform/filePickers";
import { pictureReader } from "@/platform/pictureReader";
import { alerts } from "@/platform/simulated/alerts";
import type { PictureCodes } from "@/platform/types";
import { BarcodeScanScreen } from "./BarcodeScanScreen";

const mockCamera: { view?: CameraViewProps } = {};
jest.mock("@/platform/CameraView", () => ({
  useBackCamera: () => ({ hasTorch: true }),
  CameraView: (view: CameraViewProps) => {
    mockCamera.view = view;
    return null;
  }
}));

jest.mock("@/features/barcodes/components/CameraMarker", () => ({
  AnimatedCameraMarker: () => null,
  LoadingMarkerComponent: () => null
}));
jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  kestoEnabled: true,
  scanAdditionalBarcodesEnabled: true
}));

/** A sheet that always lies open: the real one needs a screen that measures. */
jest.mock("@/ui/sheets/bottomSheet", () => ({
  useZelvoBottomSheetAutoresizableModal: ({ component }: { component: ReactNode }) => ({
    present: () => undefined,
    dismiss: () => undefined,
    bottomSheet: component
  })
}));

const notice = (serial: number) => `TALLIX|002|3010000000000000${serial}|80000000001|6140`;
const rptId = (serial: number) => `800000000013010000000000000${serial}`;
const postal = `codfase=NBPA;18301000000000000011${"12000010203040"}10000000614038961P180000000001`;
const signature = `${ZELVO_UNIVERSAL_LINK_PREFIX}/kesto/main?signatureRequestId=01ABC`;

/** The citizen scans, with everything switched on, or nothing. */
const open = (isOn = true) => {
  cameraState.update(state => ({ ...state, permission: "granted" }));
  ZelvoToast.hideAll();
  const status = BackendStatus.decode(statusDocument("http://localhost", initialContent));
  return openScreen(
    {
      [ROUTES.BARCODE_SCAN]: BarcodeScanScreen,
      [ROUTES.MAIN]: undefined,
      [PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR]: undefined,
      [PaymentsBarcodeRoutes.PAYMENT_BARCODE_NAVIGATOR]: undefined,
      [KESTO_ROUTES.MAIN]: undefined
    },
    {
      over: ROUTES.MAIN,
      earlier: isOn && E.isRight(status) ? [backendStatusLoadSuccess(status.right)] : []
    }
  ).dispatched;
};

const seeAll = (...codes: ReadonlyArray<SeenCode>) => act(() => mockCamera.view?.onCodes(codes));
const see = (value: string, type: SeenCode["type"] = "qr") => seeAll({ type, value });
const toasts = () => shownToasts.get().map(({ message }) => message);
const unknownCode = I18n.t("barcodeScan.error");

it.each([
  ["qr", notice(11), "qrcode_scan"],
  ["data-matrix", postal, "poste_datamatrix_scan"]
] as const)("a notice's code (%s) opens its payment", (type, text, startOrigin) => {
  const dispatched = open();
  see(text, type);
  expect(dispatched).toMatchObject([
    { type: paymentInitializeState.type },
    initPaymentStateAction({ onSuccess: "showTransaction", startOrigin })
  ]);
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR,
    params: {
      screen: PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_DETAIL,
      params: { rptId: rptId(11) }
    }
  });
});

it("several notices before the camera are there to choose from, each once", () => {
  open();
  seeAll(
    { type: "data-matrix", value: postal },
    { type: "qr", value: "https://comune.example" },
    { type: "qr", value: notice(11) },
    { type: "qr", value: notice(12) }
  );
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: PaymentsBarcodeRoutes.PAYMENT_BARCODE_NAVIGATOR,
    params: {
      screen: PaymentsBarcodeRoutes.PAYMENT_BARCODE_CHOICE,
      params: { barcodes: [{ format: "QR_CODE" }, { format: "QR_CODE" }] }
    }
  });
});

it.each([
  [true, { name: KESTO_ROUTES.MAIN, params: { params: { signatureRequestId: "01ABC" } } }, []],
  [false, { name: ROUTES.BARCODE_SCAN }, [unknownCode]]
])("a document to sign, signing switched on: %s", (isOn, route, told) => {
  open(isOn);
  see(signature);
  expect([navigationRef.getCurrentRoute(), toasts()]).toMatchObject([route, told]);
});

/** A photo was chosen; what it holds isn't known yet. */
const upload = async (texts = [notice(11), signature, notice(12)]) => {
  const { e1: codes, e2: find } = DeferredPromise<PictureCodes>();
  const detect = jest.spyOn(pictureReader, "detectCodes").mockReturnValue(codes);
  jest.spyOn(filePickers, "choosePhoto").mockResolvedValue({ base64: "picture" });
  fireEvent.press(screen.getByLabelText(I18n.t("barcodeScan.upload.image")));
  await waitFor(() => expect(detect).toHaveBeenCalledWith("picture"));
  return () => act(async () => find({ type: "QRCode", texts }));
};

it("several notices of a file are there to choose from", async () => {
  open();
  const find = await upload();
  await find();
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: PaymentsBarcodeRoutes.PAYMENT_BARCODE_NAVIGATOR,
      params: {
        screen: PaymentsBarcodeRoutes.PAYMENT_BARCODE_CHOICE,
        params: { barcodes: [{ type: "TALLIX" }, { type: "TALLIX" }] }
      }
    })
  );
});

it("of several codes without a notice nobody guesses which one is meant", async () => {
  alerts.update(() => []);
  open();
  const find = await upload([signature, `${signature}2`]);
  await find();
  await waitFor(() => expect(alerts.get()).toHaveLength(1));
  expect(navigationRef.getCurrentRoute()?.name).toBe(ROUTES.BARCODE_SCAN);
});

it("a file's codes open nothing for who has left", async () => {
  open();
  const find = await upload();
  act(() => navigationRef.navigate(KESTO_ROUTES.MAIN));
  await find();
  expect(navigationRef.getCurrentRoute()?.name).toBe(KESTO_ROUTES.MAIN);
  act(() => navigationRef.goBack());
  expect(navigationRef.getCurrentRoute()?.name).toBe(ROUTES.BARCODE_SCAN);
});

it("reads one code, and the next after a while in front of the camera", () => {
  jest.useFakeTimers();
  open();
  see("x");
  expect(toasts()).toEqual([unknownCode]);
  see(notice(11));
  expect(navigationRef.getCurrentRoute()?.name).toBe(ROUTES.BARCODE_SCAN);
  act(() => jest.advanceTimersByTime(5000));
  see(notice(11));
  expect(navigationRef.getCurrentRoute()?.name).toBe(
    PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR
  );

  act(() => jest.advanceTimersByTime(10_000));
  act(() => navigationRef.goBack());
  see(notice(11));
  expect(navigationRef.getCurrentRoute()?.name).toBe(ROUTES.BARCODE_SCAN);
});
