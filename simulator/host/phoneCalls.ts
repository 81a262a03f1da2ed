/*
 * Answers the app's questions about the phone from the simulated state and turns requests to show
 * something into changes of that state. Permissions and settings are left to their own services,
 * while the search history is kept here in memory for as long as the created object lives.
 */
import type { PhoneCalls } from '@/framework/host/contract/PhoneCalls';
import type { Simulation } from './Simulation';

/** The phone's state and settings, and what the host shows over the app. */
/** The host's own notice leads to where it can be allowed. */
const showNotice = ({ phone, settings }: Simulation, message: string): void =>
  phone.showDialog('权限申请', message, [{ title: '知道了' }, { title: '去设置', onPress: settings.openApp }]);

export function createPhoneCalls(simulation: Simulation): PhoneCalls {
  const { world, phone, settings, permissions } = simulation;
  let keywords: string[] = [];

  return {
    isAppForeground: async () => phone.getScreen().otherApp === null,
    isLocationServiceEnable: async () => world.phone.isLocationOn,
    isNetworkConnected: async () => world.isPhoneOnline,
    isHuawei: async () => world.phone.forbidsComments,
    getSoftBoardHeight: async () => 0,

    showToast: (text) => phone.showToast(text),
    showWait: (text) => phone.change({ wait: text }),
    // Empty lines drop out, so a text followed by an empty one gives no blank line at the end.
    showWaitWithInfo: (...lines) => phone.change({ wait: lines.filter(Boolean).join('\n') }),
    hiddenWait: () => phone.change({ wait: null }),

    alertPermissions: () => showNotice(simulation, '请在手机设置中开启相关权限'),
    gotoSetting: settings.openApp,
    gotoLocationSetting: settings.openLocation,
    showPermissionRemarkDialog: () => {},
    dismissPermissionRemarkDialog: () => {},
    // The caller gets no answer: a grant passes silently, and a refusal shows the notice that
    // leads to the settings.
    readContacts: () =>
      void permissions.obtain('contacts').then((isAllowed) => {
        if (!isAllowed) showNotice(simulation, '请在手机设置中允许读取通讯录');
      }),
    isNotificationEnable: async () => permissions.has('notifications'),
    doOpenNotification: settings.openNotifications,
    // No date is compared: the answer is true for as long as notifications aren't allowed.
    isDateExpireOfShowOpenNotificationAlert: async () => !permissions.has('notifications'),

    voiceCachePath: () => '/cache/voice',
    imageCachePath: () => '/cache/image',
    mkDir: async () => undefined,

    getSearchHistory: async () => keywords,
    setSearchHistory(keyword) {
      // A repeated keyword moves to the front: with b, a stored, searching for a gives a, b.
      // Building a new array leaves one that was handed out earlier unchanged.
      keywords = [keyword, ...keywords.filter((other) => other !== keyword)];
    },
    clearSearchHistory() {
      keywords = [];
    },
  };
}
