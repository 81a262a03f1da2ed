/*
 * Draws one idea of a vote: author, text and counts, coloured by the side it belongs to. The whole
 * card is a button that isn't an accessibility element itself, so that a screen reader can reach
 * the counts inside it. The presses come from outside; the card's own is taken out and the rest
 * are passed on to `IdeaCounts`.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { IdeaEntity } from '../../../records/IdeaEntity';
import { IdeaCounts } from '../../../widgets/IdeaCounts';

/**
 * The three presses have the names that `pressesOn` returns, so its result can be spread onto the
 * card.
 */
interface VoteIdeaCardProps {
  idea: IdeaEntity;
  onPress: () => void;
  onPressComment: () => void;
  onPressLike: () => void;
}

/** What somebody of one side thinks, in the side's colours. */
export function VoteIdeaCard({ idea, onPress, ...counts }: VoteIdeaCardProps) {
  // `affirmative` picks both colours, that of the band and that of the body; anything but a true
  // value gives the negative pair.
  const { affirmative, headImg, nickname, content } = idea;
  return (
    <View style={[styles.band, affirmative ? styles.positiveBand : styles.negativeBand]}>
      <Button
        accessible={false}
        role="none"
        style={[styles.body, affirmative ? styles.positive : styles.negative]}
        onPress={onPress}
      >
        <View style={styles.author}>
          <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(headImg)} style={styles.avatar} />
          <Text numberOfLines={1} style={styles.name}>
            {nickname}
          </Text>
        </View>
        <Text style={ViewProps.TEXT_BODY}>{content}</Text>
        <View style={styles.counts}>
          <IdeaCounts idea={idea} {...counts} />
        </View>
      </Button>
    </View>
  );
}

/**
 * The band shows as a strip 4 high, because the body covers all of it but the top padding. An
 * avatar radius of 14 is half of 28, which makes a circle.
 */
const styles = StyleSheet.create({
  band: { paddingTop: 4, borderRadius: ViewProps.CORNER },
  positiveBand: { backgroundColor: ViewProps.COLOR_WARNING },
  negativeBand: { backgroundColor: ViewProps.COLOR_NEGATIVE_BORDER },
  body: { padding: 12, borderRadius: ViewProps.CORNER },
  positive: { backgroundColor: ViewProps.COLOR_POSITIVE_BG },
  negative: { backgroundColor: ViewProps.COLOR_NEGATIVE_BG2 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 8 },
  avatar: { width: 28, height: 28, borderRadius: 14, overflow: 'hidden' },
  name: { ...ViewProps.TEXT_NOTE, flex: 1, color: ViewProps.COLOR_TITLE },
  counts: { alignItems: 'flex-end', marginTop: 10 },
});
