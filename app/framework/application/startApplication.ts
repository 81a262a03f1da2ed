import { type Subscription, VLKNativePlugin } from '../host';
import { VLKNotification } from '../host/VLKNotification';
import { followDays } from '../loading/followDays';
import { tellPages } from '../loading/pageNews';
import { CommonModel } from '../storage/CommonModel';
import { cleanUpInBackground } from '../storage/cleanUp';
import { DownloadStorage } from '../storage/DownloadStorage';
import { LocalCache } from '../storage/LocalCache';
import { DApplication } from './DApplication';

async function openLocalData(): Promise<void> {
  await VLKNativePlugin.mkDir(VLKNativePlugin.voiceCachePath());
  await VLKNativePlugin.mkDir(VLKNativePlugin.imageCachePath());
  await LocalCache.initSqlite('vlk');
  await CommonModel.initCommonDataBaseTable();
  await DownloadStorage.init();
  cleanUpInBackground();

  const userId = await DApplication.getUserId();
  const deviceId = await DApplication.getCurrentDeviceId();
  const familyId = await DApplication.getFamilyId();
  if (userId !== 0) {
    // Screens that read the user's tables listen for this event; nobody else has to wait for them.
    CommonModel.initUserDataBaseTable(userId, deviceId, familyId, () => DApplication.emit('dbInitializeComplete'));
  }
}

let network: Subscription | undefined;

function followNetwork(): void {
  network?.remove();
  network = DApplication.addListener<{ type: string }>(VLKNotification.HANDLE_NET_INFO_CHANGE_NOTIFY, ({ type }) => {
    if (type !== 'none') tellPages('online');
  });
}

/** What has to stand before screens can store and receive anything. */
export async function startApplication(): Promise<void> {
  // First of all: the page that opens meanwhile may already wait for an answer of the device.
  VLKNotification.init();
  followNetwork();
  followDays();
  try {
    await openLocalData();
  } catch (error) {
    // Without its local data the app still reaches the server and the devices.
    Logger.info('The local data could not be opened.', error);
  }
  VLKNativePlugin.initShare();
}
