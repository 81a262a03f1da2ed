/*
 * Draws tags as a row of pills that scrolls sideways, with one of them marked. It keeps no state:
 * a press reports the tag and its index, and the mark moves when the parent passes another
 * selected.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { SpaceTag } from '@/domain/netDisk/records/customSpace';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';

interface TagStripProps {
  tags: SpaceTag[];
  selected: number;
  onChoose: (tag: SpaceTag, index: number) => void;
}

/**
 * The outer View holds the row to the height of its content; a ScrollView alone would grow into
 * the free height of a column.
 */
export const TagStrip = ({ tags, selected, onChoose }: TagStripProps) => (
  <View>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tags}>
      {tags.map((tag, index) => {
        // Compared by position, so an index outside the list marks no tag.
        const isSelected = index === selected;
        return (
          <Button
            key={tag.uid}
            accessibilityState={{ selected: isSelected }}
            style={[styles.tag, isSelected && styles.selected]}
            onPress={() => onChoose(tag, index)}
          >
            <Text noFit numberOfLines={1} style={[styles.name, isSelected && styles.selectedName]}>
              {tag.name}
            </Text>
          </Button>
        );
      })}
    </ScrollView>
  </View>
);

/**
 * The radius of 15 is half the height of 30, which rounds the ends fully.
 */
const styles = StyleSheet.create({
  tags: { gap: 10, paddingHorizontal: ViewProps.SPACE, paddingVertical: 10 },
  tag: {
    justifyContent: 'center',
    height: 30,
    paddingHorizontal: 14,
    borderRadius: 15,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  selected: { backgroundColor: '#53B2F9' },
  name: { fontSize: 13, color: ViewProps.COLOR_BODY },
  selectedName: { fontWeight: '600', color: '#fff' },
});
