import { registerRootComponent } from "expo";
import { Text } from "react-native";

/** The least that a page of this toolkit can be: what the app's own figures are held against. */
registerRootComponent(() => <Text role="tablist">Ruvizi</Text>);
