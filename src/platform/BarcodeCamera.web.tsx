import type { BarcodeDetector, BarcodeFormat } from "barcode-detector/ponyfill";
import { delay } from "es-toolkit/promise/delay";
import { Asset } from "expo-asset";
import { useEffect, useEffectEvent, useRef } from "react";
import { View } from "react-native";
import library from "zxing-wasm/reader/zxing_reader.wasm";
import type { BarcodeCameraProps } from "./BarcodeCamera";

const PAUSE_MS = 300;
const formats: BarcodeFormat[] = ["qr_code", "ean_13", "ean_8"];

/**
 * Not every browser reads codes by itself, and some can only when the phone has a service for it. The reader for the
 * others comes from the app, not from a foreign server.
 */
async function createReader(): Promise<BarcodeDetector> {
  const { BarcodeDetector: Own } = globalThis as { BarcodeDetector?: typeof BarcodeDetector };
  const known = (await Own?.getSupportedFormats()) ?? [];
  if (Own && formats.every((format) => known.includes(format))) return new Own({ formats });
  const { BarcodeDetector: Reader, prepareZXingModule } = await import("barcode-detector/ponyfill");
  prepareZXingModule({ overrides: { locateFile: () => Asset.fromModule(library).uri } });
  return new Reader({ formats });
}

/** The browser asks for the camera by itself. */
const openCamera = async () => navigator.mediaDevices.getUserMedia({ video: { facingMode: "environment" } });

export function BarcodeCamera({ isPaused, onRead, style }: BarcodeCameraProps) {
  const picture = useRef<HTMLVideoElement>(null);
  const tell = useEffectEvent(onRead);

  useEffect(() => {
    const opening = openCamera();
    const use = (work: (camera: MediaStream) => void) => void opening.then(work).catch(() => {});
    use((camera) => {
      if (picture.current) picture.current.srcObject = camera;
    });
    // The member may answer the question for the camera long after the screen has closed.
    return () =>
      use((camera) => {
        for (const track of camera.getTracks()) track.stop();
      });
  }, []);

  useEffect(() => {
    const video = picture.current;
    if (!video || isPaused) return;
    let isOn = true;

    async function readOn(from: HTMLVideoElement) {
      const reader = await createReader();
      while (isOn) {
        // Fails as long as there is no picture.
        const codes = await reader.detect(from).catch(() => []);
        for (const { rawValue } of codes) if (isOn) tell(rawValue);
        await delay(PAUSE_MS);
      }
    }

    // The picture breaks off when the screen closes, and the reader may fail to load.
    video.play().catch(() => {});
    readOn(video).catch(() => {});
    return () => {
      isOn = false;
      video.pause();
    };
  }, [isPaused]);

  return (
    <View style={style}>
      <video ref={picture} autoPlay muted playsInline style={{ width: "100%", height: "100%", objectFit: "cover" }} />
    </View>
  );
}
