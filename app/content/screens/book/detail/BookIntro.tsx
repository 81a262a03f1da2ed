/*
 * Shows the introduction of a book, cut to four lines at first, with an arrow that opens and
 * closes it. Whether the arrow is needed is found out after layout, from the measured height of
 * the text.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { SectionTitle } from '@/widgets/basic/SectionTitle';

/** Texts of fewer lines are shown whole. */
const FOLDED_LINES = 4;
/**
 * Measured with the top padding of 8 and lines of 24: three lines make 80 and stay below this,
 * four make 104 and reach it. A new font size, line height or padding calls for a new value.
 */
const LONG_FROM = 90;

/** What the book is about, folded while it is long. */
export function BookIntro({ text }: { text: string }) {
  const [isUnfold, setIsUnfold] = useState(false);
  const [isLong, setIsLong] = useState(false);
  // Comes after the hooks, which React needs to run in the same order on every render.
  if (!text) return null;
  return (
    <View>
      <SectionTitle title="绘本简介" />
      <Text
        numberOfLines={isUnfold ? undefined : FOLDED_LINES}
        style={styles.text}
        onLayout={({ nativeEvent }) => nativeEvent.layout.height >= LONG_FROM && setIsLong(true)}
      >
        {text}
      </Text>
      {isLong && (
        <Button
          accessibilityLabel={isUnfold ? '收起' : '展开'}
          style={styles.fold}
          onPress={() => setIsUnfold(!isUnfold)}
        >
          <ImageView source={G_IMAGE(isUnfold ? 'arrow_gray_up.png' : 'arrow_gray_down.png')} style={styles.arrow} />
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  text: {
    fontSize: 15,
    lineHeight: 24,
    paddingTop: 8,
    paddingHorizontal: ViewProps.SPACE,
    color: ViewProps.COLOR_BODY,
  },
  fold: { height: 32, alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 14, height: 8 },
});
