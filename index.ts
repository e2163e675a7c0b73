import "#/shell/startCrashReports";
import { registerRootComponent } from "expo";
import { AppRegistry } from "react-native";
import { App } from "#/shell/App";
import { DevelopmentPage } from "#/shell/developmentPage";
import appName from "./app-name.json";

// The native projects that Expo generates start "main"; the chain's own native projects start the app by its name.
registerRootComponent(DevelopmentPage ?? App);
AppRegistry.registerComponent(appName.name, () => App);
