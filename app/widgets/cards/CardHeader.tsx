/*
 * Builds the title bar of a card and, when the record has a button text, a pressable label with an
 * arrow. The finished button is handed to GroupHeader as one component. A press reports the whole
 * card, so the receiver can read the jump from it.
 */
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';
import { GroupHeader } from '../common/GroupHeader';
import type { CardViewProps } from './CardRecord';
import { GAP } from './cardLayout';

interface CardHeaderProps extends Pick<CardViewProps, 'card' | 'onPressMore'> {
  /** The header belongs to a white box. */
  isBoxed?: boolean;
}

const HEADER_HEIGHT = 44;

/** The title of a home card, with a button to all its items when the server names one. */
export function CardHeader({ card, onPressMore, isBoxed = false }: CardHeaderProps) {
  // The title falls back to an empty string because it is also joined into the button's
  // accessibility label, where undefined would be read out as a word.
  const { title = '', allButton } = card;
  // A missing or empty text leaves this undefined, and the header then has a title only.
  const more = allButton?.text ? (
    <Button accessibilityLabel={`${title}${allButton.text}`} style={styles.more} onPress={() => onPressMore?.(card)}>
      <Text noFit numberOfLines={1} style={styles.moreText}>
        {allButton.text}
      </Text>
      <Image source={G_IMAGE('arrow_gray.png') as number} style={styles.arrow} />
    </Button>
  ) : undefined;
  // Both variants have the same height and padding; only the background differs.
  return (
    <GroupHeader title={title} style={isBoxed ? styles.boxed : styles.open} textStyle={styles.title} component={more} />
  );
}

const styles = StyleSheet.create({
  open: { height: HEADER_HEIGHT, paddingHorizontal: GAP, backgroundColor: 'transparent' },
  boxed: { height: HEADER_HEIGHT, paddingHorizontal: GAP, backgroundColor: ViewProps.BG_COLOR_2 },
  title: { fontWeight: '600' },
  more: { flexDirection: 'row', alignItems: 'center', height: HEADER_HEIGHT * 0.8, marginLeft: 10 },
  moreText: { fontSize: 13, color: ViewProps.COLOR_SUBTITLE },
  arrow: { width: 12, height: 12, marginLeft: 2 },
});
