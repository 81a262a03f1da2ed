import { ApkSetting, type LimitStatus } from '@/domain/deviceApps/DeviceApp';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { GuardApi } from '../../api/GuardApi';

/** The device's apps with this limit. Their count is the server's; where they end tells an empty page. */
export async function loadAppsWith(status: LimitStatus, request: PageRequest): Promise<Page<ApkSetting>> {
  const { data } = await GuardApi.getApkSetting(request, status);
  const rows = ApkSetting.entitysWithArray<ApkSetting>(data?.datas);
  return { rows, total: data?.count, isOver: rows.length === 0 };
}
