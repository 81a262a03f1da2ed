/*
 * Pairs two outgoing calls, start with a path and stop, with four slots for what the host reports
 * back. The events have their own speex names, so they stay apart from those of AudioRecordPlugin.
 */
import { getHost } from './Host';
import type { AudioRecordSpeexPluginModule } from './HostModules';
import { hostCalls } from './hostCalls';
import { withHostSlots } from './withHostSlots';

const { attempt, command } = hostCalls<AudioRecordSpeexPluginModule>(
  'AudioRecordSpeexPlugin',
  () => getHost().modules.AudioRecordSpeexPlugin,
);

/** Records voice messages. */
export const AudioRecordSpeexPlugin = withHostSlots(
  { startRecordingWithPath: attempt('startRecordingWithPath', 1), stopAllRecord: command('stopAllRecord') },
  {
    onFinished: 'speexRecordFinished',
    onProgress: 'speexRecordProgress',
    onVolumeChange: 'speexRecordVolume',
    onError: 'speexRecordError',
  },
);
