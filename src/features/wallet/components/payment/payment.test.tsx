/*
 * Checks what the payment faces show and say, and how a bank's logo behaves while its size is
 * pending. The first test runs a table of methods through the large and the small card and
 * compares texts and labels with the Italian wording. The second replaces Image.getSize so that
 * the test itself decides when each size arrives.
 */
import { act, render, screen } from "@testing-library/react-native";
import { Image } from "react-native";
import { PaymentCard, type PaymentCardProps } from "./PaymentCard";
import { PaymentCardSmall } from "./PaymentCardSmall";
import { BankLogoOrSkeleton } from "./PaymentLogos";

/**
 * Months count from zero, so 2 is March, hence "03/27" below.
 */
const expireDate = new Date(2027, 2);

it.each<[PaymentCardProps, small: string, spoken: ReadonlyArray<string>]>([
  [
    { hpan: "1234", brand: "MAESTRO", expireDate },
    "•••• 1234",
    ["MAESTRO che termina con 1 2 3 4", "Valida fino al 03/27"]
  ],
  [{ hpan: "9999", brand: "" }, "•••• 9999", ["Carta che termina con 9 9 9 9"]],
  [
    { hpan: "9999", expireDate, isExpired: true },
    "•••• 9999",
    ["Carta che termina con 9 9 9 9", "Scaduta", "Valida fino al 03/27"]
  ],
  [{ holderEmail: "m***@posta.example" }, "PayPal", ["PayPal", "account: m***@posta.example"]],
  [
    { holderPhone: "+39*21", holderName: "Maria Rossi" },
    "BANCOMAT Pay",
    ["BANCOMAT Pay", "intestato a: Maria Rossi", "Numero cellulare: + 3 9 * 2 1"]
  ]
])("%j can be told by eye and by ear", (card, small, spoken) => {
  render(<PaymentCard {...card} />);
  // Keeps host elements that aren't hidden and takes the label of each, or else its first child if
  // that is text. The comparison therefore covers the order of reading as well.
  const told = screen.root
    .findAll(({ type, props }) => typeof type === "string" && !props["aria-hidden"])
    .map(({ props, children }) => props.accessibilityLabel ?? children[0])
    .filter(text => typeof text === "string");
  expect(told).toEqual(spoken);

  render(<PaymentCardSmall {...card} />);
  // The small card must say the same as the first thing spoken by the large one.
  expect(screen.getByText(small).props.accessibilityLabel ?? small).toBe(spoken[0]);
});

it("a bank's logo has its own proportions, and never shows for another bank", () => {
  // Requests are stored unanswered, in the order they were made.
  const answers: Array<[uri: string, answer: (width: number, height: number) => void]> = [];
  jest.spyOn(Image, "getSize").mockImplementation(((...[uri, answer]: (typeof answers)[number]) => {
    answers.push([uri, answer]);
  }) as typeof Image.getSize);
  const logo = (abiCode: string) => (
    <BankLogoOrSkeleton abiCode={abiCode} dimensions={{ width: 213, height: 32 }} />
  );
  const shown = () =>
    screen.UNSAFE_queryAllByType(Image).map(({ props }) => [props.source.uri, props.style.width]);
  const [first, second] = ["08509", "03069"];
  render(logo(first));
  screen.rerender(logo(second));
  // The first bank's size arrives after the second has replaced it, and must not bring up an
  // image.
  act(() => answers[0]?.[1](100, 100));
  expect(shown()).toEqual([]);
  // 400 / 100 * 32 = 128, not the 213 kept for the placeholder.
  act(() => answers[1]?.[1](400, 100));
  expect(shown()).toEqual([[expect.stringMatching(`/logos/abi/${second}.png$`), 128]]);
  screen.rerender(logo(first));
  expect(shown()).toEqual([]);
});
