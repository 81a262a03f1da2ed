// Takes the real timers for itself when it is loaded, so it comes first.
import { configure } from '@testing-library/react-native';
import * as React from 'react';

const FRAME_MS = 16;

// React Native's stand-in keeps a record of each call, and React makes many. As on a phone, it goes on when the date is changed.
performance.now = () => {
  const [seconds, nanoseconds] = process.hrtime();
  return seconds * 1000 + nanoseconds / 1e6;
};

// React notes where an element was made, a number of times each second. Here seconds fly by, and a fifth of the time went
// into that.
const internals = Reflect.get(React, '__CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE') as object;
Object.defineProperty(internals, 'recentlyCreatedOwnerStacks', { get: () => Number.POSITIVE_INFINITY, set: () => {} });

// React Native asks Jest for a part of its own whenever somebody names one. Here each is asked for once.
const reactNative = require('react-native') as object;
for (const [name, part] of Object.entries(Object.getOwnPropertyDescriptors(reactNative))) {
  if (!part.get) continue;
  const get = (): unknown => {
    const value: unknown = part.get?.();
    Object.defineProperty(reactNative, name, { value, writable: true });
    return value;
  };
  Object.defineProperty(reactNative, name, { get });
}

/** From here on time only passes when a test lets it; `openScreen` tells how. */
jest.useFakeTimers();
// Libraries take what happens in the very first moment for something that follows another.
jest.advanceTimersByTime(1000);
// Waiting for something to appear costs nothing.
configure({ asyncUtilTimeout: 10_000 });

/** The animations' library would put a frame of its own there that lasts a millisecond. */
const requestFrame = (draw: (time: number) => void) => setTimeout(() => draw(performance.now()), FRAME_MS);
Object.defineProperty(globalThis, 'requestAnimationFrame', {
  configurable: true,
  get: () => requestFrame,
  set: () => {},
});

beforeEach(() => {
  // A test that went back to real time did so for itself alone.
  if (!('clock' in setTimeout)) jest.useFakeTimers();
  // What React draws between two steps of a test is nothing that the test forgot to wait for.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});
