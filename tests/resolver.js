const reactNative = require('@react-native/jest-preset/jest/resolver');
const reanimated = require('react-native-reanimated/jest/resolver');

/** Reanimated's own resolver takes the halves of its files that need no phone, but forgets these. */
const FORGOTTEN = /^\.\/(useAnimatedReaction|useDerivedValue)$/;

module.exports = (path, options) => {
  const defaultResolver = (request, changed) =>
    reactNative(request, { ...changed, defaultResolver: options.defaultResolver });
  const extensions = options.extensions?.filter((extension) => !FORGOTTEN.test(path) || !extension.includes('native'));
  return reanimated(path, { ...options, extensions, defaultResolver });
};
