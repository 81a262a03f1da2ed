import { isLost } from '@/framework/http/Failure';
import { orFind } from '@/framework/http/orFind';

/** Those whose last answer was lost, as long as nobody has looked what has happened. */
interface Doubts<Key> {
  has(key: Key): boolean;
  add(key: Key): unknown;
  delete(key: Key): unknown;
}

/**
 * Makes what must not exist twice. `find` looks whether it is there: when the answer to the call was lost, and before the
 * next try as long as nobody knows.
 */
export async function callSurely<Key, Answer>(
  doubts: Doubts<Key>,
  key: Key,
  call: () => Promise<Answer>,
  find: () => Promise<Answer | undefined> = async () => undefined,
): Promise<Answer> {
  const found = doubts.has(key) ? await find() : undefined;
  doubts.delete(key);
  if (found !== undefined) return found;
  try {
    return await orFind(call, find);
  } catch (failure) {
    if (isLost(failure)) doubts.add(key);
    throw failure;
  }
}
