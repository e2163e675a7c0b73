type Recognizer = {
  lang: string;
  interimResults: boolean;
  maxAlternatives: number;
  onresult: (event: { results: ArrayLike<ArrayLike<{ transcript: string }>> }) => void;
  start: () => void;
  abort: () => void;
};

/** Most browsers still know it by its old name only. */
const scope = window as { SpeechRecognition?: new () => Recognizer; webkitSpeechRecognition?: new () => Recognizer };
const SpeechRecognition = scope.SpeechRecognition ?? scope.webkitSpeechRecognition;

const listeners = new Set<(texts: string[]) => void>();
let recognizer: Recognizer | undefined;

export const isSpeechAvailable = async (): Promise<boolean> => SpeechRecognition !== undefined;

export const requestRecordPermission = async (): Promise<string> => {
  try {
    const recording = await navigator.mediaDevices.getUserMedia({ audio: true });
    for (const track of recording.getTracks()) track.stop();
    return "granted";
  } catch {
    return "denied";
  }
};

export function onSpeechResults(listener: (texts: string[]) => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export const startSpeech = async (language: string): Promise<void> => {
  if (!SpeechRecognition) throw new Error("This browser does not recognise speech");
  recognizer = Object.assign(new SpeechRecognition(), { lang: language, interimResults: true, maxAlternatives: 5 });
  recognizer.onresult = ({ results }) => {
    const texts = Array.from(results[results.length - 1], ({ transcript }) => transcript);
    for (const listener of listeners) listener(texts);
  };
  recognizer.start();
};

export const stopSpeech = async (): Promise<void> => {
  recognizer?.abort();
  recognizer = undefined;
};
