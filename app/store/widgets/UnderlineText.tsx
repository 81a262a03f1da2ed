import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, type TextProps, ViewProps } from '@/framework';

interface UnderlineTextProps extends TextProps {
  underlineStyle?: StyleProp<ViewStyle>;
}

/** A text over a line of its own, which keeps its distance. */
export const UnderlineText = ({ underlineStyle, ...text }: UnderlineTextProps) => (
  <View style={styles.place}>
    <Text {...text} />
    <View style={[styles.line, underlineStyle]} />
  </View>
);

const styles = StyleSheet.create({
  place: { alignSelf: 'flex-start' },
  line: { height: 1, marginTop: 2, backgroundColor: ViewProps.COLOR_BODY_MINOR },
});
