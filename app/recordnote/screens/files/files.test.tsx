/*
 * Walks through the category and directory pages in the simulator, by short lists of errands and
 * by tests that press step by step. They check what a press opens, what a new file sends, and that
 * a failed read doesn't look like an empty category.
 */
import { screen } from '@testing-library/react-native';
import { testErrands, type } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

const FAMILY = { title: '家庭日记', uid: 1, action: 'RECORD' };

/**
 * The full stop cuts the text into two sentences, so the steps end on the merge page.
 */
const newFile = [
  '添加自定义领读文件',
  type('请输入新名称', '悯农'),
  '确定',
  type('请输入或粘贴文件内容', '锄禾。当午'),
  '生成',
];

testErrands([
  ['RecordNoteCategory', ['睡前故事，1个文件'], { shows: '月亮听故事' }],
  ['RecordNoteDirectory', ['江雪'], { shows: '千山鸟飞绝' }],
  ['RecordNoteDirectory', [...newFile, '生成声音', 'AI生成'], { sends: { categoryId: 11, name: '悯农' } }],
]);

test('recordings lie in categories; only texts to read along can be added', async () => {
  const { phone } = await openScreen('RecordNoteCategory');
  screen.getByText('我的录音');
  await tap('家庭日记，2个文件');
  expect(screen.getAllByText('糖糖-糖糖的手表')).toHaveLength(2);
  expect(screen.queryByText('添加自定义领读文件')).toBeNull();
  await settle(() => phone.openEntry('recordNote', 'RecordNoteCategory', { action: 'ECHO' }));
  await tap('古诗，2个文件');
  screen.getByText('添加自定义领读文件');
});

test('a list that could not be read is not an empty one', async () => {
  const { world } = await openScreen('RecordNoteDirectory', FAMILY, { scenario: 'server-down' });
  expect(screen.queryByText('还没有文件哦')).toBeNull();
  // The server now answers, but with nothing: the same text that had to be missing before must
  // appear after the reload.
  Object.assign(world, { isServerDown: false, isEmpty: true });
  await tap('重新加载');
  screen.getByText('还没有文件哦');
});
