import { CardStyleInterpolators, type StackCardStyleInterpolator } from '@react-navigation/stack';

/** The page that opened the page now shown with the vertical transition, for all roots of one registration. */
export interface VerticalTransition {
  pusher: string;
}

interface TransitionParams {
  transition?: 'forHorizontal' | 'forVertical';
  pusher?: string;
}

/** Fades in while it rises from half the window height; fades out under the next page and when it sinks back. */
const rise: StackCardStyleInterpolator = ({ current, next }) => {
  const fadeOut = next?.progress.interpolate({ inputRange: [0, 0.99, 1], outputRange: [1, 1, 0] });
  return {
    cardStyle: {
      opacity: fadeOut ?? current.progress,
      transform: [
        {
          translateY: current.progress.interpolate({ inputRange: [0, 1], outputRange: [G_WIN_HEIGHT / 2, 0] }),
        },
      ],
    },
  };
};

const stay: StackCardStyleInterpolator = () => ({ cardStyle: { opacity: 1 } });

/** How one page moves when it or the page above it comes and goes. */
export function cardTransition(
  vertical: VerticalTransition,
  routeName: string,
  params: TransitionParams | undefined,
): StackCardStyleInterpolator {
  if (params?.transition === 'forVertical') {
    vertical.pusher = params.pusher ?? '';
    return rise;
  }
  return routeName === vertical.pusher ? stay : CardStyleInterpolators.forHorizontalIOS;
}
