import { isLost } from './Failure';

/**
 * Calls the server. When the answer was lost, `find` looks whether it has happened all the same, and answers what the call
 * would have; nothing where it hasn't, or where nobody can tell.
 */
export async function orFind<Answer>(
  call: () => Promise<Answer>,
  find: () => Promise<Answer | undefined>,
): Promise<Answer> {
  try {
    return await call();
  } catch (failure) {
    const found = isLost(failure) ? await find().catch(() => undefined) : undefined;
    if (found === undefined) throw failure;
    return found;
  }
}
