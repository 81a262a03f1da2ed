import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';

/** For what only moves, turns or fades: phones do that by themselves, however busy the app is. */
export const ON_ANIMATION_THREAD = { useNativeDriver: Platform.OS !== 'web' };

/** For `onScroll` of an animated list or page: the value tells how far it has been scrolled down. */
export const followScroll = (
  offset: Animated.Value,
  listener?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void,
) =>
  Animated.event<NativeScrollEvent>([{ nativeEvent: { contentOffset: { y: offset } } }], {
    ...ON_ANIMATION_THREAD,
    listener,
  });
