import { isLost } from '@/framework/http/Failure';
import { keepName } from '@/framework/http/inNameOf';
import { orFind } from '@/framework/http/orFind';

interface Like {
  /** What is liked, by a name of its own. */
  what: string;
  send: () => Promise<unknown>;
  /** Looks whether the server has it. */
  isSent: () => Promise<boolean>;
}

/** Those whose answer was lost, as long as nobody has looked. */
const inDoubt = new Set<string>();

/** A like counts once, also when its answer gets lost and the parent presses again. */
export async function sendLike({ what, send, isSent }: Like): Promise<void> {
  const sendInName = keepName(send);
  const find = async () => (await isSent()) || undefined;
  const isThere = inDoubt.has(what) && (await find());
  inDoubt.delete(what);
  if (isThere) return;
  try {
    await orFind(sendInName, find);
  } catch (failure) {
    if (isLost(failure)) inDoubt.add(what);
    throw failure;
  }
}
