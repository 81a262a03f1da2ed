/*
 * Checks how raw server messages become chat records: which voice links survive, which ids count,
 * and in what order the records come out.
 */
import { readChats } from './ChatRecord';

test.each([
  ['http://media.example/a.spx', 'https://media.example/a.spx'],
  ['https://media.example/a.spx', 'https://media.example/a.spx'],
  ['/data/user/0/private.spx', ''],
  ['file:///private.spx', ''],
  [null, ''],
])('a voice of the server at %s is played from "%s"', (link, expected) => {
  expect(readChats([{ uid: '7', userId: '9', link }])).toEqual([
    expect.objectContaining({ uid: 7, userId: 9, link: expected, mapType: 'voice' }),
  ]);
});

test('messages without an id are none, and the oldest comes first', () => {
  // As numbers both ids would round to the same value, so they must stay strings to keep their
  // order.
  const [first, second] = ['1000000000000000001', '1000000000000000002'];
  const chats = [{ uid: second }, { uid: 8 }, { uid: 'a-b' }, {}, { uid: first }, { uid: '70' }];
  expect(readChats(chats).map(({ uid }) => uid)).toEqual([8, 70, first, second]);
});
