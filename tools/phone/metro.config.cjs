const config = require('../../metro.config.js');

const { resolveRequest } = config.resolver;

/**
 * Animated values live on the phone's second thread. Node has none: there they are kept as in a browser.
 */
const isAnimatedValue = ({ originModulePath }, moduleName) =>
  originModulePath.includes('react-native-reanimated') && /^\.+\/mutables$/.test(moduleName);

config.resolver.resolveRequest = (context, moduleName, platform) =>
  isAnimatedValue(context, moduleName)
    ? context.resolveRequest({ ...context, preferNativePlatform: false }, moduleName, 'web')
    : resolveRequest(context, moduleName, platform);

module.exports = config;
