import { Keyboard, Modal, type ModalProps, StyleSheet, TextInput, View } from "react-native";
import { FullWindowOverlay } from "react-native-screens";
import { os } from "@/platform/os";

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
        {props.children}
      </View>
    </FullWindowOverlay>
  ) : (
    <Modal {...props} />
  );

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: "white" },
  unseen: { position: "absolute", opacity: 0 }
});
