/*
 * Draws sample alerts, badges, tags, toasts, loaders and other feedback components, grouped in
 * titled Samples sections. Feedback returns the sections in a fragment, so whatever renders it
 * supplies the surrounding layout. Badge variants and section levels are arrays mapped to
 * elements, while the other samples are written out by hand with fixed props. The one piece of
 * local state here is the visibility flag behind the ScaleInOutAnimation sample, and the
 * ZelvoToast buttons act through the toast API when pressed.
 */
import { useState } from "react";
import { AccordionItem } from "@/design/AccordionItem";
import { Alert, AlertEdgeToEdgeWrapper } from "@/design/Alert";
import { Badge, type BadgeProps } from "@/design/Badge";
import { ButtonLink } from "@/design/Button";
import { Divider } from "@/design/Divider";
import { HeaderFirstLevel } from "@/design/headers/HeaderFirstLevel";
import { LoadingSpinner } from "@/design/LoadingSpinner";
import { ProgressLoader } from "@/design/ProgressLoader";
import { ScaleInOutAnimation } from "@/design/ScaleInOutAnimation";
import { Skeleton } from "@/design/Skeleton";
import { Stepper } from "@/design/Stepper";
import { Tag } from "@/design/Tag";
import { ToastNotification } from "@/design/Toast";
import { ZelvoToast } from "@/design/toasts";
import { Samples } from "@/devtools/components/Samples";
import {
  getStatusTextColor,
  SectionStatusContent,
  statusColorMap,
  statusIconMap
} from "@/ui/SectionStatus";

/**
 * Mapped twice in the Badge section, once plain and once with outline, so these ten entries give
 * twenty badges. The element type comes from BadgeProps, so a name that Badge doesn't accept fails
 * to compile. Each name is also the React key, so it must appear here only once.
 */
const badges: ReadonlyArray<BadgeProps["variant"]> = [
  "default",
  "info",
  "warning",
  "success",
  "error",
  "purple",
  "lightBlue",
  "blue",
  "turquoise",
  "contrast"
];

/**
 * The const assertion keeps the literal types, which lets a level index statusColorMap and
 * statusIconMap and be passed to getStatusTextColor. A plain string array would lose that check. A
 * level added here needs an entry in both maps.
 */
const levels = ["normal", "warning", "critical"] as const;

/**
 * Shared by the error Alert and the error toast, so the same long sentence can be compared in
 * both.
 */
const failure = "Non siamo riusciti a salvare le preferenze. Riprova tra qualche minuto.";

/**
 * ScaleInOutAnimation stays mounted and is only told whether its child is visible. Rendering it
 * conditionally instead would unmount the wrapper along with the badge and leave it no chance to
 * animate the exit.
 */
const ComingAndGoing = () => {
  // Starts as true, so the badge is on screen before any press: the first press sets false and the
  // second sets true again.
  const [isVisible, setVisible] = useState(true);
  return (
    <>
      <ButtonLink label="Mostra o nascondi" onPress={() => setVisible(!isVisible)} />
      <ScaleInOutAnimation visible={isVisible}>
        <Badge variant="success" text="Salvato" />
      </ScaleInOutAnimation>
    </>
  );
};

/**
 * Toasts appear in two forms: the ZelvoToast buttons raise one through the API on press, while
 * ToastNotification is drawn in place as an ordinary element. The two badge lists can reuse the
 * same keys because each map call yields its own child array, and React compares keys only within
 * one array. The attachment tag has no text, so its iconAccessibilityLabel carries the wording,
 * and the customIcon tag gets its icon and colour through customIconProps.
 */
export const Feedback = () => (
  <>
    <Samples title="Alert">
      <Alert variant="info" content="Il servizio riprende alle 14." />
      <Alert
        variant="warning"
        title="Scade domani"
        content="Paga entro il 23 dicembre per evitare maggiorazioni."
        action="Vedi l’avviso"
        onPress={() => undefined}
      />
      <Alert variant="error" content={failure} />
      <Alert variant="success" content="Pagamento ricevuto." />
    </Samples>
    <Samples title="AlertEdgeToEdgeWrapper" isList>
      <AlertEdgeToEdgeWrapper
        alertProps={{ variant: "warning", content: "Alcuni servizi sono sospesi." }}
      >
        <HeaderFirstLevel type="base" title="Messaggi" />
      </AlertEdgeToEdgeWrapper>
    </Samples>
    <Samples title="SectionStatusContent" isList>
      {levels.map(level => (
        <SectionStatusContent
          key={level}
          backgroundColor={statusColorMap[level]}
          foregroundColor={getStatusTextColor(level)}
          iconName={statusIconMap[level]}
        >
          {level}
        </SectionStatusContent>
      ))}
    </Samples>
    <Samples title="ZelvoToast" isRow>
      <ButtonLink label="show" onPress={() => ZelvoToast.show("Codice copiato")} />
      <ButtonLink label="success" onPress={() => ZelvoToast.success("Preferenze salvate")} />
      <ButtonLink label="error" onPress={() => ZelvoToast.error(failure)} />
      <ButtonLink label="hideAll" onPress={ZelvoToast.hideAll} />
    </Samples>
    <Samples title="ToastNotification">
      <ToastNotification message="Codice copiato" />
      <ToastNotification message="Tentativi rimasti: 2" variant="warning" />
      <ToastNotification message="Aggiorna l’app" variant="error" icon="errorFilled" />
    </Samples>
    <Samples title="Badge" isRow>
      {badges.map(variant => (
        <Badge key={variant} variant={variant} text={variant} />
      ))}
      {badges.map(variant => (
        <Badge key={variant} outline variant={variant} text={variant} />
      ))}
    </Samples>
    <Samples title="Tag" isRow>
      <Tag variant="error" text="Scaduto" />
      <Tag variant="warning" text="In scadenza" />
      <Tag variant="info" text="Novità" />
      <Tag variant="success" text="Pagato" />
      <Tag variant="legalMessage" text="Valore legale" />
      <Tag variant="attachment" iconAccessibilityLabel="Con allegati" />
      <Tag variant="qrCode" text="Codice QR" />
      <Tag variant="noIcon" text="Bozza" />
      <Tag
        variant="customIcon"
        text="Preferito"
        customIconProps={{ iconName: "starFilled", iconColor: "warning-700" }}
      />
    </Samples>
    <Samples title="LoadingSpinner" isRow>
      <LoadingSpinner accessibilityLabel="Caricamento" />
      <LoadingSpinner size={48} accessibilityLabel="Caricamento" />
      <LoadingSpinner size={76} accessibilityLabel="Caricamento" />
    </Samples>
    <Samples title="ProgressLoader">
      <ProgressLoader progress={60} />
    </Samples>
    <Samples title="Stepper">
      <Stepper steps={5} currentStep={2} />
    </Samples>
    <Samples title="Skeleton">
      <Skeleton width="70%" height={16} radius={8} />
    </Samples>
    <Samples title="Divider">
      <Divider />
    </Samples>
    <Samples title="ScaleInOutAnimation" isRow>
      <ComingAndGoing />
    </Samples>
    <Samples title="AccordionItem">
      <AccordionItem
        title="Come ricevo il rimborso?"
        body="Sul conto che hai indicato, entro sessanta giorni."
      />
    </Samples>
  </>
);
