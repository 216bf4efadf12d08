/*
 * Shows components that cover or sit above other content, each confined to a Frame in a
 * DesignSystemScreen. The LightModal sample is the one with behaviour: it has its own provider,
 * ground and root, and Shown opens the modal through the hook as soon as it first renders. The
 * remaining samples are static.
 */
import { AlertEdgeToEdgeWrapper } from "@/design/Alert";
import { ButtonLink } from "@/design/Button";
import { HeaderFirstLevel } from "@/design/headers/HeaderFirstLevel";
import { VStack } from "@/design/Stack";
import { Body } from "@/design/Text";
import { Frame } from "@/devtools/components/Frame";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { AlertModal } from "@/ui/AlertModal";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import {
  BottomTopAnimation,
  LightModalGround,
  LightModalProvider,
  LightModalRoot,
  useLightModal
} from "@/ui/LightModal";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { Overlay } from "@/ui/Overlay";

/**
 * Has to be rendered below LightModalProvider, because both the function that opens the modal and
 * the one that closes it come from useLightModal.
 */
const Shown = () => {
  const { showAnimatedModal, hideModal } = useLightModal();
  // Builds a new result screen on each call and hands hideModal to its action, so the modal
  // content can close itself without knowing about this component.
  const show = () =>
    showAnimatedModal(
      <OperationResultScreenContent
        title="Sopra tutta l’app"
        action={{ label: "hideModal", onPress: hideModal }}
      />,
      BottomTopAnimation
    );
  // Opens the modal without a press, so the sample is visible on arrival. Once it has been closed,
  // the button below runs the same function to bring it back.
  useOnFirstRender(show);
  return <ButtonLink label="showAnimatedModal" onPress={show} />;
};

/**
 * LightModalRoot is a sibling of LightModalGround under the one provider, so the modal is separate
 * from the content that asks for it. Keep all three together: Shown belongs in the ground, and the
 * provider has to enclose both. Two frames set an explicit height of their own, 180 for the alert
 * wrapper and 120 for the overlay, and the others use the default of Frame.
 */
export const Layers = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="AlertEdgeToEdgeWrapper">
        <Frame height={180}>
          <AlertEdgeToEdgeWrapper
            alertProps={{ variant: "warning", content: "Alcuni servizi sono sospesi." }}
          >
            <HeaderFirstLevel type="base" title="Messaggi" />
          </AlertEdgeToEdgeWrapper>
        </Frame>
      </SampleSection>
      <SampleSection title="LightModal">
        <Frame>
          <LightModalProvider>
            <LightModalGround>
              <Shown />
            </LightModalGround>
            <LightModalRoot />
          </LightModalProvider>
        </Frame>
      </SampleSection>
      <SampleSection title="AlertModal">
        <Frame>
          <AlertModal message="Riavvia l’app per cambiare lingua." />
        </Frame>
      </SampleSection>
      <SampleSection title="Overlay">
        <Frame height={120}>
          <Overlay foreground={<Body>Davanti</Body>}>
            <Body>Dietro</Body>
          </Overlay>
        </Frame>
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);
