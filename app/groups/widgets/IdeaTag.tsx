import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/framework';

/** A small mark beside a name. */
export interface TagLook extends Pick<ViewStyle, 'backgroundColor' | 'borderRadius' | 'paddingHorizontal'> {
  text: string;
  color: string;
  /** The first to go where there is no room. */
  isVote?: boolean;
}

export function IdeaTag({ text, color, isVote: _isVote, ...box }: TagLook) {
  return (
    <View style={[styles.tag, box]}>
      <Text noFit numberOfLines={1} style={[styles.text, { color }]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: { marginLeft: 5, paddingHorizontal: 3 },
  text: { fontSize: 11, lineHeight: 16 },
});
