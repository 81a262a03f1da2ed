/*
 * Pins down what the emitter promises when its list of handlers changes while an event is being
 * delivered, and what removal answers. Each test mixes the operations into a fresh plain object,
 * so no handlers carry over.
 */
import { type Emitter, EmitterMixin } from './EmitterMixin';

const newEmitter = () => EmitterMixin.mixin({}) as Emitter<{ tap: [number]; swipe: [number] }>;

test('handlers run in order, once handlers once, and later ones not in the same emit', () => {
  const calls: string[] = [];
  const emitter = newEmitter();
  emitter
    .once('tap', () => calls.push('once'))
    .on('tap', (n) => {
      calls.push(`always ${n}`);
      // Added during the first emit, this handler first runs in the second, where n is 2 and no
      // further one is added.
      if (n === 1) emitter.on('tap', () => calls.push('added'));
    })
    .once('tap', () => calls.push('once too'));
  emitter.emit('tap', 1);
  emitter.emit('tap', 2);
  emitter.emit('swipe', 3);
  expect(calls).toEqual(['once', 'always 1', 'once too', 'always 2', 'added']);
});

test('a handler may emit the same event again and remove others', () => {
  const calls: string[] = [];
  const emitter = newEmitter();
  const last = () => calls.push('last');
  emitter
    .on('tap', (n) => {
      calls.push(`first ${n}`);
      // The inner emit runs to its end first: it removes `last` and uses up the once handler. The
      // outer one then skips both and calls only `always`, hence its two entries.
      if (n > 1) emitter.emit('tap', n - 1);
      else emitter.off('tap', last);
    })
    .once('tap', () => calls.push('once'))
    .on('tap', last)
    .on('tap', () => calls.push('always'));
  emitter.emit('tap', 2);
  expect(calls).toEqual(['first 2', 'first 1', 'once', 'always', 'always']);
});

test('removing says whether there was something to remove', () => {
  const emitter = newEmitter();
  const handler = jest.fn();
  expect(emitter.removeListener('tap')).toBe(false);
  // The same handler added twice makes two entries, and `off` takes away one, so `emitAll` calls
  // it once.
  emitter.on('tap', handler).on('tap', handler);
  expect(emitter.off('tap', handler)).toBe(true);
  emitter.emitAll(1);
  expect(handler).toHaveBeenCalledTimes(1);
  expect(emitter.removeListener('tap')).toBe(true);
  expect(emitter.off('tap', handler)).toBe(false);
});
