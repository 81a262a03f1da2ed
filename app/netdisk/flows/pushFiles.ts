import type { BaseController } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { VLKNativePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { confirm } from '@/widgets/flows/confirm';
import { requireDeviceOnline } from '@/widgets/flows/requireDeviceOnline';
import { UIKit } from '@/widgets/UIKit';

export interface MediaItem {
  uid: Id;
  path: string;
  isVideo: boolean;
  name: string;
  /** JSON text that names the share that the file belongs to. */
  extraData?: string;
}

/** Tells the device what to play, so that it finds the rest of the folder itself. */
export interface PlayCommand {
  /** "api": the device lists the source itself. "data": the media are in `playData`. */
  playMode: 'api' | 'data';
  /** A folder of the parent's disk, a circle, a custom space or a share. */
  type: 'playPath' | 'playGroup' | 'playSpace' | 'playCapsule';
  token: string;
  playData: object;
}

interface DevicePush {
  list: readonly object[];
  /** How the device gets at the files. Those that it has downloaded need nothing. */
  config?: object;
  /** Where in the list it begins. */
  index?: number;
  /** Found files need it beside the rest. */
  token?: string;
  command?: PlayCommand;
}

interface Question {
  title?: string;
  /** Without one nobody is asked. */
  question?: string;
  /** A device that can't be reached by then is told of. */
  needsDevice?: boolean;
}

const DISK_APP = 'com.vlk.phone.bdnetdisk';
const OFFLINE = '设备不在线，请联网后再试';

/** Before something that the device has to take part in. */
export const requireDevice = (): Promise<boolean> => requireDeviceOnline(OFFLINE);

/** Says why there is nothing to do. */
export const tell = (page: BaseController, text: string, title = '温馨提示'): void =>
  UIKit.showSingleButtonConfirmDialog(page, title, text);

/** The device plays these files at once, if the parent agrees. One of the Max class is only told the command. */
export async function pushFiles(
  page: BaseController,
  { command, ...subChannel }: DevicePush,
  { title = '推送音频', question, needsDevice }: Question,
): Promise<void> {
  if (question && !(await confirm(page, question, { title, enterTitle: '推送设备' }))) return;
  if (needsDevice && !(await requireDevice())) return;
  const isTold = command && (await DeviceUtil.isTypeOfMax());
  const push = isTold
    ? { packageName: DISK_APP, data: command }
    : { channel: 'cloud', subChannel, ...(command && { ext: command }) };
  page.inItsName(() => VLKNativePlugin.pushCompilationsToDevice(push));
}
