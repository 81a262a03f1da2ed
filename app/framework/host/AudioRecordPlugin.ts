/*
 * Wraps the host's microphone recorder: calls go out through functions made by hostCalls, while
 * withHostSlots ties four callback slots to host events such as recordFinished. The module is
 * looked up through a function, because getHost throws until a host is connected.
 */
import { getHost } from './Host';
import type { AudioRecordPluginModule } from './HostModules';
import { hostCalls } from './hostCalls';
import { withHostSlots } from './withHostSlots';

const { ask, attempt, callback, command } = hostCalls<AudioRecordPluginModule>(
  'AudioRecordPlugin',
  () => getHost().modules.AudioRecordPlugin,
);
const prepareRecordingAtPath = command('prepareRecordingAtPath', 2);

/** Records the microphone, take by take. */
const AudioRecorder = withHostSlots(
  {
    // Both arguments go to the host even without a path: undefined becomes an empty text, so the
    // count stays two.
    prepareRecordingAtPath: (path: string | undefined, settings: { SampleRate: number }): void =>
      prepareRecordingAtPath(path ?? '', settings),
    startRecordOnce: attempt('startRecordOnce', 1),
    stopRecordOnce: command('stopRecordOnce'),
    stopRecording: command('stopRecording'),
    /** "granted" when the app may use the microphone; empty when the host can't tell. */
    checkAuthorizationStatus: ask('checkAuthorizationStatus', ''),
    convertPcmToMp3: callback('convertPcmToMp3', true),
  },
  {
    onFinished: 'recordFinished',
    onProgress: 'recordProgress',
    onVolumeChange: 'recordVolume',
    onError: 'recordError',
  },
);

export const AudioRecordPlugin = { AudioRecorder };
