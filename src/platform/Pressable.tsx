/** What is pressed: only phones' readers need more than React Native gives. */
export { Pressable } from "react-native";
