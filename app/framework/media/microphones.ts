import { AudioRecordPlugin, AudioRecordSpeexPlugin, isAndroidHost, type Subscription, VLKNativePlugin } from '../host';
import { listenToHost } from '../host/listenToHost';
import { toPath } from '../host/withPaths';
import { SubscriptionBag } from '../utils/SubscriptionBag';

export interface Recording {
  /** The file on the phone. */
  path: string;
  /** Seconds. */
  length: number;
  /** What was said, from a microphone that understands it. */
  text?: string;
  /** Another page or app has ended it. */
  isCutOff?: boolean;
}

/** What comes from a microphone while it is open. */
interface MicrophoneReports {
  onFinished: (recording: Recording) => void;
  onProgress: (seconds: number) => void;
  onVolume: (level: number) => void;
  /** With a text for the user, if the host has one. */
  onError: (text?: string) => void;
}

export interface OpenMicrophone extends Subscription {
  /** Ends the recording; `onFinished` follows. */
  stop(): void;
}

export interface Microphone {
  /** The ending of its files. */
  getExtension: () => string;
  open: (path: string, reports: MicrophoneReports) => OpenMicrophone;
  /** In milliseconds, where the host takes its time to finish a recording. */
  answersWithin?: number;
}

interface HostRecorder {
  /** False when the host can't. */
  start: () => boolean;
  stop: () => void;
}

/** Each page hears the host's reports by itself: nobody takes them away from another one. */
function openRecorder(
  kind: 'record' | 'speexRecord',
  reports: MicrophoneReports,
  { start, stop }: HostRecorder,
): OpenMicrophone {
  const subscriptions = new SubscriptionBag();
  subscriptions.add(
    listenToHost(`${kind}Finished`, ({ path, length }) => reports.onFinished({ path: toPath(path), length })),
  );
  subscriptions.add(listenToHost(`${kind}Progress`, ({ time }) => reports.onProgress(time)));
  subscriptions.add(listenToHost(`${kind}Volume`, ({ value = 0 }) => reports.onVolume(value)));
  subscriptions.add(listenToHost(`${kind}Error`, ({ error }) => reports.onError(error)));
  const remove = () => subscriptions.removeAll();
  if (start()) return { stop, remove };
  remove();
  throw new Error('The host can not record.');
}

const SAMPLES_IN_A_SECOND = 16_000;

/** The host's ways to record. */
export const microphones = {
  /** Small files, for voice messages. Only the host can play them. */
  message: {
    getExtension: () => '.spx',
    open: (path, reports) =>
      openRecorder('speexRecord', reports, {
        start: () => AudioRecordSpeexPlugin.startRecordingWithPath(path),
        stop: AudioRecordSpeexPlugin.stopAllRecord,
      }),
  },

  /** Takes that can be joined into one MP3. */
  take: {
    getExtension: () => (isAndroidHost() ? '.aac' : '.wav'),
    open(path, reports) {
      const { AudioRecorder } = AudioRecordPlugin;
      AudioRecorder.prepareRecordingAtPath(undefined, { SampleRate: SAMPLES_IN_A_SECOND });
      return openRecorder('record', reports, {
        start: () => AudioRecorder.startRecordOnce(path),
        stop: AudioRecorder.stopRecordOnce,
      });
    },
  },

  /** Understands what the parent says to an AI role. It names its files itself. */
  speech: {
    getExtension: () => '',
    // It asks a server what was said.
    answersWithin: 20_000,
    open(_path, { onFinished }) {
      VLKNativePlugin.startByteDanceSpeechEngine();
      const stop = () =>
        VLKNativePlugin.stopByteDanceSpeechEngine((path, length, text) => onFinished({ path, length, text }));
      return { stop, remove: () => {} };
    },
  },
} as const satisfies Record<string, Microphone>;
