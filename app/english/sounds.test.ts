/*
 * Opens each listed page, takes the steps of `way` and then presses two sound controls. A spy on
 * `createSound` records what was asked for, and the test wants two different addresses.
 */
import { press, type Step, walk } from '~simulator/testing/errands';

test.each<[page: string, one: Step, other: Step, way?: Step[]]>([
  ['KnowledgeDetail', press('播放孩子的回答'), press('播放孩子的回答', 2)],
  ['KnowledgeHearReadDetail', press('播放I can read the word bus.'), press('播放I can read the word bus.', 2)],
  ['LetterDetail', press('播放评测'), press('播放评测', 2)],
  ['MemoryCourseInfo', '播放下', '播放耳', ['知识题型']],
  ['MemoryDetail', '播放apple', '播放ball'],
  ['SyncStudyReportTest', '播放I like cats.', '播放It sleeps under the tree.'],
])('%s: each sound is heard when it is pressed', async (page, one, other, way = []) => {
  let create: jest.SpyInstance | undefined;
  await walk(page, [...way, one, other], {
    prepare: ({ host }) => (create = jest.spyOn(host.phone.sounds, 'createSound')),
  });
  // The set drops repeats: two presses that ask for one address give 1 and fail, and so does a
  // third address from the steps in `way`.
  expect(new Set(create?.mock.calls.map(([address]) => address as string)).size).toBe(2);
});
