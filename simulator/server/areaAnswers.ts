import { answerComments } from './comments';
import { answerCommon } from './common';
import { answerPairing } from './pairing';
import type { SimulatedServer } from './SimulatedServer';
import { answerUploads } from './uploads';

/** What each area of the app asks the server, one file of answers for each. */
export const areaAnswers: ((server: SimulatedServer) => void)[] = [
  answerUploads,
  answerPairing,
  answerComments,
  answerCommon,
];
