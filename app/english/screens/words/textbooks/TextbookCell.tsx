/*
 * Draws a textbook as a card that can be pressed, with its cover on the left and its name and size
 * on the right.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { BookImage } from '@/widgets/books/BookImage';
import type { TextbookEntity } from '../../../records/TextbookEntity';

interface TextbookCellProps {
  textbook: TextbookEntity;
  onPress: () => void;
}

/**
 * The name is cut after two lines on the screen, while the accessibility label carries it in full.
 */
export const TextbookCell = ({ textbook, onPress }: TextbookCellProps) => (
  <Card isPadded accessibilityLabel={textbook.name} style={styles.card} onPress={onPress}>
    <BookImage img={G_URI_IMAGE(textbook.coverUrl)} mask={textbook.mask} imageWidth={90} imageHeight={120} />
    <View style={styles.texts}>
      <Text numberOfLines={2} style={ViewProps.TEXT_TITLE}>
        {textbook.name}
      </Text>
      <Text style={ViewProps.TEXT_NOTE}>{`${textbook.unitCnt}个单元，共${textbook.wordCnt}个词汇`}</Text>
    </View>
  </Card>
);

/**
 * The texts take the width that the cover of 90 leaves, and are centred against its height of 120.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row' },
  texts: { flex: 1, justifyContent: 'center', gap: 10, marginLeft: 10 },
});
