/*
 * Answers what the pages of simple mode ask: the contents of the main screen, the quick entries,
 * the apps shown and the launcher as a whole. Contents come from the collections module, while
 * entries and hidden apps are remembered here for each device. Requests that change something
 * alter these remembered objects in place, and the next reading request finds the change there.
 * The order of the collections is also written to the device's settings by sortCollections.
 */
import { deviceSettingPaths } from '@/domain/deviceSettings/deviceSettingPaths';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { SimpleModeResource } from '@/domain/deviceSettings/SimpleModeResource';
import { MinimalModeApi } from '@/settings/api/MinimalModeApi';
import { minimalModePaths } from '@/settings/api/minimalModePaths';
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { samplePicture } from '../../../media/sampleMedia';
import { answer, answerTo } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import { nextId } from '../../../world/families';
import { rememberByDevice } from '../../../world/remember';
import type { SimulatedArea } from '../../SimulatedArea';
import { listInstalledApps } from '../apps/deviceApps';
import { contentsOf, describeSimpleMode, sortCollections } from './collections';

/**
 * All fields are optional, because what is posted needn't be a complete resource.
 */
type Resource = Partial<SimpleModeResource>;

/**
 * One list for each device, so switching an entry on one leaves the others as they are.
 */
const entriesOf = rememberByDevice(({ isEmpty }) =>
  isEmpty
    ? []
    : [
        { code: 'RECENT', name: '最近播放', enable: true },
        { code: 'CALL', name: '打电话', enable: true },
        { code: 'RECORD', name: '录音', enable: false },
      ],
);

/** The apps that the child doesn't find in simple mode. */
const hiddenAppsOf = rememberByDevice(() => new Set<string>(['203']));

/**
 * Built once when the module loads and the same for every world; each type gets a background
 * picture made from its name.
 */
const TYPES = [
  { type: 'MY_FAV', name: '我的收藏', info: '收藏的专辑' },
  { type: 'MY_CLOUD', name: '我的云盘', info: '上传到云盘的录音和音频' },
  { type: 'MY_BAIDU_PAN', name: '百度网盘', info: '网盘里的文件夹' },
  { type: 'MY_BAIDU_PAN_SHARE', name: '提取码空间', info: '别人分享给你的文件夹' },
  { type: 'MY_BAIDU_PAN_FAV', name: '网盘收藏', info: '在网盘中收藏的内容' },
].map((type) => ({ ...type, bgUrl: samplePicture('source', type.name) }));

/**
 * Covers the contents of the main screen: list, add, remove and the sources to add from.
 * collectionId is taken out of the list, as it serves the simulator's own bookkeeping and isn't
 * part of the resource.
 */
const answerContents = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      deviceSettingPaths.GET_SIMPLE_MODE_RESOURCES,
      answerTo(MinimalModeApi.getCustomResourceList, ({ query, world }) =>
        contentsOf(world, query.deviceId).map(({ collectionId: _collection, ...resource }) => resource),
      ),
    )
    .on<Resource>(
      'POST',
      deviceSettingPaths.POST_SIMPLE_MODE_RESOURCE_ADD,
      answer(({ query, body, world }) => {
        // The order of the spread matters: a posted cover replaces the sample one, but a posted
        // uid is overruled by a new one, so that the entry can be removed by it later.
        contentsOf(world, query.deviceId).push({
          coverUrl: samplePicture('sign', '故事'),
          ...body,
          uid: nextId(world),
        });
      }),
    )
    .on(
      'POST',
      minimalModePaths.DELETE_RESOURCE,
      answer(({ params, query, world }) => {
        // This must be the remembered array itself, as splicing a copy would remove nothing. When
        // the entry of a collection goes, collectionsOf reports that collection as no longer on
        // the main screen.
        const resources = contentsOf(world, query.deviceId);
        // The uid in the path is text, the stored one a number.
        const index = resources.findIndex(({ uid }) => String(uid) === params.uid);
        // A uid that isn't found gives -1, and splicing at -1 would take away the last entry.
        if (index >= 0) resources.splice(index, 1);
      }),
    )
    .on(
      'GET',
      minimalModePaths.RESOURCE_TYPES,
      answerTo(MinimalModeApi.getResourceTypes, ({ world }) => (world.isEmpty ? [] : TYPES)),
    );

/**
 * Covers what the child finds besides the contents. The list of apps is made from those installed
 * at the moment of asking, and simpleShow is worked out from the set of hidden ones, so an app
 * installed later is shown unless its id is in the set.
 */
const answerShown = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      minimalModePaths.QUICK_ENTRIES,
      answerTo(MinimalModeApi.getQuickEntryList, ({ query, world }) => entriesOf(world, query.deviceId)),
    )
    .on<{ code: string; enable: boolean }>(
      'POST',
      minimalModePaths.UPDATE_QUICK_ENTRY,
      answer(({ query, body: { code, enable }, world }) => {
        const entry = entriesOf(world, query.deviceId).find((each) => each.code === code);
        // The entry is the remembered object, so this is all the saving there is. An unknown code
        // changes nothing.
        if (entry) entry.enable = enable;
      }),
    )
    .on(
      'GET',
      minimalModePaths.APPS,
      answerTo(MinimalModeApi.getAppList, ({ query: { deviceId }, world }) =>
        listInstalledApps(world, deviceId).map(({ entranceId, name, iconUrl }) => ({
          entranceId,
          name,
          iconUrl,
          desc: '孩子可以在设备上使用',
          simpleShow: !hiddenAppsOf(world, deviceId).has(entranceId),
        })),
      ),
    )
    .on<{ entranceId: string; simpleShow: boolean }>(
      'POST',
      minimalModePaths.UPDATE_APP,
      answer(({ query, body: { entranceId, simpleShow }, world }) => {
        const hidden = hiddenAppsOf(world, query.deviceId);
        // The set holds the opposite of simpleShow: showing an app takes it out, hiding puts it
        // in. Repeating either does no harm.
        if (simpleShow) hidden.delete(entranceId);
        else hidden.add(entranceId);
      }),
    );

/**
 * Gives the launcher screen by screen and takes a new order of the collections. After sorting, the
 * next description lists the entrances in that order, since both use the same contents.
 */
const answerLauncher = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      deviceSettingPaths.GET_SETTING_SIMPLE_MODE_OPTION,
      answerTo(SettingApi.getSettingSimpleModeOptions, ({ query, world }) => describeSimpleMode(world, query.deviceId)),
    )
    .on<{ collectionIds: number[] }>(
      'POST',
      settingPaths.POST_SETTING_SIMPLE_MODE_SORT,
      answer(({ query: { deviceId }, body, world }) => sortCollections(world, deviceId, body.collectionIds)),
    );

/** What a device in simple mode offers. */
export const simpleModePart = {
  answers: [answerContents, answerShown, answerLauncher],
  firstSettings: { [OptionID.SysLauncherViewSimpleCache]: true, [OptionID.SystemLauncherSimpleScheduleToday]: true },
} satisfies SimulatedArea;
