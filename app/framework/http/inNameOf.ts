import { getCommonIds } from '../host/whoIsInUse';
import type { Failure } from './Failure';

/** The user, device and child that are in use at this moment. */
export const findSubject = async (): Promise<string> => JSON.stringify(await getCommonIds());

export const SWITCHED: Failure = { code: 0, msg: '当前设备或宝宝已切换，刚才的修改没有保存' };

/** Whoever sends something: a page, or a piece that goes on without one. */
export interface Sender {
  /** The user, device and child that it works for. Nothing where each address says for whom it is. */
  readonly belongsTo?: Promise<string> | string;
  /** Another one is in use by now, so nothing was sent. */
  onRefused?(): void;
}

let current: Sender | undefined;

/**
 * Whatever the work sends before it first waits goes out in this name. Pages do it by themselves: for the events of their
 * views, the answers to their dialogs, and calls behind the wait indicator. A step that follows an answer says it anew:
 *
 *     const draft = await RecordNoteApi.getDraft();
 *     await this.inItsName(() => RecordNoteApi.postDraft(draft));
 */
export function inNameOf<Result>(sender: Sender, work: () => Result): Result {
  const before = current;
  current = sender;
  try {
    return work();
  } finally {
    current = before;
  }
}

/**
 * For work that comes later, after a turn or an answer: it still goes out in the name of whoever asks for it now.
 *
 *     const post = keepName(PhoneApi.postBabyGuardConfig);
 *     await post(change, await readModelFlag());
 */
export function keepName<Args extends unknown[], Result>(work: (...args: Args) => Result): (...args: Args) => Result {
  const sender = current;
  return sender ? (...args) => inNameOf(sender, () => work(...args)) : work;
}

/**
 * The one gate for all that changes something on the server or a device: it only leaves for the device and child that its
 * sender works for. Asked at once, since nobody can tell later who has called; the check itself runs when it is to leave,
 * and answers who sends it.
 */
export function askToSend(what: string): () => Promise<Sender> {
  const sender = current;
  if (!sender) {
    if (__DEV__) console.error(`Nobody stands for "${what}": send it with callOnce, or with the page's inItsName.`);
    return async () => ({});
  }
  const { belongsTo } = sender;
  return async () => {
    if (belongsTo === undefined || (await belongsTo) === (await findSubject())) return sender;
    sender.onRefused?.();
    throw SWITCHED;
  };
}
