/*
 * Serves the contents of a course: counting, listing, adding, removing and sorting them. Each of
 * these handlers first lets targetOf find the stored contents that the request's fields point to,
 * and the changing ones write to that object directly, so later requests see the result. Sorting
 * takes two steps: the preview works out an order on copies, and a second request sends back the
 * ids in the order to be stored. A change can also set the course back to its first day through
 * restart.
 */
import { EdifyApi } from '@/edify/api/EdifyApi';
import { edifyPaths } from '@/edify/api/paths';
import { pageOf } from '../../server/answers';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { type Contents, contentsOf, findCourse, targetOf } from './courses';

type Fields = Record<string, unknown>;

interface SentContent {
  contentId: number;
  name?: string;
  resourceId: number;
  resourceType: string;
}

/**
 * The loose fields carry whatever targetOf and restart need to find the course, so the body can be
 * passed to them whole.
 */
type Target = Fields & { forceRestart?: boolean; datas?: SentContent[]; resources?: Contents['resources'] };

/** What a folder holds is only known from those who add it. */
const describeFile = ({ contentId: uid, name = '', resourceId, resourceType }: SentContent) => {
  // The resource is stored under both albumId and its own name. Sorting and removing match
  // contents to their source by resourceId, so it must not be lost here.
  const file = { uid, name, coverUrl: '', duration: 180, playCnt: 0, likeCnt: 0, albumId: resourceId, albumName: '' };
  return { ...file, resourceId, resourceType };
};

const COUNT_OF_EACH = 1;

/** Sources take turns, each with so many of its contents. */
function mix({ contents }: Contents, order: { resourceId: number; contentNum?: number }[]): Contents['contents'] {
  // Ids are compared as text because they may arrive as numbers or strings. Contents whose source
  // is not in the order land in no queue and so are missing from the mix.
  const queues = order.map(({ resourceId, contentNum = COUNT_OF_EACH }) => ({
    contentNum,
    queue: contents.filter((content) => String(content.resourceId) === String(resourceId)),
  }));
  // With a1, a2, a3 taken two at a time and b1, b2 one at a time, the rounds give a1, a2, b1 and
  // then a3, b2.
  const mixed: Contents['contents'] = [];
  // splice shortens the queue it takes from, and that is what ends the loop, so contentNum has to
  // be at least 1. A queue with fewer left gives what it has. The queues are fresh arrays from
  // filter, so the course's own contents stay whole.
  while (queues.some(({ queue }) => queue.length > 0)) {
    for (const { queue, contentNum } of queues) mixed.push(...queue.splice(0, contentNum));
  }
  return mixed;
}

