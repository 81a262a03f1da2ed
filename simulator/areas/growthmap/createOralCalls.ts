/*
 * Plays the host's part in the oral practice: it unpacks an exercise into the files, runs a silent
 * recorder and gives out scores from a fixed row. The app learns the outcome through events:
 * oralComplete carries either a status or a result, and oralVolume the loudness. Starting,
 * stopping and cancelling share one recorder and one timer, and the count of attempts lasts as
 * long as the created calls.
 */
import type { SpeechCalls } from '@/framework/host/contract/SpeechCalls';
import { SilentRecorder } from '../../host/SilentRecorder';
import type { Simulation } from '../../host/Simulation';
import { createMedia } from '../../media/createMedia';
import { pause } from '../../world/pause';
import { remember } from '../../world/remember';

/** Whether the child speaks at all. */
export const voiceOf = remember(() => ({ isSilent: false }));

type OralCalls = Pick<SpeechCalls, 'doDownloadOralZip' | 'doOralStart' | 'doOralStop' | 'doOralCancel'>;

/** The child reads well, but not always as well. */
const SCORES = [86, 93, 78, 97, 88];

/** So long the scorer waits for a voice. */
const PATIENCE_MS = 3000;

/** The exercises of the oral practice: the host fetches and unpacks them, records the child and scores it. */
export function createOralCalls(simulation: Simulation): OralCalls {
  const { world, server, files, emit } = simulation;
  // A function and not a value, because the connection can change during a pause; both callers ask
  // after waiting.
  const isOffline = () => world.isServerDown || !world.isPhoneOnline;
  let attempts = 0;
  let patience: ReturnType<typeof setTimeout> | undefined;

  // The package is JSON of names and strings. Names begin with a slash, so /cache/oral/9101 and
  // /res.json join without a separator. JSON files are written as they are, the others are first
  // made into media.
  async function unpack(address: string, directory: string): Promise<void> {
    const packed = await (await server.readMedia(address)).text();
    for (const [name, content] of Object.entries(JSON.parse(packed) as Record<string, string>)) {
      files.write(directory + name, name.endsWith('.json') ? new Blob([content]) : await createMedia(content));
    }
  }

  async function download(address: string, path: string): Promise<void> {
    await pause(world.latency * 5);
    if (isOffline()) return emit('oralComplete', { oralStatus: '5' });
    // The app finds out by itself that there is nothing to read.
    await unpack(address, path).catch(() => {});
    emit('oralComplete', { oralStatus: '4', path });
  }

  async function score(path: string): Promise<void> {
    // The count goes up before the wait, so an attempt that ends offline uses up a score too. The
    // sixth attempt begins again with 86.
    const overall = SCORES[attempts++ % SCORES.length];
    await pause(world.latency * 5);
    if (isOffline()) emit('oralComplete', { oralStatus: '3', errorCode: 41030, description: '网络连接失败' });
    else {
      // A scored attempt carries no oralStatus; the path of the recording serves as its id and its
      // address.
      const result = { overall, rank: 100, info: { volume: 50 } };
      emit('oralComplete', { result, recordId: path, audioUrl: path });
    }
  }

  const recorder = new SilentRecorder(simulation, {
    volume: (volume) => emit('oralVolume', { volume }),
    finished: ({ path }) => void score(path),
    failed: () => emit('oralComplete', { oralStatus: '3', errorCode: 70004, description: '录音失败' }),
  });

  const cancel = (): void => {
    clearTimeout(patience);
    recorder.cancel();
  };

  return {
    doDownloadOralZip: (address, themeId) => void download(address, `/cache/oral/${themeId}`),
    doOralStart() {
      // Ends what is left of an earlier start. Otherwise its timer could cut off the new
      // recording.
      cancel();
      recorder.start(`/cache/voice/exercise-${Date.now()}.wav`);
      emit('oralComplete', { oralStatus: '0' });
      if (!voiceOf(world).isSilent) return;
      // Only a silent child gets this timer. After 3000 ms the recording is dropped and status 1
      // is sent in place of a score.
      patience = setTimeout(() => {
        cancel();
        emit('oralComplete', { oralStatus: '1' });
      }, PATIENCE_MS);
    },
    doOralStop: () => recorder.stop(),
    doOralCancel: cancel,
  };
}
