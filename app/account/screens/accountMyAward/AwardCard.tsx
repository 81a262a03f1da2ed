import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { AWARD_CELL_GAP } from './awardCellSize';

interface AwardCardProps {
  image: string;
  name: string;
  detail: string;
  buttonText: string;
  disabled: boolean;
  isFirst: boolean;
  /** Stands over the picture. */
  header?: ReactNode;
  onPress: () => void;
}

/** The card of a prize or of its chips. */
export const AwardCard = ({ image, name, detail, buttonText, disabled, isFirst, header, onPress }: AwardCardProps) => (
  <View style={[styles.card, isFirst && styles.first]}>
    {header}
    <View style={styles.row}>
      <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(image)} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.detail}>
          {detail}
        </Text>
      </View>
      <NButton
        text={buttonText}
        disabled={disabled}
        style={styles.button}
        textStyle={styles.buttonText}
        onPress={onPress}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    flex: 1,
    marginBottom: AWARD_CELL_GAP,
    marginHorizontal: 15,
    paddingHorizontal: 15,
    borderRadius: 12,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  first: { marginTop: AWARD_CELL_GAP },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  picture: { width: 70, height: 70, borderRadius: 10, overflow: 'hidden' },
  texts: { flex: 1, marginHorizontal: 12, gap: 6 },
  name: { fontSize: 15, lineHeight: 21, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  detail: { fontSize: 12, color: ViewProps.COLOR_SUBTITLE },
  button: { width: 76, height: 30 },
  buttonText: { fontSize: 13 },
});
