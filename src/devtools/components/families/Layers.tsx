import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { ButtonLink } from "@/design/Button";
import { Body } from "@/design/Text";
import { Samples } from "@/devtools/components/Samples";
import { Frame, Screen } from "@/devtools/components/Screen";
import { AlertModal } from "@/ui/AlertModal";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/bottomSheet";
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

const Sheet = () => {
  const { present, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: "Aiuto",
    component: <Body>Scrivi a chi ti ha mandato il messaggio.</Body>
  });
  useOnFirstRender(present);
  return (
    <>
      <ButtonLink label="present" onPress={present} />
      {bottomSheet}
    </>
  );
};

const Shown = () => {
  const { showAnimatedModal, hideModal } = useLightModal();
  const show = () =>
    showAnimatedModal(
      <OperationResultScreenContent
        title="Sopra tutta l’app"
        action={{ label: "hideModal", onPress: hideModal }}
      />,
      BottomTopAnimation
    );
  useOnFirstRender(show);
  return <ButtonLink label="showAnimatedModal" onPress={show} />;
};

export const Layers = () => (
  <>
    <Samples title="useZelvoBottomSheetAutoresizableModal">
      <Frame>
        <BottomSheetModalProvider>
          <Sheet />
        </BottomSheetModalProvider>
      </Frame>
    </Samples>
    <Samples title="LightModal">
      <Frame>
        <LightModalProvider>
          <LightModalGround>
            <Shown />
          </LightModalGround>
          <LightModalRoot />
        </LightModalProvider>
      </Frame>
    </Samples>
    <Samples title="AlertModal">
      <Screen>
        <AlertModal message="Riavvia l’app per cambiare lingua." />
      </Screen>
    </Samples>
    <Samples title="Overlay">
      <Frame height={120}>
        <Overlay foreground={<Body>Davanti</Body>}>
          <Body>Dietro</Body>
        </Overlay>
      </Frame>
    </Samples>
  </>
);
