import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { NET_DISK_ENTRANCE } from '@/domain/netDisk/CollectedItem';

/** The folders that the device's entrance to the net disk shows, as the server writes them. */
export const listCollected = async (): Promise<string[]> =>
  (await BaiduApi.getEntranceContentList(NET_DISK_ENTRANCE)).data ?? [];
