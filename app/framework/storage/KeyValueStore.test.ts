/*
 * Writes through one store and reads through a second, whose empty cache makes it fetch the
 * records from AsyncStorage.
 */
import { KeyValueStore } from './KeyValueStore';

test('records outlive the run, until they expire or are removed', async () => {
  const store = new KeyValueStore();
  expect(await store.getValue('list')).toBeNull();
  const list = [1, 2];
  store.setValue('list', list);
  // Changes the list after it was stored; reading still gives [1, 2], since the store keeps text.
  list.push(3);
  store.saveKeyId('DAILY', '7', true);
  store.saveKeyId('DAILY', 'brief', true, 60_000);
  expect(await store.getValue('list')).toEqual([1, 2]);
  expect(await store.loadDataKeyId('DAILY', 'brief')).toBe(true);
  // Taken after `brief` was saved, so it is no earlier than that record's expiry, and a record
  // expiring exactly now already counts as expired.
  const inAMinute = Date.now() + 60_000;
  jest.spyOn(Date, 'now').mockReturnValue(inAMinute);

  const restarted = new KeyValueStore();
  expect(await restarted.getValue('list')).toEqual([1, 2]);
  expect(await restarted.loadDataKeyId('DAILY', '7')).toBe(true);
  expect(await restarted.loadDataKeyId('DAILY', '8')).toBeNull();
  expect(await restarted.loadDataKeyId('DAILY', 'brief')).toBeNull();

  restarted.remove('list');
  expect(await restarted.getValue('list')).toBeNull();
  restarted.cleanAll();
  expect(await restarted.loadDataKeyId('DAILY', '7')).toBeNull();
});
