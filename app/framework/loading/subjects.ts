import type { Failure } from '../http/Failure';
import { findSubject } from './LatestCall';

export const SWITCHED: Failure = { code: 0, msg: '当前设备或宝宝已切换，刚才的修改没有保存' };

/** Before something is written: fails when the user has switched to another device or child since. */
export async function requireSubject(subject: Promise<string> | string): Promise<void> {
  if ((await subject) !== (await findSubject())) throw SWITCHED;
}
