/*
 * Shows the loading, retry, progress and countdown components, each held in a fixed state inside a
 * DesignSystemScreen. The countdown is the exception, since it is started by an effect once its
 * section mounts. Components that cover an area are put in a Frame, and the overlays get long text
 * beneath them so there is something to cover.
 */
import { useEffect } from "react";
import { VStack } from "@/design/Stack";
import { Body } from "@/design/Text";
import { Frame } from "@/devtools/components/Frame";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { CountdownProvider, useCountdown } from "@/ui/Countdown";
import { LoadingComponent } from "@/ui/LoadingComponent";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import { LoadingSkeleton } from "@/ui/LoadingSkeleton";
import { BoxedRefreshIndicator, LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { NotLoaded } from "@/ui/NotLoaded";
import { ProgressIndicator } from "@/ui/ProgressIndicator";

/**
 * Sixteen copies of a 36-character sentence, trailing space included, make 576 characters for the
 * overlay to lie over.
 */
const LongText = () => <Body>{"Questo testo aspetta sotto il velo. ".repeat(16)}</Body>;

/**
 * Must be rendered inside CountdownProvider, which supplies both the count and the function that
 * starts it.
 */
const Seconds = () => {
  const { timerCount, startTimer } = useCountdown();
  // The call is optional because startTimer may be undefined; listing it as a dependency runs the
  // effect again if it arrives later or changes. The arrow function returns the result of the
  // call, so if startTimer returns a function, React uses it as the cleanup.
  useEffect(() => startTimer?.(), [startTimer]);
  return <Body>{timerCount}</Body>;
};

/**
 * Both overlay samples have isLoading fixed to true, so the veil stays up, and the cancel handler
 * of the second doesn't lift it. Captions differ in kind: loadingCaption is given a string, while
 * BoxedRefreshIndicator is given an element.
 */
export const Loading = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="LoadingSkeleton">
        <LoadingSkeleton lines={3} />
      </SampleSection>
      <SampleSection title="NotLoaded">
        <NotLoaded onRetry={() => undefined} />
      </SampleSection>
      <SampleSection title="ProgressIndicator">
        <ProgressIndicator progress={40} />
      </SampleSection>
      <SampleSection title="Countdown">
        <CountdownProvider timerTiming={60} intervalDuration={1000}>
          <Seconds />
        </CountdownProvider>
      </SampleSection>
      <SampleSection title="LoadingSpinnerOverlay">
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
      </SampleSection>
      <SampleSection title="BoxedRefreshIndicator">
        <Frame height={120}>
          <BoxedRefreshIndicator white caption={<Body>Aggiorno</Body>} />
        </Frame>
      </SampleSection>
      <SampleSection title="LoadingComponent">
        <Frame>
          <LoadingComponent
            captionTitle="Preparo il documento"
            captionSubtitle="Bastano pochi secondi"
          />
        </Frame>
      </SampleSection>
      <SampleSection title="LoadingScreenContent">
        <Frame>
          <LoadingScreenContent contentTitle="Verifico i tuoi dati" />
        </Frame>
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);
