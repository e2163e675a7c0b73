import { ExpoSpeechRecognitionModule as Recognizer } from "expo-speech-recognition";
import { Platform } from "react-native";

export const isSpeechAvailable = async (): Promise<boolean> => Recognizer.isRecognitionAvailable();

/** Asks for the microphone, and on iOS also for speech recognition: "granted" or another word. */
export const requestRecordPermission = async (): Promise<string> => (await Recognizer.requestPermissionsAsync()).status;

/** Tells what was understood, the best guess first, many times while somebody speaks. */
export function onSpeechResults(listener: (texts: string[]) => void) {
  const subscription = Recognizer.addListener("result", ({ results }) =>
    listener(results.map(({ transcript }) => transcript)),
  );
  return () => subscription.remove();
}

/** On an iPhone, music that played before stays silent until the app gives the sound back. Android does so by itself. */
function giveSoundBackAfterwards() {
  const subscription = Recognizer.addListener("end", () => {
    subscription.remove();
    try {
      Recognizer.setAudioSessionActiveIOS(false, { notifyOthersOnDeactivation: true });
    } catch {
      // The app itself still plays something, such as a video of a web page.
    }
  });
}

/** Listens in a language such as "es-ES". */
export const startSpeech = async (language: string): Promise<void> => {
  if (Platform.OS === "ios") giveSoundBackAfterwards();
  Recognizer.start({ lang: language, interimResults: true, maxAlternatives: 5 });
};

export const stopSpeech = async (): Promise<void> => Recognizer.abort();
