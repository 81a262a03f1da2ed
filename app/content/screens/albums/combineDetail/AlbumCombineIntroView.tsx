/*
 * Shows the article of a collection cut off at a fixed height, with a button that unfolds it and
 * folds it again. The folding is the component's own state, while presses inside the article go to
 * the caller.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { IntroPage, type PageMessage } from '@/widgets/media/IntroPage';

interface AlbumCombineIntroViewProps {
  html: string;
  onWebPress: (message: PageMessage) => void;
}

/** The article on a collection, folded at first. */
export function AlbumCombineIntroView({ html, onWebPress }: AlbumCombineIntroViewProps) {
  // Must stay above the early return: the html is empty at first and arrives later, and React
  // needs the same hooks on every drawing.
  const [isFolded, setIsFolded] = useState(true);
  if (!html) return null;
  return (
    <>
      <SectionTitle title="听单简介" />
      <View style={isFolded ? styles.folded : styles.unfolded}>
        <IntroPage source={{ html }} initHeight={50} onPressItem={onWebPress} />
        <Button
          accessibilityLabel={isFolded ? '展开' : '收起'}
          style={styles.fold}
          onPress={() => setIsFolded(!isFolded)}
        >
          <View style={styles.pill}>
            <ImageView source={G_IMAGE('icon_cell_forward.png')} style={[styles.arrow, !isFolded && styles.up]} />
          </View>
        </Button>
      </View>
      <View style={styles.band} />
    </>
  );
}

/**
 * Used for the button and for the padding below the unfolded article, so the button covers no text
 * there. Folded, it lies over the lower 36 of 140, leaving 104 uncovered.
 */
const FOLD_HEIGHT = 36;

const styles = StyleSheet.create({
  folded: { height: 140, overflow: 'hidden' },
  unfolded: { paddingBottom: FOLD_HEIGHT },
  fold: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: FOLD_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.85)',
  },
  pill: {
    width: 44,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ViewProps.COLOR_BG,
  },
  arrow: { width: 12, height: 12, transform: [{ rotate: '90deg' }] },
  up: { transform: [{ rotate: '-90deg' }] },
  band: { height: 8, backgroundColor: ViewProps.COLOR_BG },
});
