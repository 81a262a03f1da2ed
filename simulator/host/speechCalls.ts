/*
 * Simulates a spoken question to the assistant: a silent recorder takes the place of the speech
 * engine, and once it reports its end, a fixed transcript goes to the app's callback and two fixed
 * replies follow as events. The callback comes only with the stop call, so it is kept in a
 * variable that the recorder's handler reads later.
 */
import { assistantSettings } from '@/chat/settings';
import type { SpeechCalls } from '@/framework/host/contract/SpeechCalls';
import type { AiReply } from '@/framework/host/HostModules';
import { createOralCalls } from '../areas/growthmap/createOralCalls';
import { sampleSound } from '../media/sampleMedia';
import { pause } from '../world/pause';
import { SilentRecorder } from './SilentRecorder';
import type { Simulation } from './Simulation';

const SPOKEN_REPLY: AiReply = {
  type: 'SPEAKING',
  path: sampleSound(71, 4),
  duration: 4,
  message: '好的，我为孩子准备了一个英语启蒙计划，你看看合适吗？',
};

const PLAN_REPLY: AiReply = {
  type: 'EDIFY',
  edify: JSON.stringify({
    name: '英语启蒙儿歌',
    startTime: '20:00',
    weekdays: '周一至周五',
    newLearningNum: 2,
    tracks: assistantSettings.files.map(({ server_filename: name }, index) => ({ uid: index + 1, name })),
    fsId: 880_100_200,
  }),
};

/** Speech that is understood or scored. To the assistant everybody says the same. */
export function createSpeechCalls(simulation: Simulation): SpeechCalls {
  const { world, emit } = simulation;
  const isOffline = () => world.isServerDown || !world.isPhoneOnline;

  /** The assistant speaks, and then shows the plan that it has made. */
  async function answerQuestion(): Promise<void> {
    for (const reply of [SPOKEN_REPLY, PLAN_REPLY]) {
      await pause(world.latency * 20);
      // Asked after each pause, so a connection lost meanwhile drops this reply and any after it.
      // With a latency of 50, each reply waits for pause(1000).
      if (isOffline()) return;
      emit('notifyPlayAiAudio', reply);
    }
  }

  type Tell = (path: string, seconds: number, text: string) => void;
  let tell: Tell | undefined;
  const question = new SilentRecorder(simulation, {
    finished: ({ path, length }) => {
      // A recording that ends before the first stop call finds no callback here, yet the replies
      // still follow.
      tell?.(path, length, '每天晚上睡觉前，给孩子安排一点英语启蒙');
      void answerQuestion();
    },
  });

  return {
    startByteDanceSpeechEngine: () => question.start(`/cache/voice/question-${Date.now()}.wav`),
    stopByteDanceSpeechEngine(callback) {
      // Must be set before the stop, in case the recorder reports its end from within that call.
      tell = callback;
      question.stop();
    },

    ...createOralCalls(simulation),
  };
}
