/** What the app's start is measured against. */
import { registerRootComponent } from "expo";
import { Text } from "react-native";

registerRootComponent(() => <Text>Zelvo</Text>);
