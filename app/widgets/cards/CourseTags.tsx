import { StyleSheet, View } from 'react-native';
import { EdifyTag } from '../lessons/EdifyTag';

/** One line of tags; those that find no room in it are left out, so that none is cut. */
export function CourseTags({ tags = [] }: { tags?: string[] }) {
  if (tags.length === 0) return null;
  return (
    <View style={styles.tags}>
      {tags.map((tag) => (
        <EdifyTag key={tag} text={tag} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 5, height: 25, overflow: 'hidden' },
});
