import { ROUTES } from "@/app/store/routes";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { VarekDetailsRoutes, VarekPaymentRoutes } from "@/features/varek/store/routes";
import { isOneOf, routesAfter } from "./routesAfter";
import { PILE } from "./screens";

const names = {
  tabs: ROUTES.MAIN,
  camera: ROUTES.BARCODE_SCAN,
  message: MESSAGES_ROUTES.MESSAGES_NAVIGATOR,
  tapped: MESSAGES_ROUTES.MESSAGES_NAVIGATOR,
  signing: KESTO_ROUTES.MAIN,
  details: VarekDetailsRoutes.VAREK_DETAILS_MAIN,
  flow: VarekPaymentRoutes.VAREK_PAYMENT_MAIN
};
const own = isOneOf([names.details, names.flow]);
const openers = isOneOf([names.camera]);
const isGone = isOneOf([names.details]);

it.each([
  [
    "its screens go, and nothing else",
    { own },
    "tabs details message flow signing",
    "tabs message signing"
  ],
  [
    "a former one in another pile stays",
    { own },
    "tabs flow tapped details flow",
    "tabs flow tapped"
  ],
  [
    "what is no more goes from every pile",
    { isGone },
    "tabs details flow tapped details",
    "tabs flow tapped"
  ],
  ["what led there goes with it", { own, openers }, "tabs camera message flow", "tabs message"],
  ["only the nearest has led there", { own, openers }, "tabs camera camera flow", "tabs camera"],
  [
    "it has led to the other flow",
    { own, openers },
    "tabs camera signing flow",
    "tabs camera signing"
  ],
  ["it was opened since", { own, openers }, "tabs flow camera", "tabs camera"],
  [
    "a flow that is no longer open takes nothing away",
    { own, openers },
    "tabs camera",
    "tabs camera"
  ]
])("%s", (_, ending, open, left) => {
  const routes = open.split(" ").map((kind, index) => ({
    kind,
    name: names[kind as keyof typeof names],
    key: kind === "tapped" ? `${PILE}${index}` : `${index}`
  }));
  expect(
    routesAfter(routes, ending)
      .map(({ kind }) => kind)
      .join(" ")
  ).toBe(left);
});
