import { Keyboard, Modal, type ModalProps, StyleSheet, TextInput, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { FullWindowOverlay } from "react-native-screens";
import { os } from "@/platform/os";
import { SafeArea } from "@/platform/SafeArea";

/** iOS shows no `Modal` while a page, a sheet or another `Modal` of the system is open, and doesn't tell. */
export const Cover = (props: ModalProps) =>
  os.isIos ? (
    <FullWindowOverlay>
      <View style={styles.ground}>
        {/* takes the keyboard from what lies below, which may be a web page, and closes it */}
        <TextInput
          autoFocus
          showSoftInputOnFocus={false}
          onFocus={Keyboard.dismiss}
          accessibilityElementsHidden
          style={styles.unseen}
        />
        {/* the app's own `SafeArea` doesn't reach into the overlay: without one, views would lie under the edges */}
        <SafeArea>{props.children}</SafeArea>
      </View>
    </FullWindowOverlay>
  ) : (
    <Modal {...props}>
      {/* a window of its own, in which nothing else takes gestures */}
      <GestureHandlerRootView style={styles.window}>{props.children}</GestureHandlerRootView>
    </Modal>
  );

const styles = StyleSheet.create({
  window: { flex: 1 },
  ground: { flex: 1, backgroundColor: "white" },
  unseen: { position: "absolute", opacity: 0 }
});
