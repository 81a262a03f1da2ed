/*
 * Draws a ribbon from a narrow cap with round left corners and a band with a round right end,
 * which holds the name and, if there is one, a smaller second line. The style of the caller is
 * applied last, so it can shift the ribbon out over the edge of a card.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';

interface GrammarTitleTagProps {
  name?: string;
  /**
   * An empty string counts as no second line.
   */
  content?: string;
  style?: StyleProp<ViewStyle>;
}

/** The ribbon over a point of grammar. */
export const GrammarTitleTag = ({ name, content, style }: GrammarTitleTagProps) => (
  <View style={[styles.ribbon, style]}>
    <View style={styles.cap} />
    <View style={styles.band}>
      <Text style={[styles.text, styles.name]}>{name}</Text>
      {Boolean(content) && <Text style={[styles.text, styles.content]}>{content}</Text>}
    </View>
  </View>
);

/**
 * Name and content fill the minimum height exactly: 24 + 16 + 2 * 6 = 52. The radius of 26 is half
 * of that, which makes the right end a half circle. A name that wraps makes the band higher, and
 * the end is then no longer a full half circle.
 */
const styles = StyleSheet.create({
  ribbon: { flexDirection: 'row', alignSelf: 'flex-start' },
  cap: { width: 6, borderTopLeftRadius: 4, borderBottomLeftRadius: 4, backgroundColor: ViewProps.COLOR_MAIN },
  band: {
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: 52,
    paddingVertical: 6,
    paddingLeft: 8,
    paddingRight: 26,
    borderTopRightRadius: 26,
    borderBottomRightRadius: 26,
    backgroundColor: ViewProps.COLOR_MAIN,
  },
  text: { color: '#FFF', textShadowColor: '#00000026', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 2 },
  name: { fontSize: 18, lineHeight: 24, fontWeight: 'bold' },
  content: { fontSize: 12, lineHeight: 16 },
});
