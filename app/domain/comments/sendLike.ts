import { keepName } from '@/framework/http/inNameOf';
import { callSurely } from '@/widgets/flows/callSurely';

interface Like {
  /** What is liked, by a name of its own. */
  what: string;
  send: () => Promise<unknown>;
  /** Looks whether the server has it. */
  isSent: () => Promise<boolean>;
}

/** By the names of what is liked. */
const inDoubt = new Set<string>();

/** A like counts once, also when its answer gets lost and the parent presses again. */
export async function sendLike({ what, send, isSent }: Like): Promise<void> {
  await callSurely(inDoubt, what, keepName(send), async () => (await isSent()) || undefined);
}
