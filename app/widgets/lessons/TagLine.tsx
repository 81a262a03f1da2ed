import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { EdifyTag } from './EdifyTag';

interface TagLineProps {
  tags?: string[] | null;
  style?: StyleProp<ViewStyle>;
}

/** One line of tags; those that find no room in it are left out, so that none is cut. */
export function TagLine({ tags, style }: TagLineProps) {
  if (!tags?.length) return null;
  return (
    <View style={[styles.tags, style]}>
      {tags.map((tag) => (
        <EdifyTag key={tag} text={tag} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 5, height: 25, overflow: 'hidden' },
});
