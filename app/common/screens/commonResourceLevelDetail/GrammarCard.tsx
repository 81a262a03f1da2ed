/*
 * Draws one point of grammar as a card: a ribbon with its names, a badge with its level in the
 * corner, then the example and the explanation. The whole card is a single button, and its onPress
 * is typed without arguments, so the parent has to bind the point it wants to open.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import type { GrammarPointEntity } from '../../records/GrammarPointEntity';
import { GrammarTitleTag } from './GrammarTitleTag';
import { getLevelColor } from './levelLooks';

/**
 * Missing and empty lines are dropped, but the title stays even if no line is left. The lines 讲解
 * and '' give a single row, "-讲解".
 */
function renderLines(title: string, lines: (string | undefined)[]): ReactNode {
  return (
    <>
      <Text style={styles.title}>{title}</Text>
      {lines.filter(Boolean).map((line, index) => (
        <Text key={index} style={styles.line}>
          -{line}
        </Text>
      ))}
    </>
  );
}

interface GrammarCardProps {
  data: GrammarPointEntity;
  onPress: () => void;
}

export function GrammarCard({ data, onPress }: GrammarCardProps) {
  // An empty level code hides the badge. Otherwise its colour is the one that came with the data,
  // or, if that is empty, the one known for the code.
  const { grammarTestPoint, explanation, sourceSentence, levelCode, levelColor } = data;
  return (
    <Button accessibilityLabel={grammarTestPoint.cn} style={styles.card} onPress={onPress}>
      <GrammarTitleTag name={grammarTestPoint.cn} content={grammarTestPoint.en} style={styles.tag} />
      {levelCode !== '' && (
        <View style={[styles.level, { backgroundColor: levelColor || getLevelColor(levelCode) }]}>
          <Text noFit style={styles.levelText}>
            {levelCode}
          </Text>
        </View>
      )}
      {renderLines('例句：', [sourceSentence])}
      {renderLines('讲解：', [explanation.cn, explanation.en])}
    </Button>
  );
}

/**
 * The card pads by 12 and the tag moves left by 24, so the ribbon begins 12 outside of the card.
 * Its right margin keeps it away from the badge in the corner.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: 12,
    paddingHorizontal: 12,
    paddingVertical: 14,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.COLOR_BG,
    // The ribbon begins beside the card.
    overflow: 'visible',
  },
  tag: { marginLeft: -24, marginRight: 48 },
  level: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderTopRightRadius: 10,
    borderBottomLeftRadius: 10,
  },
  levelText: { fontSize: 12, fontWeight: 'bold', color: '#FFF' },
  title: { marginTop: 12, fontSize: 14, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  line: { ...ViewProps.TEXT_BODY, marginTop: 4 },
});
