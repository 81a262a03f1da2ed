import type { ApkChange } from '../../api/appCalls';
import { GuardApi } from '../../api/GuardApi';

const WRITTEN = 1;

/** Changes an app's limit or one of its settings; throws when the server hasn't taken it. */
export async function modifyApp(change: ApkChange): Promise<void> {
  const { data } = await GuardApi.postAPKSETTINGMODIFY(change);
  if (data !== WRITTEN) throw { msg: '设置没有保存，请重试' };
}
