/** Speech that is understood or scored. */
export interface SpeechCalls {
  /** Records what the parent says to an AI role. */
  startByteDanceSpeechEngine(): void;
  /** The recording, its length in seconds and what was understood. The role's answers come as `notifyPlayAiAudio`. */
  stopByteDanceSpeechEngine(callback: (path: string, seconds: number, text: string) => void): void;

  /** Fetches the material of a theme; where it lies comes as `oralComplete`. */
  doDownloadOralZip(address: string, themeId: number): void;
  /** Records the child reading the text aloud. The score comes as `oralComplete`, the loudness as `oralVolume`. */
  doOralStart(text: string, type: string, scale: number): void;
  doOralStop(): void;
  /** Drops the recording; nothing comes. */
  doOralCancel(): void;
}
