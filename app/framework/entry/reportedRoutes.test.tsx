import { openScreen } from '~simulator/testing/openScreen';

const WIFI = { id: 1, ssid: 'Tangtang-Home', password: 'tangtang2021' };

/** What the host keeps of the open pages. */
async function recordOf(routeName: string, params: object) {
  const { phone } = await openScreen(routeName, { ...params });
  const [layer] = phone.getScreen().layers;
  return layer?.kind === 'entry' ? layer.routes : [];
}

test.each([
  ['AddNewWifi', { isNewAdd: false, data: WIFI }],
  ['ConfigPairing', { wifiInfo: WIFI }],
  ['MemoryPassword', { password: WIFI.password }],
  ['BdNetDiskAdd', { access_token: '121.abc', token: '121.abc' }],
  ['AccountVerify', { phone: '13800001001' }],
])('the host learns that %s is open, and none of its secrets', async (routeName, params) => {
  const [page] = await recordOf(routeName, params);
  expect(page).toMatchObject({ routeName, params: { isMain: true } });
  expect(Object.keys(page?.params ?? {}).sort()).toEqual(['bundleName', 'isMain', 'prePage']);
});

test('the host still learns which book is open', async () => {
  expect(await recordOf('CartoonbookDetail', { uid: 7101 })).toMatchObject([{ params: { uid: 7101 } }]);
});
