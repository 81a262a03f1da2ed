import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';

export interface SettingChange {
  id: SettingId;
  value: unknown;
  /** When the user changed it, in milliseconds; a few settings carry it. */
  ts?: number;
}

const pending = new Map<string, Promise<unknown>>();
const written = new Map<string, { value: unknown; count: number }>();
let writeCount = 0;

/** Sends changes after the earlier ones of the same settings, so that the last one is what the server keeps. */
export async function writeInOrder(changes: readonly SettingChange[], send: () => Promise<unknown>): Promise<void> {
  const earlier = Promise.allSettled(changes.map(({ id }) => pending.get(id) ?? Promise.resolve()));
  const write = earlier.then(send);
  for (const { id } of changes) pending.set(id, write);
  try {
    await write;
    writeCount++;
    for (const { id, value } of changes) written.set(id, { value, count: writeCount });
  } finally {
    for (const { id } of changes) if (pending.get(id) === write) pending.delete(id);
  }
}

/** Reads values; what was written while the answer was on its way counts more than the answer. */
export async function readInOrder(read: () => Promise<SettingValueEntity[]>): Promise<SettingValueEntity[]> {
  const countBefore = writeCount;
  const values = await read();
  return values.map((entry) => {
    const { value, count = 0 } = written.get(entry.id) ?? {};
    return count > countBefore ? SettingValueEntity.copy(entry, { value, waiting: true }) : entry;
  });
}
