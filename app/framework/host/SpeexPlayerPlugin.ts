/*
 * Sends play and stop calls for voice files to the host, while the one slot, onPlayerStatus,
 * receives what the host reports under speexPlayerStatus.
 */
import { getHost } from './Host';
import type { SpeexPlayerPluginModule } from './HostModules';
import { hostCalls } from './hostCalls';
import { withHostSlots } from './withHostSlots';

const { command } = hostCalls<SpeexPlayerPluginModule>('SpeexPlayerPlugin', () => getHost().modules.SpeexPlayerPlugin);

/** Plays voice messages. */
export const SpeexPlayerPlugin = withHostSlots(
  {
    playAudioWithPath: command('playAudioWithPath', 1),
    stopPlay: command('stopPlay'),
    stopAllVoice: command('stopAllVoice'),
  },
  { onPlayerStatus: 'speexPlayerStatus' },
);
