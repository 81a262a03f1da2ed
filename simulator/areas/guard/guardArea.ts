import type { SimulatedArea } from '../SimulatedArea';
import { answerRules } from './rules';

export const guardArea = { answers: [answerRules] } satisfies SimulatedArea;
