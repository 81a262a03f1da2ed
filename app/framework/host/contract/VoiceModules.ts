/** Records the microphone, take by take. What happens meanwhile comes as events whose names begin with "record". */
export interface AudioRecordPluginModule {
  /** An empty path only sets the recorder up. */
  prepareRecordingAtPath(path: string, settings: { SampleRate: number }): void;
  /** The format follows the path's ending, ".aac" or ".wav". */
  startRecordOnce(path: string): void;
  stopRecordOnce(): void;
  stopRecording(): void;
  /** "granted" when the app may use the microphone. */
  checkAuthorizationStatus(): Promise<string>;
  /** Joins takes into one MP3. */
  convertPcmToMp3(outputPath: string, paths: string[], callback: (error?: unknown) => void): void;
}

/** Records voice messages as Speex. Its events begin with "speexRecord". */
export interface AudioRecordSpeexPluginModule {
  startRecordingWithPath(path: string): void;
  stopAllRecord(): void;
}

/** Plays voice messages and reports each state as `speexPlayerStatus`. */
export interface SpeexPlayerPluginModule {
  playAudioWithPath(path: string): void;
  stopPlay(): void;
  stopAllVoice(): void;
}
