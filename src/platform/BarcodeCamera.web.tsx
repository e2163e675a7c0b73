import { lazy, Suspense } from "react";
import { View } from "react-native";
import type { BarcodeCameraProps } from "./BarcodeCamera";

/** Not every browser reads codes by itself: the reader for the others comes from the app, not from a foreign server. */
const ScannerView = lazy(async () => {
  const [{ prepareZXingModule }, { default: reader }, { Asset }, scanner] = await Promise.all([
    import("barcode-detector/ponyfill"),
    import("zxing-wasm/reader/zxing_reader.wasm"),
    import("expo-asset"),
    import("./ScannerView"),
  ]);
  prepareZXingModule({ overrides: { locateFile: () => Asset.fromModule(reader).uri } });
  return { default: scanner.ScannerView };
});

/** The browser asks for the camera by itself. */
export const BarcodeCamera = ({ permissionPrompt, ...scanner }: BarcodeCameraProps) => (
  <Suspense fallback={<View style={scanner.style} />}>
    <ScannerView {...scanner} />
  </Suspense>
);
