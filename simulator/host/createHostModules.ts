import { findEntry } from '@/framework/entry/knownRoutes';
import type { HostPlatform } from '@/framework/host';
import type { AnswerCallback, HostModules, HttpMethod, TransportCallback } from '@/framework/host/HostModules';
import type { PhoneSettings } from '../phone/PhoneSettings';
import type { SimulatedBluetooth } from '../areas/pairing/SimulatedBluetooth';
import type { SimulatedDevice } from '../device/SimulatedDevice';
import type { PhoneState } from '../phone/PhoneState';
import { createRechargePlugin } from '../server/payments';
import type { SimulatedServer } from '../server/SimulatedServer';
import { currentBaby, currentDevice, deviceStatus, type World } from '../world/World';
import { createDeviceFunctions } from './deviceFunctions';
import { createFamilyPages } from './familyPages';
import { createSearchHistory } from './searchHistory';

export interface Report {
  name: string;
  args: unknown[];
}

interface Simulation {
  platform: HostPlatform;
  world: World;
  phone: PhoneState;
  server: SimulatedServer;
  device: SimulatedDevice;
  /** Every usage report, in order. */
  reports: Report[];
  bluetooth: SimulatedBluetooth;
  settings: PhoneSettings;
  emit: (eventName: string, payload: object) => void;
  /** Tells the app's pages that the family has changed. */
  notifyFamilyChange: () => void;
}

async function drawQrCode(text: string, width: number): Promise<string> {
  const { toDataURL } = await import('qrcode');
  const address = await toDataURL(text, { width, margin: 1 });
  return address.slice(address.indexOf(',') + 1);
}

function phoneWifi({ phone, networks }: World) {
  const network = phone.isWifiOn ? networks.find(({ ssid }) => ssid === phone.ssid) : undefined;
  return {
    enable: phone.isWifiOn,
    connected: network !== undefined,
    ssid: network?.ssid ?? '',
    encrypted: true,
    frequency: network?.frequency ?? 0,
  };
}

