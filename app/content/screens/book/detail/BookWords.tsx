/*
 * Shows the key words of a book in a block cut off after two rows, with a study action in the
 * title. The words are laid out at full height inside the block, and that height decides whether a
 * button for the rest appears.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { Words } from '@/widgets/lessons/Words';

interface BookWordsProps {
  words: { word: string }[];
  total: number;
  canPush: boolean;
  deviceType: string;
  onPressStudy: () => void;
  onPressAll: () => void;
}

/** Two whole rows; words that take more than `MOST_HEIGHT` go on below them. */
const TWO_ROWS = 64;
const MOST_HEIGHT = 85;

/** The words that the child can learn with the book. */
export function BookWords({ words, total, canPush, deviceType, onPressStudy, onPressAll }: BookWordsProps) {
  const [hasMore, setHasMore] = useState(false);
  if (words.length === 0) return null;
  const isCollecting = deviceType.includes('vlkk');
  // A device type containing "vlkk" gets the collect label even when canPush is false. Other
  // devices get the study label if canPush is true, and no action otherwise. Both labels lead to
  // onPressStudy.
  const action = canPush || isCollecting ? (isCollecting ? '加入难点收藏' : '开始学习') : undefined;
  return (
    <View>
      <SectionTitle title="绘本重点词汇" action={action} onPress={onPressStudy} />
      <Text style={styles.total}>{`(共${total}个单词)`}</Text>
      <View style={styles.block}>
        <Words
          words={words}
          style={styles.words}
          onLayout={({ nativeEvent }) => nativeEvent.layout.height >= MOST_HEIGHT && setHasMore(true)}
        />
      </View>
      {hasMore && canPush && (
        <Button accessibilityLabel="查看全部单词" style={styles.all} onPress={onPressAll}>
          <Text style={ViewProps.TEXT_NOTE}>{'查看全部 >'}</Text>
        </Button>
      )}
    </View>
  );
}

/**
 * maxHeight stands on the outer block and not on the words: limited themselves, they would measure
 * 64 at most and never reach MOST_HEIGHT.
 */
const styles = StyleSheet.create({
  total: { ...ViewProps.TEXT_SMALL, marginTop: 8, paddingHorizontal: ViewProps.SPACE },
  block: { maxHeight: TWO_ROWS, overflow: 'hidden', marginTop: 8 },
  words: { paddingHorizontal: ViewProps.SPACE },
  all: { height: 40, alignItems: 'center', justifyContent: 'center' },
});
