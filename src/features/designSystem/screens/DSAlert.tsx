/*
 * Shows the Alert component with several sets of props, from content alone to full width. One
 * helper repeats a set in four variants, and single info alerts are added by hand for further
 * cases, such as a long title.
 */
import type { ComponentProps } from "react";
import { Alert } from "@/design/Alert";
import { VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { DSFullWidthComponent } from "@/features/designSystem/components/DSFullWidthComponent";
import { showSampleAlert } from "@/features/designSystem/components/sampleAlert";
import { SampleSection } from "@/features/designSystem/components/sections";

const content = "Ut enim ad minim veniam, quis ullamco laboris nisi ut aliquid";
const fullWidthContent =
  "Ut enim ad minim veniam, quis ullamco labo nisi ut aliquid ad minim veniam";
const title = "Alert title";
/**
 * Label and handler are kept together, so spreading this object adds both.
 */
const action = { action: "Alert action", onPress: showSampleAlert };

/**
 * Returns four alerts keyed by variant. The type leaves variant out because the sample is spread
 * last and would otherwise replace the variant of all four. For { content } it gives an error, a
 * warning, an info and a success alert with the same text.
 */
const inEachVariant = (sample: Omit<ComponentProps<typeof Alert>, "variant">) =>
  (["error", "warning", "info", "success"] as const).map(variant => (
    <Alert key={variant} variant={variant} {...sample} />
  ));

export const DSAlert = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="Content only">{inEachVariant({ content })}</SampleSection>
      <SampleSection title="Title + Content">
        {inEachVariant({ title, content })}
        <Alert variant="info" title="A very very very looooooooooong title" content={content} />
      </SampleSection>
      <SampleSection title="Content + Action">
        {inEachVariant({ content, ...action })}
      </SampleSection>
      <SampleSection title="Full width">
        <DSFullWidthComponent>
          <VStack space={16}>
            {inEachVariant({ fullWidth: true, content: fullWidthContent })}
            <Alert fullWidth variant="info" title={title} content={fullWidthContent} />
            <Alert fullWidth variant="info" content={fullWidthContent} {...action} />
          </VStack>
        </DSFullWidthComponent>
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);
