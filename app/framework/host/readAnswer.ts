import { withoutNulls } from '../utils/records';
import type { HostAnswer } from './HostModules';

/** The host's answer as a record. Android hosts send JSON text; nothing, empty text and broken text are null. */
export function readAnswer<T>(answer: HostAnswer): T | null {
  if (typeof answer !== 'string') return withoutNulls((answer as T | undefined) ?? null);
  if (answer === '') return null;
  try {
    return withoutNulls(JSON.parse(answer) as T);
  } catch {
    Logger.info('The host answered with a text that is not JSON.');
    return null;
  }
}