export function answerContents(server: SimulatedServer): void {
  const { world } = server;
  /** A course whose contents change may begin again. */
  const restart = (deviceId: string | undefined, { forceRestart, courseId }: Fields): void => {
    // A missing courseId becomes NaN, which is not above 0, so contents that do not belong to a
    // course yet skip the search for one.
    if (forceRestart && Number(courseId) > 0) findCourse(world, deviceId, courseId).learnDays = 0;
  };
  server
    .on(
      'GET',
      edifyPaths.GET_EDIFY_CONTENTS_COUNT,
      answerTo(EdifyApi.getEdifyCourseCount, ({ query }) => targetOf(world, query.deviceId, query).contents.length),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_CONTENTS,
      answerTo(EdifyApi.getEdifyCourseContents, ({ query }) => ({ ...targetOf(world, query.deviceId, query) })),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_COURSE_CONTENTS_LIST,
      answerTo(EdifyApi.getEdifyCourseContentsList, ({ query }) =>
        pageOf(targetOf(world, query.deviceId, query).contents, query),
      ),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_CONTENTS_LOCK_STATE,
      answerTo(EdifyApi.getEdifyContentsLockState, ({ query: { resourceId } }) =>
        Number(resourceId) % 11 === 0
          ? { tips: '该专辑需要开通会员后才能熏听', state: 'NO_RIGHTS' }
          : { tips: '', state: '' },
      ),
    )
    .on<Target>(
      'POST',
      edifyPaths.POST_EDIFY_CONTENTS_ADD,
      answer(({ query: { deviceId }, body }) => {
        const target = targetOf(world, deviceId, body);
        // The uids are noted before anything is added, so contents the course already has are not
        // appended a second time.
        const known = new Set(target.contents.map(({ uid }) => uid));
        const sources = body.resources ?? [];
        // The full records of the sources' tracks are preferred. A content found in none of them
        // is described from the few fields that were sent.
        const tracks = sources.flatMap(({ uid, type }) => contentsOf(uid, type).contents);
        const added = (body.datas ?? []).map(
          (data) => tracks.find(({ uid }) => uid === data.contentId) ?? describeFile(data),
        );
        target.contents.push(...added.filter(({ uid }) => !known.has(uid)));
        for (const source of sources) {
          // A source that contentsOf cannot describe is kept as sent, with an empty cover, so its
          // contents still have a resource to belong to.
          const resource = contentsOf(source.uid, source.type).resources[0] ?? { ...source, coverUrl: '' };
          if (!target.resources.some(({ uid }) => uid === resource.uid)) target.resources.push(resource);
        }
        restart(deviceId, body);
      }),
    )
    .on<Target>(
      'POST',
      edifyPaths.POST_EDIFY_CONTENTS_REMOVE,
      answer(({ query: { deviceId }, body }) => {
        const target = targetOf(world, deviceId, body);
        // A body without datas gives an empty set, and nothing is removed.
        const removed = new Set(body.datas?.map(({ contentId }) => contentId));
        target.contents = target.contents.filter(({ uid }) => !removed.has(uid));
        // This has to follow the removal above, as it looks at what is left: a resource stays
        // while one of its contents does and goes with the last.
        target.resources = target.resources.filter(({ uid }) =>
          target.contents.some(({ resourceId }) => resourceId === uid),
        );
        restart(deviceId, body);
      }),
    )
    .on<Fields & { sortType: string; datas: { resourceId: number; contentNum?: number }[] }>(
      'POST',
      edifyPaths.POST_EDIFY_CONTENTS_SORT_PREVIEW,
      answerTo(
        EdifyApi.postEdifyContentsSortPreview,
        ({ query: { deviceId }, body: { sortType, datas, ...target } }) => {
          const { resources, contents } = targetOf(world, deviceId, target);
          // A source that is not in the order gets -1 and therefore sorts ahead of the named ones.
          const place = (uid: unknown) => datas.findIndex(({ resourceId }) => String(resourceId) === String(uid));
          // These are functions so that just the chosen order is worked out. The numeric
          // comparison puts 第2集 before 第10集. toSorted and mix return new arrays, which keeps the
          // preview from touching the stored order.
          const sorted = {
            CONTENT_NAME: () => contents.toSorted((a, b) => a.name.localeCompare(b.name, 'zh', { numeric: true })),
            RESOURCE_ORDER_NUM: () => contents.toSorted((a, b) => place(a.resourceId) - place(b.resourceId)),
            RESOURCE_MIX: () => mix({ resources, contents }, datas),
          }[sortType];
          // Resources follow the order of datas whatever the sort type. An unknown type leaves the
          // contents as they were.
          return {
            resources: resources.toSorted((a, b) => place(a.uid) - place(b.uid)),
            contents: sorted?.() ?? contents,
          };
        },
      ),
      { changes: false },
    )
    .on<Fields & { data: { contentIds: number[] } }>(
      'POST',
      edifyPaths.POST_EDIFY_CONTENTS_SORT,
      answer(({ query: { deviceId }, body: { data, ...target } }) => {
        const found = targetOf(world, deviceId, target);
        // With the ids 30, 10, 20 the places are 0, 1 and 2. A content that is not listed also
        // counts as 0, and since the sort is stable, ties keep their earlier order.
        const place = new Map(data.contentIds.map((uid, index) => [uid, index]));
        found.contents = found.contents.toSorted((a, b) => (place.get(a.uid) ?? 0) - (place.get(b.uid) ?? 0));
        restart(deviceId, target);
      }),
    );
}
