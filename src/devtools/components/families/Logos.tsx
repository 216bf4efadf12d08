/*
 * Draws the payment logos in their compact, extended and card forms, then the variant with a
 * fallback. The first three sections are built from the keys of the logo tables, so a logo added
 * to a table appears here without further changes.
 */
import {
  ZelvoPaymentCardLogos,
  ZelvoPaymentExtLogos,
  ZelvoPaymentLogos
} from "@/design/logos/marks";
import {
  LogoPayment,
  LogoPaymentCard,
  LogoPaymentExt,
  LogoPaymentWithFallback,
  type ZelvoPaymentCardLogo,
  type ZelvoPaymentExtLogo,
  type ZelvoPaymentLogo
} from "@/design/PaymentLogo";
import { Samples } from "@/devtools/components/Samples";

/**
 * Object.keys returns string[], so the cast restores the name type LogoPayment needs. The same
 * holds for the two lists below, each tied to its own table and component, so a name from one list
 * can't be assumed to exist in another.
 */
const compact = Object.keys(ZelvoPaymentLogos) as ReadonlyArray<ZelvoPaymentLogo>;
const extended = Object.keys(ZelvoPaymentExtLogos) as ReadonlyArray<ZelvoPaymentExtLogo>;
const cards = Object.keys(ZelvoPaymentCardLogos) as ReadonlyArray<ZelvoPaymentCardLogo>;

/**
 * The compact logos are drawn in full at size 24 and then again at 48; the repeated keys are fine
 * because each map call produces a separate child array. The fallback samples are chosen by hand:
 * they vary the brand and isExtended, and one passes no brand at all.
 */
export const Logos = () => (
  <>
    <Samples title="LogoPayment" isRow>
      {compact.map(name => (
        <LogoPayment key={name} name={name} size={24} />
      ))}
      {compact.map(name => (
        <LogoPayment key={name} name={name} size={48} />
      ))}
    </Samples>
    <Samples title="LogoPaymentExt" isRow>
      {extended.map(name => (
        <LogoPaymentExt key={name} name={name} />
      ))}
    </Samples>
    <Samples title="LogoPaymentCard">
      {cards.map(name => (
        <LogoPaymentCard key={name} name={name} height={32} align="start" />
      ))}
    </Samples>
    <Samples title="LogoPaymentWithFallback" isRow>
      <LogoPaymentWithFallback brand="VISA" />
      <LogoPaymentWithFallback brand="banca" />
      <LogoPaymentWithFallback />
      <LogoPaymentWithFallback isExtended brand="Mastercard" />
      <LogoPaymentWithFallback isExtended brand="banca" />
    </Samples>
  </>
);
