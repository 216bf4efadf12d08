import { Text, View } from "react-native";

export const Root = () => (
  <View>
    <Text>Zelvo</Text>
  </View>
);
