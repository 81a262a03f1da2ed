/*
 * Lays out a card with its texts at the left and a picture at the right, and with a mask over the
 * corner if there is one. It knows no records: callers hand in plain texts and addresses.
 */
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';

interface LetterCardContentProps {
  title: string;
  content: string;
  /**
   * More lines don't make the card higher by themselves, so a caller that raises this has to give
   * a height with room for them.
   */
  contentLines?: number;
  source?: string;
  /** Lies over the corner of the card. */
  maskUrl?: string;
  /** How it was studied. */
  desc?: string;
  /**
   * Ready to draw, unlike `maskUrl`, which is a plain address and is turned into a source here.
   */
  image: ImageSourcePropType;
  onPress?: () => void;
  /**
   * Comes after the card's own style and so wins over it; the height arrives this way.
   */
  style?: StyleProp<ViewStyle>;
}

/** A card for a word, a letter or a phoneme. Whoever draws it says how high it is. */
export function LetterCardContent(props: LetterCardContentProps) {
  const { title, content, contentLines = 1, source, maskUrl, desc, image, onPress, style } = props;
  return (
    <Card isInset accessibilityLabel={`${title} ${content}`} style={[styles.card, style]} onPress={onPress}>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={contentLines} style={styles.content}>
          {content}
        </Text>
        {[source, desc].map((line, index) =>
          line ? (
            <Text key={index} numberOfLines={1} style={ViewProps.TEXT_SMALL}>
              {line}
            </Text>
          ) : null,
        )}
      </View>
      <ImageView source={image} style={styles.picture} />
      {maskUrl ? <ImageView source={G_URI_IMAGE(maskUrl)} style={styles.mask} /> : null}
    </Card>
  );
}

/**
 * The mask takes no room in the row because it is placed absolutely, and it lies over the picture
 * because it is drawn after it.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: ViewProps.SPACE,
  },
  texts: { flex: 1, alignSelf: 'stretch', justifyContent: 'space-evenly' },
  title: { fontSize: 15, lineHeight: 21, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  content: { fontSize: 13, lineHeight: 18, color: ViewProps.COLOR_BODY },
  picture: { width: 80, height: 80 },
  mask: { position: 'absolute', top: 10, right: 15, width: 26, height: 26 },
});
