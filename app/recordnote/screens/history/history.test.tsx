/*
 * Follows what a child has read from the file's player to its records, and checks the stars and
 * sounds of single sentences. The page tests press through the simulator and look at the requests
 * it has received; the table at the end calls the stars directly.
 */
import { screen } from '@testing-library/react-native';
import { press, testErrands } from '~simulator/testing/errands';
import { openScreen, tap } from '~simulator/testing/openScreen';
import { RecordNoteScoreStars } from './detail/RecordNoteScoreStars';

testErrands([['RecordNoteEchoHistoryPage', [press(/^江雪/)], { opens: ['RecordNotePlayer', { uid: 910 }] }]]);

test('parents hear how the child has read a file, and delete what they have heard', async () => {
  const { server } = await openScreen('RecordNoteDirectory', { title: '古诗', uid: 11, action: 'ECHO' });
  await tap('春晓');
  await tap('领读历史');
  expect(server.requests.at(-1)?.query).toMatchObject({ type: 'READ_ALONG', targetId: '904', offset: '0' });
  expect(screen.getAllByText('春晓')).toHaveLength(2);
  await tap(screen.getAllByLabelText(/^春晓，/)[0]!.props.accessibilityLabel as string);
  screen.getByText('分享微信');
  await tap('更多');
  // `noteKinds` has no `rename` for EVAL, so the menu must not offer it.
  expect(screen.queryByText('修改名称')).toBeNull();
  await tap('删除文件');
  await tap('确定');
  expect(screen.getAllByText('春晓')).toHaveLength(1);
});

test('each sentence has its stars and a sound of its own', async () => {
  const { server } = await openScreen('RecordNoteEchoHistoryDetail', { uid: 908, title: '春晓' });
  const heard = jest.spyOn(server, 'readMedia');
  // 62, 79, 96 and 100 out of 100.
  expect(screen.getAllByLabelText(/颗星$/).map((stars) => stars.props.accessibilityLabel as string)).toEqual([
    '3颗星',
    '4颗星',
    '5颗星',
    '5颗星',
  ]);
  await tap('春眠不觉晓');
  await tap('处处闻啼鸟');
  // Each press has to read the sound of its own sentence, in the order of the presses.
  expect(heard.mock.calls.flat()).toEqual([90800, 90801].map((uid) => expect.stringContaining(`/${uid}.mp3`)));
});

// Each threshold is met exactly and must count, while 39 lies just below the first.
test.each([
  [39, 100, 0],
  [40, 100, 1],
  [50, 100, 2],
  [60, 100, 3],
  [75, 100, 4],
  [85, 100, 5],
  [85, 0, 0],
])('%d of %d are %d stars', (score, total, stars) => {
  // The component uses no hooks, so it can be called as a plain function and its props read
  // without drawing it.
  const { props } = RecordNoteScoreStars({ score, total, iconSize: 1, iconPadding: 0 });
  expect(props).toMatchObject({ accessibilityLabel: `${stars}颗星` });
});
