import { type MqttMessage, readReport } from '@/framework/mqtt/MqttMessage';
import { Entity } from '@/framework/records/Entity';
import { plainFields } from '@/framework/utils/records';

/** How full the device is, as the device words it. */
export class StorageSpaceInfo extends Entity {
  usedSpace = '';
  freeSpace = '';
  totalSpace = '';
  rereadResource = '';
  myResource = '';
  bdCloudResource = '';
  netCloudResource = '';
  systemAndOther = '';
  temporaryResource = '';
}

/** Something that the device is downloading. */
export class CacheTaskEntity extends Entity {
  taskName = '';
  taskId = '';
  /** 0 waits, 1 is being downloaded, 2 is paused, 3 has failed. */
  taskStatus: string | number = '';
  isSingleTask = false;
  url = '';
  tag = '';
  downloadId = 0;
  key = '';
  isSelect = false;
  /** Such as 45%. */
  progressText = '';

  /** Some devices leave the id out: then something else tells the task from the others. */
  protected override complete(): void {
    this.taskId ||= this.key || this.url || String(this.downloadId || this.taskName);
  }
}

export const STORAGE_REPORT = 'storageSpaceResult';
export const DOWNLOADS_REPORT = 'downloadListResult';

// Both answer nothing for another message, and for a broken one.

export function readSpaces({ cmd, body }: MqttMessage): Partial<StorageSpaceInfo> | undefined {
  const report = cmd === STORAGE_REPORT ? readReport(body) : undefined;
  return report && plainFields(report);
}

export function readDownloads({ cmd, body }: MqttMessage): CacheTaskEntity[] | undefined {
  const { list } = ((cmd === DOWNLOADS_REPORT && readReport(body)) || {}) as { list?: unknown };
  return Array.isArray(list) ? CacheTaskEntity.entitysWithArray(list).filter(({ taskId }) => taskId !== '') : undefined;
}
