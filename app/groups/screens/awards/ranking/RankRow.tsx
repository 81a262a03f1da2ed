/*
 * Draws one line of the ranking: the place, the picture, the name and a note at the end. A medal
 * replaces the number of the place, but the rank still goes into the medal's accessibility label.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { shorten } from '@/framework/utils/texts';
import type { ImageName } from '@/resources/images';
import { ImageView } from '@/widgets/basic/ImageView';
import type { RankedMember } from '../../../api/GroupApi';

/**
 * The limit passed to `shorten`; a missing name becomes an empty string first.
 */
const LONGEST_NAME = 10;

interface RankRowProps {
  member: RankedMember;
  /** In place of the rank. */
  medal?: ImageName;
}

/** A member of the group with its place. */
export const RankRow = ({ member: { rank, avatarUrl, name, info }, medal }: RankRowProps) => (
  <View style={styles.row}>
    <View style={styles.place}>
      {medal ? (
        <ImageView accessibilityLabel={`第${rank ?? ''}名`} source={G_IMAGE(medal)} style={styles.medal} />
      ) : (
        <Text noFit style={styles.rank}>
          {rank}
        </Text>
      )}
    </View>
    <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(avatarUrl)} style={styles.avatar} />
    <Text numberOfLines={1} style={styles.name}>
      {shorten(name ?? '', LONGEST_NAME)}
    </Text>
    <Text numberOfLines={1} style={styles.info}>
      {info}
    </Text>
  </View>
);

/**
 * The name takes the free room and is the part that shrinks, while the info keeps its width up to
 * 40% of the row. The place is at least 34 wide, more than a medal's 30, so pictures line up under
 * each other with medals and short numbers alike. The ranking page's header counts on the height
 * of 66.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 66, paddingHorizontal: ViewProps.SPACE },
  place: { minWidth: 34, alignItems: 'center' },
  medal: { width: 30, height: 30 },
  rank: { fontSize: 16, fontWeight: '600', color: ViewProps.COLOR_BODY_MINOR },
  avatar: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  name: { ...ViewProps.TEXT_BODY, flexGrow: 1, flexShrink: 1, color: ViewProps.COLOR_TITLE },
  info: { ...ViewProps.TEXT_NOTE, flexShrink: 0, maxWidth: '40%' },
});
