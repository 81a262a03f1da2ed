import type { StackCardStyleInterpolator, StackNavigationOptions } from '@react-navigation/stack';

/** Fades in while it rises from half the window height, and sinks back the same way. */
const rise: StackCardStyleInterpolator = ({ current: { progress } }) => ({
  cardStyle: {
    opacity: progress,
    transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [G_WIN_HEIGHT / 2, 0] }) }],
  },
});

/** How a page comes and goes. One that rises leaves the page that opened it in place under it. */
export const cardTransition = (params?: { transition?: string }): StackNavigationOptions =>
  params?.transition === 'forVertical' ? { presentation: 'transparentModal', cardStyleInterpolator: rise } : {};
