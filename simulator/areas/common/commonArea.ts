import type { SimulatedArea } from '../SimulatedArea';
import { answerComments } from './comments';
import { answerCommon } from './commonAnswers';
import { commonExamples } from './commonExamples';

export const commonArea = {
  answers: [answerComments, answerCommon],
  exampleParams: commonExamples,
} satisfies SimulatedArea;
