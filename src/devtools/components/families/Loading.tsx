import { useEffect } from "react";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Body } from "@/design/Text";
import { Samples } from "@/devtools/components/Samples";
import { Frame } from "@/devtools/components/Screen";
import { CircularProgress } from "@/ui/CircularProgress";
import { CountdownProvider, useCountdown } from "@/ui/Countdown";
import { LoadingComponent } from "@/ui/LoadingComponent";
import { LoadingIndicator } from "@/ui/LoadingIndicator";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import { LoadingSkeleton } from "@/ui/LoadingSkeleton";
import { BoxedRefreshIndicator, LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { ProgressIndicator } from "@/ui/ProgressIndicator";

const LongText = () => <Body>{"Questo testo aspetta sotto il velo. ".repeat(16)}</Body>;

const Ring = () => {
  const theme = useZelvoTheme();
  return (
    <CircularProgress
      size={64}
      strokeWidth={4}
      progress={70}
      strokeColor={ZelvoColors[theme["interactiveElem-default"]]}
      strokeBgColor={ZelvoColors[theme["divider-default"]]}
    />
  );
};

const Seconds = () => {
  const { timerCount, startTimer } = useCountdown();
  useEffect(() => startTimer?.(), [startTimer]);
  return <Body>{timerCount}</Body>;
};

export const Loading = () => (
  <>
    <Samples title="LoadingIndicator">
      <LoadingIndicator />
    </Samples>
    <Samples title="LoadingSkeleton">
      <LoadingSkeleton lines={3} />
    </Samples>
    <Samples title="ProgressIndicator">
      <ProgressIndicator progress={40} />
    </Samples>
    <Samples title="CircularProgress" isRow>
      <Ring />
    </Samples>
    <Samples title="Countdown">
      <CountdownProvider timerTiming={60} intervalDuration={1000}>
        <Seconds />
      </CountdownProvider>
    </Samples>
    <Samples title="LoadingSpinnerOverlay">
      <Frame>
        <LoadingSpinnerOverlay isLoading>
          <LongText />
        </LoadingSpinnerOverlay>
      </Frame>
      <Frame>
        <LoadingSpinnerOverlay
          isLoading
          loadingCaption="Salvo le preferenze"
          onCancel={() => undefined}
        >
          <LongText />
        </LoadingSpinnerOverlay>
      </Frame>
    </Samples>
    <Samples title="BoxedRefreshIndicator">
      <Frame height={120}>
        <BoxedRefreshIndicator white caption={<Body>Aggiorno</Body>} />
      </Frame>
    </Samples>
    <Samples title="LoadingComponent">
      <Frame>
        <LoadingComponent
          captionTitle="Preparo il documento"
          captionSubtitle="Bastano pochi secondi"
        />
      </Frame>
    </Samples>
    <Samples title="LoadingScreenContent">
      <Frame>
        <LoadingScreenContent contentTitle="Verifico i tuoi dati" />
      </Frame>
    </Samples>
  </>
);
