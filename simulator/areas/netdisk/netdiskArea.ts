import type { SimulatedArea } from '../SimulatedArea';
import { answerFiles } from './files';

export const netdiskArea = { answers: [answerFiles] } satisfies SimulatedArea;
