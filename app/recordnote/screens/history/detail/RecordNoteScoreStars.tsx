/*
 * Turns a score into a row of five stars, of which as many are lit as there are thresholds
 * reached.
 */
import { View } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';

interface RecordNoteScoreStarsProps {
  score?: number;
  /** The best score. */
  total?: number;
  iconSize: number;
  iconPadding: number;
}

/** What part of the best score each star takes. */
const THRESHOLDS = [0.4, 0.5, 0.6, 0.75, 0.85];

export function RecordNoteScoreStars({ score = 0, total = 0, iconSize, iconPadding }: RecordNoteScoreStarsProps) {
  // A total of 0 gives a share of 0 instead of a division by zero; a missing score counts as 0.
  const share = total ? score / total : 0;
  // 75 of 100 reaches 0.4, 0.5, 0.6 and, exactly, 0.75: four stars.
  const count = THRESHOLDS.filter((threshold) => share >= threshold).length;
  return (
    <View accessible accessibilityLabel={`${count}颗星`} style={{ flexDirection: 'row', gap: iconPadding }}>
      {THRESHOLDS.map((threshold, index) => (
        <ImageView
          key={threshold}
          source={G_IMAGE(index < count ? 'record_note_icon_score_meeted.png' : 'record_note_icon_score_unmeet.png')}
          style={{ width: iconSize, height: iconSize }}
        />
      ))}
    </View>
  );
}
