import { Modal, type ModalProps } from "react-native";

/** What keeps the citizen out, above the whole app. */
export const Cover = (props: ModalProps) => <Modal {...props} />;
