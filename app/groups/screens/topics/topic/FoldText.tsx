/*
 * Shows a text folded to five lines, with a button to open and close it if it is longer. The first
 * layout allows six lines and its height tells whether the sixth was needed; only then do the
 * limit of five and the button come in.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

const LINE_LIMIT = 5;
/**
 * Also the line height in the style. The measurement counts on the two being equal.
 */
const LINE_HEIGHT = 20;

/** A text of which a long one shows its first lines until somebody wants to read all. */
export function FoldText({ text }: { text: string }) {
  const [isLong, setIsLong] = useState(false);
  const [isFolded, setIsFolded] = useState(true);
  // One line more than may be shown tells whether the text is longer.
  const lines = isLong ? LINE_LIMIT : LINE_LIMIT + 1;
  return (
    <View>
      <Text
        noFit
        numberOfLines={isFolded ? lines : undefined}
        style={styles.text}
        onLayout={({ nativeEvent: { layout } }) => {
          // Five lines are 100 high and count as short, a sixth makes 120 and sets the flag.
          // Folding brings the height back to 100, but nothing resets the flag here, so the button
          // stays and the layout doesn't swing between five and six lines.
          if (layout.height > LINE_LIMIT * LINE_HEIGHT) setIsLong(true);
        }}
      >
        {text}
      </Text>
      {isLong && (
        <Button style={styles.toggle} onPress={() => setIsFolded(!isFolded)}>
          <Text noFit style={styles.toggleText}>
            {isFolded ? '查看全部' : '收起'}
          </Text>
          <ImageView
            source={G_IMAGE(isFolded ? 'arrow_yellow_down.png' : 'arrow_yellow_up.png')}
            style={styles.arrow}
          />
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  text: { ...ViewProps.TEXT_BODY, lineHeight: LINE_HEIGHT },
  toggle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 30, marginTop: 4 },
  toggleText: { fontSize: 13, color: ViewProps.COLOR_MAIN },
  arrow: { width: 10, height: 5, marginLeft: 5 },
});
