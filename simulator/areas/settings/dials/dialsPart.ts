/*
 * Answers the app's requests about the dials of a device and about the contents that can stand on
 * them. The dial requests all work on the record that `dialsOf` gives for a device: its `list`,
 * the number of the `current` one and the `nextId` to hand out. Changing requests alter that
 * record in place, and later reads see the result. The requests about contents leave this record
 * alone and take their answers from `dialContents`.
 */
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { samplePicture } from '../../../media/sampleMedia';
import { answer, answerTo, Refusal } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import type { World } from '../../../world/World';
import type { SimulatedArea } from '../../SimulatedArea';
import { DialList } from './DialList';
import { createContentSetting, describeTagTree, listCollections, listContentTypes, listThemes } from './dialContents';
import { DIAL_PLACES, type Dial, dialsOf } from './dials';

/**
 * Taken from `Dial` itself, so that a change to the stored settings shows up here as a type error.
 */
type Content = Dial['settings'][number];

/** The app sends the order of a content by its code alone. */
interface DialBody extends Partial<Pick<Dial, 'name' | 'positions' | 'type'>> {
  /**
   * Differs from the stored form in `pushOrder` alone: a plain string here, an object with a
   * `code` or null in the record.
   */
  settings?: (Omit<Content, 'pushOrder'> & { pushOrder?: string })[];
}

/**
 * The number comes from the path as text, so '802' is turned into 802 before the comparison. Text
 * that is no number becomes NaN, which equals nothing, and ends in the same 404 as an unknown
 * dial.
 */
function findDial(world: World, deviceId: string | undefined, babyDialId: unknown): Dial {
  const dial = dialsOf(world, deviceId).list.find((each) => each.babyDialId === Number(babyDialId));
  if (!dial) throw new Refusal('没有找到该表盘', 404);
  return dial;
}

/**
 * Turns a body into the stored form: a `pushOrder` of 'a' becomes `{ code: 'a' }`, a missing or
 * empty one null. `settings` appears in the result only if it was sent; otherwise an update that
 * just renames a dial would overwrite its contents with undefined.
 */
const read = ({ settings, ...body }: DialBody): Partial<Dial> => ({
  ...body,
  ...(settings && {
    settings: settings.map(({ pushOrder: code, ...setting }) => ({ ...setting, pushOrder: code ? { code } : null })),
  }),
});

