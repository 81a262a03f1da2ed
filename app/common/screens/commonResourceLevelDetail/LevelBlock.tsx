/*
 * Draws the box that sets the baby's level beside that of the audio. Whether the baby's level has
 * a name decides between two cells and a button that hands the jump to the parent. A suggestion is
 * shown in both cases, cut at its tags by matchTagsToArray and put together again from nested
 * texts.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Dotted } from '@/widgets/common/Dotted';
import type { LevelDetailEntity } from '../../records/LevelDetailEntity';
import { getLevelColor } from './levelLooks';
import { matchTagsToArray } from './matchTagsToArray';

/**
 * An empty colour adds no style, so the name keeps the title colour of cellName.
 */
const LevelCell = ({ title, name, color }: { title: string; name: string; color: string }) => (
  <View style={styles.cell}>
    <Text style={ViewProps.TEXT_NOTE}>{title}</Text>
    <Text numberOfLines={1} style={[styles.cellName, color !== '' && { color }]}>
      {name}
    </Text>
  </View>
);

/**
 * The pieces are texts inside one text, which lets them run on and wrap as a single paragraph.
 */
const Suggestion = ({ text }: { text: string }) => (
  <View style={styles.suggestion}>
    <Text style={styles.suggestionText}>
      {matchTagsToArray(text).map(({ tagName, tagProps, s }, index) => {
        // Only a color tag with a value that is not empty changes the look. <color
        // value="#FF7040">20分钟</color> becomes bold in that colour, while <b>重点</b> shows its
        // words like plain text.
        const color = tagName === 'color' && tagProps.find(({ name }) => name === 'value')?.value;
        return (
          <Text key={index} style={color ? [styles.strong, { color }] : null}>
            {s}
          </Text>
        );
      })}
    </Text>
  </View>
);

interface LevelBlockProps {
  data: LevelDetailEntity;
  onAssessPress: (jump?: JumpRecord) => void;
}

/** The baby's level beside that of the audio, or the way to find it out. */
export function LevelBlock({ data: { levelInfo, suggestion, jump }, onAssessPress }: LevelBlockProps) {
  const { name, color, babyLevelName, babyLevelColor } = levelInfo;
  // The divider needs something on both sides, so it asks for a level and a suggestion. With
  // neither of them the box holds just the button.
  const hasBabyLevel = babyLevelName !== '';
  return (
    <View style={styles.block}>
      <ImageView source={G_IMAGE('icon_resource_level_arrow.png')} style={styles.arrow} />
      <Card isInset style={styles.box}>
        {hasBabyLevel && (
          <View style={styles.cells}>
            <LevelCell title="宝宝等级：" name={babyLevelName} color={babyLevelColor || getLevelColor(babyLevelName)} />
            <LevelCell title="音频难度：" name={name} color={color} />
          </View>
        )}
        {hasBabyLevel && suggestion !== '' && <Dotted autoFlex style={styles.divider} />}
        {suggestion !== '' && <Suggestion text={suggestion} />}
        {!hasBabyLevel && <NButton text="立即评级" style={styles.button} onPress={() => onAssessPress(jump)} />}
      </Card>
    </View>
  );
}

/**
 * The button fills the box inside its padding: the box is the window less 20, and 10 of padding on
 * both sides makes it less 40.
 */
const styles = StyleSheet.create({
  block: { alignItems: 'center', marginTop: 8 },
  arrow: { width: 18, height: 14 },
  box: {
    width: G_WIN_WIDTH - G_DP(20),
    padding: G_DP(10),
    gap: 12,
  },
  cells: { flexDirection: 'row' },
  cell: { flex: 1, alignItems: 'center', paddingVertical: 6, gap: 6 },
  cellName: { fontSize: 20, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  divider: { height: 1 },
  suggestion: { padding: 12, borderRadius: ViewProps.CORNER_SMALL, backgroundColor: ViewProps.COLOR_BG },
  suggestionText: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_BODY_MINOR },
  strong: { fontWeight: 'bold' },
  button: { width: G_WIN_WIDTH - G_DP(40), height: 45 },
});
