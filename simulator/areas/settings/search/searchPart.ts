/*
 * Lists the apps that the device's search looks through and saves the parent's choice. The order
 * is a setting of the device, while whether an app is searched belongs to that app's own setting.
 * Reading joins the two, and saving splits them again.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { answer, answerTo, Refusal } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import type { World } from '../../../world/World';
import type { SimulatedArea } from '../../SimulatedArea';
import { appsOn, findApp } from '../apps/deviceApps';

/** The apps that the device can search through, in their first order. */
const SOURCES = ['105', '106', '102', '101', '201', '202', '203'];
/** Official content is always found. */
const LOCKED = '105';

const ORDER = OptionID.AppAlbumSearchSettingApp;

function listSources(world: World, deviceId = '') {
  // Until an order has been saved, the first order holds.
  const order = (world.settingValues.get(deviceId, ORDER)?.value as string[] | undefined) ?? SOURCES;
  // The result follows the order, not the list of apps. An id whose app isn't on this device is
  // dropped: with one of the seven missing, six sources are listed.
  return order.flatMap((id) => {
    const app = appsOn(world, deviceId).find(({ entranceId }) => entranceId === id);
    if (!app) return [];
    const { entranceId, entrancePackName, name, setting } = app;
    const { enableSearch } = setting.read(world, deviceId);
    return { entranceId, entrancePackName, name, enableSearch, locked: entranceId === LOCKED };
  });
}

interface Source {
  entranceId: string;
  enableSearch: boolean;
}

const answerSources = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      settingPaths.GET_APPSTORE_APP_SEARCH_SETTINGS,
      answerTo(SettingApi.getAppSearchSettings, ({ query: { deviceId }, world }) => listSources(world, deviceId)),
    )
    .on<{ items: Source[] }>(
      'POST',
      settingPaths.POST_APPSTORE_APP_SEARCH_SETTINGS_MODIFY,
      answer(({ query: { deviceId = '' }, body: { items }, world }) => {
        // The posted list replaces the whole order, so a source left out would vanish from later
        // answers. It must therefore have as many items as are listed now, and this is checked
        // before anything is written.
        if (items.length !== listSources(world, deviceId).length) throw new Refusal('搜索来源不完整', 400);
        for (const { entranceId, enableSearch } of items) {
          // An id that belongs to no app is passed over here.
          findApp(entranceId)?.setting.write(world, deviceId, { enableSearch });
        }
        // The order of the items as posted is the order to keep.
        const order = items.map(({ entranceId }) => entranceId);
        world.settingValues.write(deviceId, ORDER, order);
      }),
    );

/** What the device's search looks through. */
export const searchPart = {
  answers: [answerSources],
  exampleParams: {
    SettingSearchSetting: { entranceId: '377' },
    ResourceChannelSetting: { entranceId: '201', title: '看图识字' },
  },
} satisfies SimulatedArea;