/** The native host app's modules. As an Android host they answer with JSON texts, as an iOS host with records. */
export function createHostModules({
  platform,
  world,
  phone,
  server,
  device,
  reports,
  bluetooth,
  settings,
  emit,
  notifyFamilyChange,
}: Simulation): HostModules {
  const speak = (answer: unknown) => (platform === 'android' && answer ? JSON.stringify(answer) : (answer ?? null));
  const tell = (find: () => unknown) => (callback: AnswerCallback) => callback(speak(find()));

  async function answerRequest(method: HttpMethod, url: string, body: unknown, callback: TransportCallback) {
    const { error, answer } = await server.request(method, url, body);
    callback(error, speak(answer));
  }
  const outsideRequest = (method: HttpMethod, url: string, _host: string, body: unknown, callback: TransportCallback) =>
    void answerRequest(method, url, body, callback);

  const track =
    (name: string) =>
    (...args: unknown[]) =>
      reports.push({ name, args });

  return {
    VLKNativePlugin: {
      getUserId: async () => world.user?.uid ?? 0,
      getCurrentDeviceId: async () => world.currentDeviceId,
      getBabyId: async () => world.currentBabyId,
      getAccessToken: async () => (world.user ? 'simulated-token' : ''),
      getUserInfo: tell(() => world.user),
      getCurrentFamily: tell(
        () =>
          world.family && {
            uid: world.currentBabyId,
            uniformBabyId: currentBaby(world)?.uniformBabyId,
            familyId: world.family.uid,
            limit: { edifyCnt: 10 },
          },
      ),
      getCurrentBabyInfo: tell(() => currentBaby(world)),
      getCurrentDeviceInfo: tell(() => currentDevice(world)),
      getDeviceList: tell(() => world.devices),
      getDeviceStatus: tell(() => deviceStatus(world)),

      isAppForeground: async () => true,
      isLocationServiceEnable: async () => world.phone.isLocationOn,
      isNetworkConnected: async () => world.isPhoneOnline,

      showToast: (text) => phone.showToast(text),
      showWait: (text) => phone.change({ wait: text }),
      hiddenWait: () => phone.change({ wait: null }),

      httpRequest: (method, url, body, callback) => void answerRequest(method, url, body, callback),
      netApiRequest: (method, url, body, callback) => void answerRequest(method, url, body, callback),
      netOutApiRequest: outsideRequest,
      netOutMultipartRequest: outsideRequest,

      sendMqttPublic: (messageId, cmd, data, reply) =>
        void device.receive({ messageId, cmd, data: (data ?? {}) as Record<string, unknown>, reply }),

      voiceCachePath: () => '/cache/voice',
      imageCachePath: () => '/cache/image',
      mkDir: async () => undefined,
      ...createSearchHistory(),

      initShare: () => {},
      SHARE_WECHAT_SCENE_CHAT: 0,
      SHARE_WECHAT_SCENE_TIMELINE: 1,

      onRouteChange: (routes) => phone.setRoutes(routes),
      switchInteractivePopGestureRecognizer: () => {},
      doOpenEntryController: (code, jump) => phone.openEntry(findEntry(code) ?? '', code, jump.params),
      // The host opens routes of the app as well, when a jump asks for a container of their own.
      doOpenNativeController: (code, jump) => {
        const entryName = jump.params?.isMain ? findEntry(code) : undefined;
        if (entryName) phone.openEntry(entryName, code, jump.params);
        else phone.openNative(jump);
      },
      closeEntry: (_pageName, rootTag) => phone.close(rootTag),
      clearAllEntryPages: () => phone.closeAllEntries(),

      showAddBabyOrDeviceDialog: () => phone.showDialog('温馨提示', '请先添加宝贝和设备', [{ title: '知道了' }]),
      alertPermissions: () => phone.showDialog('权限申请', '请在手机设置中开启相关权限', [{ title: '知道了' }]),
      gotoSetting: settings.openApp,
      showPermissionRemarkDialog: () => {},
      dismissPermissionRemarkDialog: () => {},

      ...createFamilyPages(world, phone, notifyFamilyChange),

      getDevicePower: async () => currentDevice(world)?.battery ?? 0,
      ...createDeviceFunctions(world, phone, emit),
      openNativePlayerWithoutTraces: () => phone.openNative({ code: 'PlayerCenter' }),
      gotoLocationSetting: settings.openLocation,
      openQrScanPage: (codeName) => phone.openNative({ code: 'QrcodeScanHome', params: { codeName } }),
      getSoftBoardHeight: async () => 0,
      showWaitWithInfo: (...lines) => phone.change({ wait: lines.join('\n') }),
      exit: () => phone.close(),

      commentDidSend: () => {},
      openCommentDetail: (uid, type) => phone.openNative({ code: 'CommentDetail', params: { uid, type } }),
      showImageOrVideo: (media, index) => phone.openNative({ code: 'CommonPhotoView', params: { media, index } }),
      getImageFromVideo: async () => ({ path: '' }),
      getPaletteImageColor: (_address, callback) => callback('#FFD321'),
      url2QrcodeImageBase64: drawQrCode,
      doSaveImageToPhoto: () => phone.showToast('保存到相册成功'),
      shareWechat: (scene, kind, content) =>
        phone.openNative({ code: 'WeChatShare', params: { scene, kind, content } }),
      SHARE_WECHAT_CONTENT_IMAGE: 0,
      SHARE_WECHAT_CONTENT_LINK: 1,
      SHARE_SAVE_PHOTO: 2,
      nativeInjectDatas: async (cards) => cards,

      pushTracksToDevice: () => phone.showToast('推送成功'),
      pauseMusic: () => {},
    },
    VLKNative: { webAct: () => {}, executeNativeFunc: () => {} },
    DTracker: {
      trackLoad: track('trackLoad'),
      trackUnload: track('trackUnload'),
      trackClick: track('trackClick'),
      trackTabShow: track('trackTabShow'),
      trackItemShow: track('trackItemShow'),
      trackItemHidden: track('trackItemHidden'),
    },
    RechargePlugin: createRechargePlugin(phone),
    WifiInfo: {
      getWifiInfo: tell(() => phoneWifi(world)),
      goToWifiSetting: settings.openWifi,
      checkAuthorizationStatus: async () => (world.phone.arePermissionsRefused ? 'denied' : 'granted'),
    },
    [platform === 'android' ? 'Ble' : 'BlePlugin']: bluetooth.module,
  };
}
