import type { SimulatedArea } from '../SimulatedArea';
import { answerGuardConfig } from './guardConfig';

export const guardArea = { answers: [answerGuardConfig] } satisfies SimulatedArea;
