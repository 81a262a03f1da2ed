import { VLKNativePlugin } from '@/framework/host';
import { SettingApi } from '../../../api/SettingApi';
import type { DiskSetting } from '../../../records/DiskSetting';

/** Nothing while the parent has not signed in to the net disk. */
async function readToken(): Promise<string | undefined> {
  const { data } = await SettingApi.getBaiduTokens({ from: 'bdHome' });
  return data.qrUrl ? undefined : data.token;
}

/** Those that the device hasn't applied yet. The device needs the parent's sign-in to do so. */
export async function readWaitingDiskSettings(): Promise<DiskSetting[]> {
  const token = await readToken();
  if (!token) return [];
  VLKNativePlugin.sendUpgradeBaiduCloudToken({ token });
  const { uk } = await SettingApi.getBaiduUinfo({ access_token: token, method: 'uinfo' });
  const { data } = await SettingApi.getBaiduSyncProfile({ uk });
  return data ?? [];
}
