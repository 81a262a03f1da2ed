/*
 * Draws a square cover beside a title of at most two lines, with small stars below it unless the
 * score is missing or 0; Boolean turns that 0 into false, since React would otherwise try to draw
 * the number itself.
 */
import { StyleSheet, View } from 'react-native';
import { SmallStars } from '@/domain/comments/SmallStars';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import type { CommentedResource } from '../../api/CommentApi';

/** What the comment will be about. */
export const ResourceCard = ({ resource: { coverUrl, title, score } }: { resource: CommentedResource }) => (
  <View style={styles.row}>
    <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(coverUrl)} style={styles.cover} />
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      {Boolean(score) && <SmallStars score={score} />}
    </View>
  </View>
);

/**
 * The texts take the width that the fixed cover leaves, so a long title wraps within the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: ViewProps.SPACE,
    paddingHorizontal: ViewProps.SPACE,
  },
  cover: { width: 60, height: 60, borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
  texts: { flex: 1, marginLeft: 12, gap: 8 },
  title: { ...ViewProps.TEXT_TITLE, fontWeight: 'bold' },
});
