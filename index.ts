import "#/app/startCrashReports";
import "react-native-gesture-handler";
import { registerRootComponent } from "expo";
import { AppRegistry } from "react-native";
import { App } from "#/app/App";
import appName from "./app-name.json";

// Expo's native shells open "main"; the chain's own open the app by its name.
registerRootComponent(App);
AppRegistry.registerComponent(appName.name, () => App);
