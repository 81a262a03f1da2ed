import { Entity } from '@/framework/records/Entity';
import { withoutNulls } from '@/framework/utils/records';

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
}

export const STORAGE_REPORT = 'storageSpaceResult';
export const DOWNLOADS_REPORT = 'downloadListResult';

/** What a report of the device holds; its data are a JSON text. */
export function readReport<Report extends object>(data: unknown): Report | undefined {
  try {
    return withoutNulls((typeof data === 'string' ? JSON.parse(data) : data) as Report);
  } catch (error) {
    Logger.info('A report of the device was dropped.', error);
    return undefined;
  }
}
