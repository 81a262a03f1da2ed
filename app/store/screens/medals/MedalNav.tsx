import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { AnimateNav, type AnimateNavProps } from '@/widgets/common/AnimateNav';

interface MedalNavProps extends Pick<AnimateNavProps, 'titleShowAlway'> {
  /** How far the page has scrolled. Without it there is no header yet that the bar could lie over. */
  scrollY?: Animated.Value;
  /** At the right end. */
  action?: string;
  onBackPress: () => void;
  onActionPress: () => void;
}

const Back = ({ isWhite }: { isWhite: boolean }) => (
  <ImageView source={G_IMAGE(isWhite ? 'arrow_white.png' : 'icon_navi_back_2.png')} style={styles.back} />
);

/** The bar's button takes its name for screen readers from the element itself. */
const renderAction = (text: string, color: string) => (
  <Text noFit numberOfLines={1} accessibilityLabel={text} style={[styles.action, { color }]}>
    {text}
  </Text>
);

/** The bar of the pages with the medals' header. */
export function MedalNav({ scrollY, titleShowAlway, action, onBackPress, onActionPress }: MedalNavProps) {
  const [still] = useState(() => new Animated.Value(0));
  const isPlain = !scrollY;
  return (
    <AnimateNav
      scrollY={scrollY ?? still}
      name="我的勋章"
      titleWidth={G_WIN_WIDTH - 200}
      titleShowAlway={isPlain || titleShowAlway}
      bgShowAlway={isPlain}
      titleStyle={isPlain && styles.title}
      preLeftView={<Back isWhite={!isPlain} />}
      delayLeftView={<Back isWhite={false} />}
      preRightView={action && renderAction(action, '#fff')}
      delayRightView={action && renderAction(action, ViewProps.COLOR_BODY_MINOR)}
      onLeftPress={onBackPress}
      onRightPress={action ? onActionPress : undefined}
    />
  );
}

const styles = StyleSheet.create({
  title: { color: ViewProps.COLOR_TITLE },
  back: { width: 24, height: 16 },
  action: { paddingHorizontal: ViewProps.SPACE, fontSize: 14 },
});
