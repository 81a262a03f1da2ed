import { SettingApi } from '@/domain/deviceSettings/api/SettingApi';
import { VLKNativePlugin } from '@/framework/host';

/** What the net disk hides from the device: files, share circles and spaces. */
export type DiskSetting = 'hideFolderIds' | 'hideGroupIds' | 'shareLink';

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
  return (data ?? []) as DiskSetting[];
}
