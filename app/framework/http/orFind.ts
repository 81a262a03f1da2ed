import { isLost } from './Failure';

type Find<Answer> = () => Promise<Answer | undefined>;

/**
 * What is found by something having gone, as after a deletion, is found just as well while the server leaves out the list
 * for a moment. So it is only believed when a second look says the same.
 */
export const findSurely = async <Answer>(find: Find<Answer>): Promise<Answer | undefined> =>
  (await find()) === undefined ? undefined : find();

/**
 * Calls the server. When the answer was lost, `find` looks whether it has happened all the same, and answers what the call
 * would have; nothing where it hasn't, or where nobody can tell.
 */
export async function orFind<Answer>(call: () => Promise<Answer>, find: Find<Answer>): Promise<Answer> {
  try {
    return await call();
  } catch (failure) {
    const found = isLost(failure) ? await findSurely(find).catch(() => undefined) : undefined;
    if (found === undefined) throw failure;
    return found;
  }
}
