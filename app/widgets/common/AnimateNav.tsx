/*
 * Draws a bar that lies over the top of a page and changes with the scroll position. Two things
 * follow `scrollY`: interpolations fade the ground and the title, while the boolean of
 * `useNavShow` swaps the left, right and title views and the title's colour. The page owns
 * `scrollY` and has to feed it from its own scroll view; the bar only listens.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useHWContext, ViewProps } from '@/framework';
import { describeButton } from '@/framework/screen/describeButton';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';
import { TextTicker } from './TextTicker';

/**
 * The title and right areas become buttons only when their press handler is given; the left area
 * is a button in either case.
 */
export interface AnimateNavProps {
  /** How far the page has scrolled. */
  scrollY: Animated.Value;
  /** The title; without one the title views are shown. */
  name?: string;
  /** What stands on the bar while it is transparent, and after it has appeared. */
  preLeftView?: ReactNode;
  /**
   * Without one a back icon is drawn, and `preLeftView` has such a default too. The right and
   * title views have none, so their areas stay empty.
   */
  delayLeftView?: ReactNode;
  preRightView?: ReactNode;
  delayRightView?: ReactNode;
  preTitleView?: ReactNode;
  delayTitleView?: ReactNode;
  onLeftPress?: () => void;
  onRightPress?: () => void;
  onTitlePress?: () => void;
  /** What screen readers call the title views. */
  titleLabel?: string;
  /**
   * Holds the opacity at 1, so `titleOpacityRange` then has no effect; the colour still changes
   * with the scroll.
   */
  titleShowAlway?: boolean;
  bgShowAlway?: boolean;
  /**
   * The inputs are scroll offsets in ascending order, the outputs opacities. Beyond either end the
   * last opacity holds.
   */
  titleOpacityRange?: { inputRange: number[]; outputRange: number[] };
  titleWidth?: number;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/**
 * The title starts to appear only when the ground is opaque. If the bar were 80 high, it would be
 * hidden up to 80, half visible at 95 and full from 110 on.
 */
const TITLE_FADE = { inputRange: [0, ViewProps.NAV_HEIGHT, ViewProps.NAV_HEIGHT + 30], outputRange: [0, 0, 1] };

/** Whether the page has scrolled past the bar. */
function useNavShow(scrollY: Animated.Value): boolean {
  const [navShow, setNavShow] = useState(false);
  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => {
      // At exactly the bar's height the former state stays. For a height of 80, an offset of 81
      // gives true, a return to 80 leaves it true, and 79 gives false.
      if (value !== ViewProps.NAV_HEIGHT) setNavShow(value > ViewProps.NAV_HEIGHT);
    });
    // Runs on unmount and when another `scrollY` is passed; otherwise the old value would go on
    // setting this state.
    return () => scrollY.removeListener(listener);
  }, [scrollY]);
  return navShow;
}

/**
 * Without a handler the content sits in a plain view, so that screen readers don't announce a
 * button that does nothing.
 */
function renderArea(content: ReactNode, label: string, style: StyleProp<ViewStyle>, onPress?: () => void): ReactNode {
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <Button accessibilityLabel={label} style={style} onPress={onPress}>
      {content}
    </Button>
  );
}

/** The bar of a page with a header picture: transparent over the picture, a normal bar once the page has scrolled. */
export function AnimateNav(props: AnimateNavProps) {
  const { scrollY, name, titleShowAlway = false, bgShowAlway = false, titleOpacityRange = TITLE_FADE } = props;
  const { width } = useHWContext();
  // The default leaves 65 on each side, enough for the side areas of 50. On a width of 390 the
  // title is 260 wide and starts at 65.
  const { titleWidth = width - 130, onLeftPress, onRightPress, onTitlePress } = props;
  const { preLeftView = <Image source={G_IMAGE('edify_back.png') as number} style={styles.roundBack} /> } = props;
  const { delayLeftView = <Image source={G_IMAGE('icon_navi_back.png') as number} style={styles.back} /> } = props;
  const navShow = useNavShow(scrollY);
  // Chosen ahead of the markup because it is used twice: as the content and as the source of the
  // button's label.
  const rightView = navShow ? props.delayRightView : props.preRightView;

  // Clamped because a bounce at the top gives negative offsets and a long page gives large ones;
  // both would leave the range from 0 to 1.
  const groundOpacity = scrollY.interpolate({
    inputRange: [0, ViewProps.NAV_HEIGHT],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  const titleOpacity = scrollY.interpolate({ ...titleOpacityRange, extrapolate: 'clamp' });
  const titleColor = { color: navShow ? ViewProps.COLOR_TITLE : '#fff' };
  const title = name ? (
    <TextTicker style={[styles.name, titleColor, props.titleStyle]}>{name}</TextTicker>
  ) : navShow ? (
    props.delayTitleView
  ) : (
    props.preTitleView
  );
  const titlePlace = { left: (width - titleWidth) / 2, width: titleWidth };
  return (
    <View style={[styles.bar, props.style]}>
      <Animated.View style={[styles.ground, { opacity: bgShowAlway ? 1 : groundOpacity }]} />
      <Animated.View style={[styles.titlePlace, titlePlace, { opacity: titleShowAlway ? 1 : titleOpacity }]}>
        {renderArea(title, name ?? props.titleLabel ?? '标题', [styles.title, { width: titleWidth }], onTitlePress)}
      </Animated.View>
      <Button accessibilityLabel="返回" style={styles.left} onPress={onLeftPress}>
        {navShow ? delayLeftView : preLeftView}
      </Button>
      {renderArea(rightView, describeButton(rightView, '更多'), styles.right, onRightPress)}
    </View>
  );
}

/**
 * `box-none` lets touches between the buttons reach the picture below. The title is placed
 * absolutely, so it takes no room in the row and `space-between` can push the two side areas to
 * the ends.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    height: ViewProps.NAV_HEIGHT,
    paddingTop: G_STATUS_HEIGHT,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: ViewProps.BG_COLOR_2, pointerEvents: 'none' },
  left: { width: 50, height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  right: { minWidth: 50, height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  titlePlace: { position: 'absolute', top: G_STATUS_HEIGHT, pointerEvents: 'box-none' },
  title: { height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 18, fontWeight: 'bold' },
  roundBack: { width: 30, height: 30 },
  back: { width: 8, height: 16 },
});
