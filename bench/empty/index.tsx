import { registerRootComponent } from "expo";
import { Text } from "react-native";

/** The smallest possible app built with the same tools, to compare the app's figures with. */
registerRootComponent(() => <Text role="tablist">Ruvizi</Text>);
