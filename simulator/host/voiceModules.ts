/*
 * Simulates the voice half of the host: two recorders that differ in event prefix and loudness
 * scale, and a player for one message at a time. The recorders and the player report through
 * emitted events, while converting takes answers through a callback. In the player, the variable
 * holding the current sound decides which late callbacks still count.
 */
import type { Sound } from '@/framework/host';
import type { NativeModules } from '@/framework/host/HostModules';
import { toAddress } from '@/framework/host/withPaths';
import { SilentRecorder } from './SilentRecorder';
import type { Simulation } from './Simulation';

type VoiceModules = Pick<NativeModules, 'AudioRecordPlugin' | 'AudioRecordSpeexPlugin' | 'SpeexPlayerPlugin'>;

/** The recorder of voice messages counts the loudness in steps. */
const LOUDEST = { record: 100, speexRecord: 12 };

const createRecorder = (simulation: Simulation, kind: 'record' | 'speexRecord'): SilentRecorder => {
  const { emit } = simulation;
  return new SilentRecorder(simulation, {
    finished: (recording) => emit(`${kind}Finished`, recording),
    progress: (time) => emit(`${kind}Progress`, { time }),
    failed: () => emit(`${kind}Error`, {}),
    // Scales a level out of 100 to the recorder's own range: 50 becomes 50 for record and 6 for
    // speexRecord.
    volume: (level) => emit(`${kind}Volume`, { value: Math.round((level * LOUDEST[kind]) / 100) }),
  });
};

/** Plays one voice message at a time, with the phone's own player. */
function createSpeexPlayer({ files, services, emit }: Simulation): VoiceModules['SpeexPlayerPlugin'] {
  let playing: Sound | undefined;
  const end = (sound: Sound | undefined, status: 'playFinished' | 'stoped') => {
    // A sound that was stopped or replaced is no longer the current one, so its late callbacks end
    // nothing. Clearing the variable first makes a second end of the same sound do nothing, so it
    // is released and reported once.
    if (!sound || sound !== playing) return;
    playing = undefined;
    sound.release();
    emit('speexPlayerStatus', { status });
  };
  const stop = () => end(playing, 'stoped');
  return {
    playAudioWithPath(path) {
      stop();
      // Comes after the stop, so a path without a file still silences the previous message.
      if (!files.read(path)) return emit('speexPlayerStatus', { status: 'stoped' });
      const sound = services.sounds.createSound(toAddress(path), (error) => {
        // Loading may finish after a stop or after the next message has begun; such a sound must
        // not start. This relies on the callback running after createSound has returned, when both
        // variables are set.
        if (sound !== playing) return;
        if (error) return end(sound, 'stoped');
        emit('speexPlayerStatus', { status: 'started' });
        sound.play((succeeded) => end(sound, succeeded ? 'playFinished' : 'stoped'));
      });
      playing = sound;
    },
    stopPlay: stop,
    stopAllVoice: stop,
  };
}

/** The microphone and the player of voice messages. */
export function createVoiceModules(simulation: Simulation): VoiceModules {
  const { permissions, files, services } = simulation;
  const recorder = createRecorder(simulation, 'record');
  const messages = createRecorder(simulation, 'speexRecord');
  const stop = () => recorder.stop();
  // Services may bring their own way to join; otherwise the bytes of the takes are put one after
  // another into one blob.
  const { joinSounds = async (takes: Blob[]) => new Blob(takes, { type: 'audio/wav' }) } = services;
  return {
    AudioRecordPlugin: {
      prepareRecordingAtPath: () => {},
      startRecordOnce: (path) => recorder.start(path),
      stopRecordOnce: stop,
      stopRecording: stop,
      checkAuthorizationStatus: async () => permissions.statusOf('microphone'),
      // The callback's flag means failure. One missing take fails the whole conversion: three
      // paths with two files found answer true and write nothing. So do an empty list and an
      // output path that isn't absolute.
      convertPcmToMp3(outputPath, paths, callback) {
        const takes = paths.map((path) => files.read(path)).filter((take) => take !== undefined);
        if (takes.length === 0 || takes.length < paths.length || !outputPath.startsWith('/')) return callback(true);
        joinSounds(takes)
          .then((sound) => files.write(outputPath, sound))
          .then(
            () => callback(false),
            () => callback(true),
          );
      },
    },
    AudioRecordSpeexPlugin: {
      startRecordingWithPath: (path) => messages.start(path),
      stopAllRecord: () => messages.stop(),
    },
    SpeexPlayerPlugin: createSpeexPlayer(simulation),
  };
}
