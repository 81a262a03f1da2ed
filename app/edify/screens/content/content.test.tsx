/*
 * Plays user errands on the content screens against the simulator and checks what was sent, shown
 * or opened. Most errands are rows of one table: a screen, the labels to tap in order, the
 * expected outcome and, where needed, a prepared world, parameters or a scenario. The two tests at
 * the end stand apart because they need their own server answer or look through the raw requests.
 */
import { contentsOf, coursesOf } from '~simulator/areas/edify/courses';
import type { Simulator } from '~simulator/createSimulator';
import { answer } from '~simulator/server/Refusal';
import { move, press, testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { edifyPaths } from '../../api/paths';

/** The first course also plays a second album. */
const addAlbum = ({ world }: Simulator) => {
  // Adds to the course that comes first for the current device, so that sorting by album has two
  // albums to put in order.
  const [course] = coursesOf(world, world.currentDeviceId).list;
  const { resources, contents } = contentsOf(4505);
  course!.resources.push(...resources);
  course!.contents.push(...contents);
};
const TWO_ALBUMS = { prepare: addAlbum };
const SCIENCE = '科学百科：天为什么会黑';

/**
 * Moves the second album up by one, which puts 4505 before 4511 in what is saved.
 */
const SCIENCE_FIRST = ['排序', '按专辑排序', move(`${SCIENCE} 排序`, -1), '确定'];

// Episode numbers start at 1 but content ids at 0: episodes 2 and 4 of album 4511 are 4511001 and
// 4511003. Deleting these two takes the count from 24 to 22, while a refused write leaves it at
// 24. In the mixed order, one track of the first album alternates with two of the second, so row 3
// is the second album's episode 2 and row 4 the first album's.
testErrands([
  [
    'EdifyVoiceManager',
    [...SCIENCE_FIRST, '返回', '继续', '保存', '跳过已听'],
    {
      sends: { forceRestart: false, data: { resources: [{ uid: 4505 }, { uid: 4511 }] } },
      shows: `1 ${SCIENCE} 第1集`,
    },
    TWO_ALBUMS,
  ],
  [
    'EdifyVoiceManager',
    ['排序', '按专辑交错', press('增加', 2), '确定'],
    { shows: `3 ${SCIENCE} 第2集 ${SCIENCE} 4 自然拼读：短元音 第2集` },
    TWO_ALBUMS,
  ],
  ['EdifyVoiceManager', [...SCIENCE_FIRST, '取消'], { sends: null, shows: '1 自然拼读：短元音 第1集' }, TWO_ALBUMS],
  [
    'EdifyVoiceManager',
    ['多选删除', '自然拼读：短元音 第2集', '自然拼读：短元音 第4集', '删除', '确认', '跳过已听'],
    { sends: { datas: [{ contentId: 4511001 }, { contentId: 4511003 }] }, shows: '全部音频（22）' },
  ],
  [
    'EdifyVoiceManager',
    ['多选删除', '自然拼读：短元音 第2集', '删除', '确认', '跳过已听'],
    { toasts: ['服务器正在维护，暂时不能修改'], shows: '全部音频（24）' },
    { scenario: 'writes-refused' },
  ],
  [
    'EdifyVoiceManager',
    ['添加内容', '我的云盘'],
    { shows: '云盘文件夹', opens: ['EdifyMyCollection', { courseId: 61 }] },
  ],
  ['EdifyMyCollection', [], { shows: '全部收藏夹(5) 睡前故事 15个专辑 英文儿歌 8个专辑' }],
  [
    'EdifyMyCollection',
    ['英文儿歌'],
    { opens: ['AlbumSheetDetailHome', { uid: 72, isFromSchedule: true, courseId: 61 }] },
    { params: { courseId: 61 } },
  ],
  [
    'EdifyCollectionAlbum',
    ['唐诗三十首'],
    { shows: '唐诗三十首 小鹿姐姐 6首 播放3.7万', opens: ['EdifyCollectionAlbumDetail', { sessionId: 8001 }] },
    { params: { sessionId: 8001 } },
  ],
  [
    'EdifyCollectionAlbumDetail',
    [`${SCIENCE} 第2集`, `${SCIENCE} 第4集`, '添加内容', '确定', '从头熏陶'],
    { sends: { courseId: 61, forceRestart: true, datas: [{ contentId: 4505001 }, { contentId: 4505003 }] } },
    { params: { courseId: 61 } },
  ],
  [
    'EdifyCollectionAlbumDetail',
    [`${SCIENCE} 第2集`],
    { opens: ['RecordNotePlayer', { uid: 4505001 }] },
    { params: { action: 'ADD_ECHO' } },
  ],
  [
    'EdifyCollectionAlbumDetail',
    [`${SCIENCE} 第2集`, '添加内容', '确定', '跳过已听'],
    { toasts: ['服务器正在维护，暂时不能修改'], shows: '添加内容' },
    { params: { courseId: 61 }, scenario: 'writes-refused' },
  ],
]);

/**
 * Uids run from 1 to 450, so the track named with 2 also has content id 2.
 */
const TRACKS = Array.from({ length: 450 }, (_, index) => ({ uid: index + 1, name: `音频${index + 1}` }));

test('a whole album but for one track becomes a course, however little of it has been loaded', async () => {
  const { server } = await openScreen(
    'EdifyCollectionAlbumDetail',
    { albumId: 4505 },
    {
      prepare: ({ server }) =>
        server.on(
          'GET',
          edifyPaths.GET_EDIFY_ALBUM_RESOURCE_LIST,
          answer(({ query }) => {
            // Real slices by offset and limit make the screen page through the album. Both are
            // turned into numbers first, as adding them as text would join their digits.
            const offset = Number(query.offset);
            return { datas: TRACKS.slice(offset, offset + Number(query.limit)) };
          }),
        ),
    },
  );
  await tap('全选');
  await tap('音频2');
  await tap('加入熏听');
  await settle();
  const removals = server.requests.filter(({ path }) => path.endsWith(edifyPaths.POST_EDIFY_CONTENTS_REMOVE));
  // The expected array has one entry, so a second removal request would fail the test as well.
  expect(removals.map(({ body }) => body)).toMatchObject([{ datas: [{ contentId: 2 }], forceRestart: false }]);
});

// Nineteen digits are beyond what a number holds exactly: converted, this id would print as
// 1234567890123456800 and no longer be found in the requests.
test('an album is asked for by its own id, also where that is too long for a number', async () => {
  const albumId = '1234567890123456789';
  const { server } = await openScreen('EdifyCollectionAlbumDetail', { albumId });
  expect(JSON.stringify(server.requests)).toContain(albumId);
});
