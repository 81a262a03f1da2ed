/*
 * Keeps, per device, what the parents have put into each entrance, and lists the entrances with
 * the page that each one opens. Joining, deleting and patching share one handler, built by change;
 * they differ only in the edit function that makes the new list from the known and the sent one.
 * The result is stored in the device's map, so the next read of that entrance shows it.
 */
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { GuardApi } from '@/guard/api/GuardApi';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { rememberByDevice } from '../../world/remember';

const ENTRANCES = [
  { code: 'BEDTIME', name: '睡前听', info: '设备首页的月亮图标，晚上八点后自动出现' },
  { code: 'MORNING', name: '晨间磨耳朵', info: '起床后点一下就能播放' },
];

/**
 * The code of an entrance travels in the jump as codes and is also its key in contentsOf. The net
 * disk opens a page of its own and needs no code.
 */
const entrances = [
  ...ENTRANCES.map(({ code, name, info }) => ({
    name,
    info,
    jump: { code: 'Exclusivelist', params: { name, codes: code } },
  })),
  { name: '百度网盘', info: '把网盘里的文件夹放到设备上', jump: { code: 'BdNetDisk', params: {} } },
];

/** What the parents have put into each entrance: uids of albums, or folders of the net disk. */
export const contentsOf = rememberByDevice(
  ({ isEmpty }) =>
    new Map<string, string[]>(
      isEmpty
        ? []
        : [
            ['BEDTIME', ['4101', '4103', '4205', '4301']],
            ['BAIDUDISK', ['/儿歌', '/故事/西游记']],
          ],
    ),
);

/** The places on the device for which the parents choose what is in them. */
export function answerEntrances(server: SimulatedServer): void {
  const { world } = server;
  const change = (edit: (known: string[], contents: string[]) => string[]) =>
    answer<{ contents: string[] }>(({ params: { resourceCode = '' }, query: { deviceId }, body: { contents } }) => {
      // Checked before the map is touched, so a refused request changes nothing. An empty array
      // passes: joined it adds nothing, patched it clears the entrance.
      if (!Array.isArray(contents)) throw new Refusal('内容不能为空', 400);
      const all = contentsOf(world, deviceId);
      // With 4101 and 4103 known, joining 4103 and 4205 gives 4101, 4103, 4205, while deleting
      // 4103 leaves 4101. An entrance without an entry counts as empty.
      const changed = edit(all.get(resourceCode) ?? [], contents);
      all.set(resourceCode, changed);
      return changed;
    });

  server
    .on(
      'GET',
      guardPaths.GET_RESOURCE_ENTRANCE,
      answer(() => (world.isEmpty ? [] : entrances)),
    )
    .on(
      'GET',
      guardPaths.GET_ENTRANCE_CONTENT_LIST,
      answerTo(
        GuardApi.getEntranceContentList,
        ({ params: { resourceCode = '' }, query }) => contentsOf(world, query.deviceId).get(resourceCode) ?? [],
      ),
    )
    .on(
      'POST',
      guardPaths.POST_ENTRANCE_JOIN,
      change((known, contents) => [...new Set([...known, ...contents])]),
    )
    .on(
      'POST',
      guardPaths.POST_ENTRANCE_DELETE,
      change((known, contents) => known.filter((id) => !contents.includes(id))),
    )
    .on(
      'POST',
      guardPaths.POST_ENTRANCE_PATCH,
      change((_known, contents) => contents),
    );
}
