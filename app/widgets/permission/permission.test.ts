/*
 * Checks `PermissionKit` and `sendBleData` against simulated phones. `openAndroid` replaces the
 * permission service and some native calls with recorders that share one log, so the tests can
 * compare the order of explanations, questions and sends as well as the final answer. The iPhone
 * cases replace only the location status. Each test opens its screen before it calls `page()`,
 * which looks up the route at that moment.
 */
import { screen } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import type { PermissionAnswer } from '@/framework/host';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { PermissionKit } from './PermissionKit';
import { sendBleData } from './sendBleData';

/**
 * The route added last; the `!` relies on a screen having been opened before.
 */
const page = () => [...DApplication.getRouteMap().values()].at(-1)!;

interface Phone {
  apiLevel?: number;
  /** What the system answers; permissions that aren't here were granted before. */
  answers?: Record<string, PermissionAnswer>;
}

/** A phone that writes down what the user is asked and told. */
async function openAndroid({ apiLevel = 32, answers = {} }: Phone) {
  const log: string[] = [];
  const { host, native, phone } = await openScreen('Example', {}, { platform: 'android' });
  const permissions = {
    apiLevel,
    // A name listed in `answers` counts as not granted yet, even when its answer is 'granted', so
    // the kit has to ask for it.
    check: async (name: string) => !(name in answers),
    // One request makes one log entry, its names joined by "+". Only the first name is answered,
    // which is also the only one that the kit reads.
    request: async ([name = '', ...others]: string[]) => {
      log.push([name, ...others].join('+'));
      return { [name]: answers[name] };
    },
  };
  Object.assign(host.phone, { permissions });
  Object.assign(native.VLKNativePlugin, {
    showPermissionRemarkDialog: (action: string) => log.push(`explains ${action}`),
    dismissPermissionRemarkDialog: () => log.push('explained'),
    sendBleData: (...values: unknown[]) => log.push(`sends ${values.join()}`),
  });
  return { log, phone };
}

// On 30 the scan permission is skipped, as it starts at 31; on 33 the reading one is, as it ends
// at 32. The 'denied' would show up in the log if the kit asked all the same.
test.each([
  [30, 'BLUETOOTH_SCAN'],
  [33, 'READ_EXTERNAL_STORAGE'],
])('nothing is asked for what Android %i does not know (%s) or the user has granted', async (apiLevel, unknown) => {
  const { log } = await openAndroid({ apiLevel, answers: { [unknown]: 'denied' } });
  expect(await PermissionKit.isGranted(page(), 'BLUETOOTH_SCAN', 'READ')).toBe(true);
  expect(log).toEqual([]);
});

test('the exact location is asked for together with the other, as Android wants it', async () => {
  const { log } = await openAndroid({ answers: { ACCESS_FINE_LOCATION: 'granted' } });
  await settle(() => PermissionKit.isGranted(page(), 'ACCESS_FINE_LOCATION'));
  expect(log).toContain('ACCESS_FINE_LOCATION+ACCESS_COARSE_LOCATION');
});

test('the first refusal ends the questions and is explained', async () => {
  const { log, phone } = await openAndroid({
    answers: { RECORD_AUDIO: 'granted', READ_EXTERNAL_STORAGE: 'never_ask_again', WRITE_EXTERNAL_STORAGE: 'denied' },
  });
  let isGranted: boolean | undefined;
  await settle(async () => {
    isGranted = await PermissionKit.isGranted(page(), 'RECORD_AUDIO', 'READ', 'WRITE');
  });
  expect(isGranted).toBe(false);
  // The writing permission is missing here because the loop stops at the refusal before it. The
  // last 'explained' shows that the explanation is taken away after a refusal, too.
  expect(log).toEqual([
    'explains record_audio',
    'RECORD_AUDIO',
    'explained',
    'explains external_storage',
    'READ_EXTERNAL_STORAGE',
    'explained',
  ]);
  expect(screen.getByText('在设置-应用-Velko-权限中开启读取储存权限，以正常使用功能')).toBeOnTheScreen();
  await tap('去设置');
  expect(phone.getScreen()).toMatchObject({ otherApp: '手机设置', dialog: { message: 'Velko 的权限' } });
});

// The last column is the dialog's text, null for no dialog: a 'denied' location gives false
// without a word, only 'undetermined' is explained.
test.each([
  ['granted', true, null],
  ['undetermined', false, '请授予定位权限，以正常使用功能'],
  ['denied', false, null],
])('an iPhone whose location permission is %s', async (status, expected, message) => {
  const { native } = await openScreen('Example');
  Object.assign(native.WifiInfo!, { checkAuthorizationStatus: async () => status });
  // Without the location among the keys the status is never read, so this holds in every row.
  expect(await PermissionKit.isGranted(page(), 'READ', 'RECORD_AUDIO')).toBe(true);
  let isGranted: boolean | undefined;
  await settle(async () => {
    isGranted = await PermissionKit.isGranted(page(), 'ACCESS_FINE_LOCATION');
  });
  expect(isGranted).toBe(expected);
  expect(screen.queryByText(/权限/)?.props.children ?? null).toBe(message);
});

test('Bluetooth data is only sent with the permission for it', async () => {
  // Scanning isn't listed and passes as granted; the refusal comes from the second permission that
  // sending needs.
  const refused = await openAndroid({ answers: { BLUETOOTH_CONNECT: 'denied' } });
  await settle(() => sendBleData(page(), 1, 2, 3));
  expect(refused.log).not.toContain('sends 1,2,3');
  const granted = await openAndroid({});
  await settle(() => sendBleData(page(), 1, 2, 3));
  // The whole log is compared, so this also proves that no question came before the sending.
  expect(granted.log).toEqual(['sends 1,2,3']);
});
