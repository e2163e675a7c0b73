import "#/app/startCrashReports";
import { registerRootComponent } from "expo";
import { AppRegistry } from "react-native";
import { App } from "#/app/App";
import { DevelopmentPage } from "#/app/developmentPage";
import appName from "./app-name.json";

// Expo's native shells open "main"; the chain's own open the app by its name.
registerRootComponent(DevelopmentPage ?? App);
AppRegistry.registerComponent(appName.name, () => App);
