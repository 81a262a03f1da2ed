/*
 * Draws one medal of the grid as a button with its picture, name, progress and a mark if it is
 * new. The caller decides what counts as new and what a press does. What is only visible as a bar
 * or a badge is also put into words for screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { ProgressBar } from '@/widgets/basic/ProgressBar';
import type { MedalSummary } from '../../../records/MedalOverview';
import { wholePercent } from '../../../records/wholePercent';

interface MedalCellProps {
  medal: MedalSummary;
  isNewMedal: boolean;
  onPress: () => void;
}

/** What the page doesn't say in words. */
function describe({ finishedPercent }: MedalSummary, isNewMedal: boolean): string {
  // A fraction, so 1 means obtained. Anything below it is told as a percentage, even 0, where no
  // bar is drawn.
  const state = finishedPercent >= 1 ? '已获得' : `完成${wholePercent(finishedPercent)}%`;
  // A new medal that is obtained gives "新勋章，已获得".
  return isNewMedal ? `新勋章，${state}` : state;
}

/**
 * The bar is drawn strictly between 0 and 1: a medal not begun and one that is obtained both go
 * without.
 */
export function MedalCell({ medal, isNewMedal, onPress }: MedalCellProps) {
  const { name, coverUrl, finishedPercent } = medal;
  return (
    <Button
      accessibilityLabel={name}
      accessibilityValue={{ text: describe(medal, isNewMedal) }}
      style={styles.cell}
      onPress={onPress}
    >
      <ImageView source={G_URI_IMAGE(coverUrl)} style={styles.picture} />
      <Text noFit numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <View style={styles.progress}>
        {finishedPercent > 0 && finishedPercent < 1 && <ProgressBar progress={finishedPercent} />}
      </View>
      {isNewMedal && <ImageView source={G_IMAGE('icon_medal_new.png')} style={styles.badge} />}
    </Button>
  );
}

/**
 * Three cells of 33.33% make 99.99% and fit in one line of the wrapping grid. A wider cell would
 * push the third into the next line.
 */
const styles = StyleSheet.create({
  cell: { width: '33.33%', height: 130, paddingHorizontal: 6, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 80, height: 80 },
  name: { maxWidth: '100%', marginTop: 4, fontSize: 13, lineHeight: 19, color: ViewProps.COLOR_TITLE },
  // Is kept free without a progress, so that the medals of a line stand at one height.
  progress: { width: 70, height: 4, marginTop: 4 },
  badge: { position: 'absolute', top: 15, right: 25, width: 30, height: 18 },
});
