import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import { keepName } from '@/framework/http/inNameOf';

export interface SettingChange {
  id: SettingId;
  value: unknown;
  /** When the user changed it, in milliseconds; a few settings carry it. */
  ts?: number;
}

// Under the name of the setting and whom it belongs to: each device has a value of its own.
const pending = new Map<string, Promise<unknown>>();
const written = new Map<string, { value: unknown; count: number }>();
let writeCount = 0;

const keyOf = (subject: string, id: SettingId): string => `${subject} ${id}`;

/** Sends changes after the earlier ones of the same settings, so that the last one is what the server keeps. */
export async function writeInOrder(
  subject: string,
  changes: readonly SettingChange[],
  send: () => Promise<unknown>,
): Promise<void> {
  const keys = changes.map(({ id }) => keyOf(subject, id));
  const write = Promise.allSettled(keys.map((key) => pending.get(key) ?? Promise.resolve())).then(keepName(send));
  for (const key of keys) pending.set(key, write);
  try {
    await write;
    writeCount++;
    for (const { id, value } of changes) written.set(keyOf(subject, id), { value, count: writeCount });
  } finally {
    for (const key of keys) if (pending.get(key) === write) pending.delete(key);
  }
}

/** Reads values; what was written while the answer was on its way counts more than the answer. */
export async function readInOrder(
  subject: string,
  read: () => Promise<SettingValueEntity[]>,
): Promise<SettingValueEntity[]> {
  const countBefore = writeCount;
  const values = await read();
  return values.map((entry) => {
    const { value, count = 0 } = written.get(keyOf(subject, entry.id)) ?? {};
    return count > countBefore ? SettingValueEntity.copy(entry, { value, waiting: true }) : entry;
  });
}
