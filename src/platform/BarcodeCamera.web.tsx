import { Asset } from "expo-asset";
import reader from "zxing-wasm/reader/zxing_reader.wasm";
import type { BarcodeCameraProps } from "./BarcodeCamera";
import { ScannerView } from "./ScannerView";

// Not every browser reads codes by itself: the reader for the others comes from the app, not from a foreign server. The
// camera fetches the same library, and later.
import("barcode-detector").then(
  ({ prepareZXingModule }) => prepareZXingModule({ overrides: { locateFile: () => Asset.fromModule(reader).uri } }),
  () => {},
);

/** The browser asks for the camera by itself. */
export const BarcodeCamera = ({ permissionPrompt, ...scanner }: BarcodeCameraProps) => <ScannerView {...scanner} />;
