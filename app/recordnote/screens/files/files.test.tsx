import { screen } from '@testing-library/react-native';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

const FAMILY = { title: '家庭日记', uid: 1, action: 'RECORD' };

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
  Object.assign(world, { isServerDown: false, isEmpty: true });
  await tap('重新加载');
  screen.getByText('还没有文件哦');
});
