/*
 * Shows one award as a row of picture, name with state, and button. What appears beside the name
 * is decided by awardState, which AwardPicture also asks for the same award, so picture and text
 * follow the same rules. Both presses hand the award itself back to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { NButton } from '@/widgets/basic/NButton';
import { ProgressBar } from '@/widgets/basic/ProgressBar';
import type { AwardEntity } from '../records/AwardEntity';
import { awardState } from '../rules/awardState';
import { AwardPicture } from './AwardPicture';

interface AwardCellProps {
  award: AwardEntity;
  /** The button claims the award, or leads to one that was claimed. */
  onPress: (award: AwardEntity) => void;
  onPressAwardImage: (award: AwardEntity) => void;
}

/** An award in a list: how far the child has come, and what can be done. */
export function AwardCell({ award, onPress, onPressAwardImage }: AwardCellProps) {
  // Each part is left out by its own test. Progress is compared with undefined because 0 is a real
  // value and must still draw an empty bar, while an empty detail or a missing button leaves
  // nothing behind.
  const { detail, progress, button, isBordered } = awardState(award);
  return (
    <View style={styles.cell}>
      <AwardPicture award={award} size={80} onPress={() => onPressAwardImage(award)} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={ViewProps.TEXT_TITLE}>
          {award.name}
        </Text>
        <View style={styles.state}>
          {progress !== undefined && <ProgressBar progress={progress} style={styles.progress} />}
          {detail ? (
            <Text noFit numberOfLines={1} style={styles.detail}>
              {detail}
            </Text>
          ) : null}
        </View>
      </View>
      {button && (
        <NButton
          isSmall
          text={button}
          isBordered={isBordered}
          textStyle={styles.button}
          onPress={() => onPress(award)}
        />
      )}
    </View>
  );
}

/**
 * In the state line the detail keeps its width and the bar gives way, so a long detail shortens
 * the bar before it loses letters.
 */
const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 15,
    padding: 10,
    borderRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.COLOR_BG,
  },
  texts: { flex: 1, gap: 8 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  detail: { ...ViewProps.TEXT_SMALL, flexShrink: 0 },
  progress: { flexShrink: 1, width: G_PD_WIDTH(150), backgroundColor: '#DAE0E6' },
  button: { fontSize: 12 },
});
