import { type TurboModule, TurboModuleRegistry } from "react-native";

interface SourceCode extends TurboModule {
  getConstants: () => { scriptURL: string | null };
}

const scriptAddress = TurboModuleRegistry.get<SourceCode>("SourceCode")?.getConstants().scriptURL;

/** The machine that a phone in development got the app's script from. */
export const developmentMachine = scriptAddress?.match(/^https?:\/\/([^:/]+)/)?.[1];