function answerDials(server: SimulatedServer): void {
  server
    .on(
      'GET',
      settingPaths.GET_CLOCK_DIAL_LIST,
      answerTo(SettingApi.getClockDialList, ({ query: { deviceId }, world }) => {
        const { list, current } = dialsOf(world, deviceId);
        return list.map(({ babyDialId, type, name, coverUrl }) => {
          // `isSelected` is worked out from `current` at each request and not stored, so selecting
          // another dial needs no change to the list.
          return { babyDialId, type, name, coverUrl, isSelected: babyDialId === current };
        });
      }),
    )
    .on(
      'GET',
      settingPaths.GET_CLOCK_DIAL_POSITIONS,
      answerTo(SettingApi.getClockDialPositions, () => DIAL_PLACES),
    )
    .on(
      'GET',
      settingPaths.GET_CLOCK_DIAL_SETTINGS,
      answerTo(SettingApi.getClockDialSettings, ({ params, query: { deviceId }, world }) =>
        findDial(world, deviceId, params.babyDialId),
      ),
    )
    .on<DialBody>(
      'POST',
      settingPaths.POST_CLOCK_DIAL_CREATE,
      answer(({ query: { deviceId }, body, world }) => {
        const dials = dialsOf(world, deviceId);
        // Takes the number and moves the counter on in one step: with `nextId` at 805 the new dial
        // gets 805 and the next one 806. Deleting doesn't turn the counter back.
        const babyDialId = dials.nextId++;
        const coverUrl = samplePicture('dial', '新表盘');
        // The order matters: the defaults fill what the body leaves out, while the number and the
        // cover come last, so that nothing in the body can replace them.
        const dial: Dial = {
          type: 'clock',
          name: '',
          positions: [],
          settings: [],
          ...read(body),
          babyDialId,
          coverUrl,
        };
        dials.list.push(dial);
      }),
    )
    .on<DialBody>(
      'POST',
      settingPaths.POST_CLOCK_DIAL_UPDATE,
      answer(({ params, query: { deviceId }, body, world }) => {
        // Changes the dial inside the list, and fields that weren't sent keep their values. An
        // unknown number throws before anything is assigned.
        Object.assign(findDial(world, deviceId, params.babyDialId), read(body));
      }),
    )
    .on(
      'POST',
      settingPaths.POST_CLOCK_DIAL_SELECT,
      answer(({ params, query: { deviceId }, world }) => {
        // Stores the number of the dial that was found, not the text from the path, because the
        // list compares it with `===`. If there is no such dial, `current` stays as it was.
        dialsOf(world, deviceId).current = findDial(world, deviceId, params.babyDialId).babyDialId;
      }),
    )
    .on(
      'DELETE',
      settingPaths.DELETE_CLOCK_DIAL,
      answer(({ params, query: { deviceId }, world }) => {
        const dials = dialsOf(world, deviceId);
        const dial = findDial(world, deviceId, params.babyDialId);
        // Without this refusal `current` could name a dial that is no longer in the list, and none
        // would be shown as selected.
        if (dial.babyDialId === dials.current) throw new Refusal('正在使用的表盘不能删除');
        dials.list = dials.list.filter((each) => each !== dial);
      }),
    );
}

/**
 * An unknown content is a 404 for the default setting but an empty list for its tags. The
 * collections are asked for by POST although nothing is altered, hence `changes: false`.
 */
function answerDialContents(server: SimulatedServer): void {
  server
    .on(
      'GET',
      settingPaths.GET_CLOCK_CONTENT_LIST,
      answerTo(SettingApi.getClockContentList, () => ({ list: listContentTypes() })),
    )
    .on(
      'GET',
      settingPaths.GET_CLOCK_DIAL_DEFAULT_SETTING,
      answerTo(SettingApi.getClockDialDefaultSetting, ({ params }) => {
        const setting = createContentSetting(params.dialId);
        if (!setting) throw new Refusal('没有找到该内容', 404);
        return setting;
      }),
    )
    .on(
      'GET',
      settingPaths.GET_CLOCK_CONTENT_TAGS,
      answerTo(SettingApi.getClockContentTags, ({ params }) => ({ list: listThemes(params.dialId) ?? [] })),
    )
    .on(
      'GET',
      settingPaths.GET_CLOCK_CONTENT_TAGS_TREE,
      answerTo(SettingApi.getClockContentTagTree, ({ params }) => describeTagTree(params.dialId)),
    )
    .on(
      'POST',
      settingPaths.POST_CLOCK_DIAL_COLLECTIONS,
      answerTo(SettingApi.postClockDialCollections, ({ world }) => ({ datas: world.isEmpty ? [] : listCollections() })),
      { changes: false },
    );
}

/** The faces of the device's screen. */
export const dialsPart = {
  answers: [answerDials, answerDialContents],
  nativePages: { ClockDialList: { title: '表盘', Content: DialList } },
  exampleParams: {
    SettingDialEditor: { babyDialId: 802, dialType: 'knowledge', isAllowDel: true },
    SettingDialContentEditor: { content: createContentSetting(31), action: 'update', canDelete: true },
    SettingDialContentSelector: { content: createContentSetting(31), action: 'add' },
    SettingDialContentTagSelector: { content: createContentSetting(31), action: 'add' },
    SettingDialCollectionSelector: { content: { dialId: -1, dialName: '我的收藏', isOpen: true }, action: 'add' },
  },
} satisfies SimulatedArea;
