import type { SpeechCalls } from '@/framework/host/contract/SpeechCalls';
import { SilentRecorder } from './SilentRecorder';
import type { Simulation } from './Simulation';

/** Speech that is understood or scored: everybody says the same, and says it well. */
export function createSpeechCalls({ world, files, emit }: Simulation): SpeechCalls {
  const wait = () => new Promise((resolve) => setTimeout(resolve, world.latency));
  const isOffline = () => world.isServerDown || !world.isPhoneOnline;

  const exercise = new SilentRecorder(files, {
    volume: (volume) => emit('oralVolume', { volume }),
    finished: ({ path }) =>
      void wait().then(() =>
        isOffline()
          ? emit('oralComplete', { oralStatus: '2' })
          : emit('oralComplete', {
              result: { overall: 86, rank: 100, info: { volume: 50 } },
              recordId: path,
              audioUrl: path,
            }),
      ),
  });

  let tellRecording: ((path: string, seconds: number, text: string) => void) | undefined;
  const question = new SilentRecorder(files, {
    finished: ({ path, length }) => {
      tellRecording?.(path, length, '今天讲个什么故事？');
      void wait().then(() => {
        if (isOffline()) return;
        emit('notifyPlayAiAudio', {
          type: 'SPEAKING',
          path,
          duration: length,
          message: '讲一个小熊和蜂蜜罐的故事吧。',
        });
      });
    },
  });

  return {
    startByteDanceSpeechEngine: () => question.start(`/cache/voice/question-${Date.now()}.wav`),
    stopByteDanceSpeechEngine(callback) {
      tellRecording = callback;
      question.stop();
      tellRecording = undefined;
    },

    doDownloadOralZip: (_address, themeId) =>
      void wait().then(() =>
        emit('oralComplete', isOffline() ? { oralStatus: '5' } : { oralStatus: '4', path: `/cache/oral/${themeId}` }),
      ),
    doOralStart() {
      exercise.start(`/cache/voice/exercise-${Date.now()}.wav`);
      emit('oralComplete', { oralStatus: '0' });
    },
    doOralStop: () => exercise.stop(),
    doOralCancel: () => void exercise.cancel(),
  };
}
