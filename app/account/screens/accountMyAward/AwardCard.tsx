/*
 * Lays out a picture, a name, a detail and a button on one card, filled entirely from props so
 * that prizes and chips can share it. It keeps no state: the caller decides through `buttonText`
 * and `disabled` what the button offers, and a press on it goes straight to `onPress`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { AWARD_CELL_GAP } from './awardCellSize';

interface AwardCardProps {
  image: string;
  name: string;
  detail: string;
  buttonText: string;
  disabled: boolean;
  /**
   * Adds the gap above the card. The card fills the row it is given, so the first row has to be
   * higher by `AWARD_CELL_GAP` for its card to match the others.
   */
  isFirst: boolean;
  /** Stands over the picture. */
  header?: ReactNode;
  onPress: () => void;
}

/** The card of a prize or of its chips. */
export const AwardCard = ({ image, name, detail, buttonText, disabled, isFirst, header, onPress }: AwardCardProps) => (
  <Card style={[styles.card, isFirst && styles.first]}>
    {header}
    <View style={styles.row}>
      <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(image)} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={ViewProps.TEXT_NOTE}>
          {detail}
        </Text>
      </View>
      <NButton isSmall text={buttonText} disabled={disabled} style={styles.button} onPress={onPress} />
    </View>
  </Card>
);

/**
 * Picture and button have fixed widths, 70 and 76, and `texts` takes what is left, so a long name
 * is cut after two lines and does not push the button aside.
 */
const styles = StyleSheet.create({
  // Rows have heights of their own: the gap lies under each card, and over the first.
  card: { flex: 1, marginTop: 0, marginBottom: AWARD_CELL_GAP, paddingHorizontal: ViewProps.SPACE },
  first: { marginTop: AWARD_CELL_GAP },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  picture: { width: 70, height: 70, borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
  texts: { flex: 1, marginHorizontal: 12, gap: 6 },
  name: { ...ViewProps.TEXT_TITLE, fontWeight: 'bold' },
  button: { width: 76 },
});
