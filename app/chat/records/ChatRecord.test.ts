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
  expect(readChats([{ uid: 8 }, { uid: 'a-b' }, {}, { uid: 7 }]).map(({ uid }) => uid)).toEqual([7, 8]);
});
