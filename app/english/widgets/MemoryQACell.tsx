/*
 * Draws one question as a card: its kind and whether it was new on top, then the question with its
 * sound, explanation and picture, and the result at the right. The same card serves three uses. In
 * a list it plays its sound, on a shared picture it can go without one, and in a correction it
 * leads on to the question and hides how it went.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { type MemoryQAEntity, NEWLY_LEARNED } from '../records/MemoryQAEntity';
import { PlayButton } from './PlayButton';
import { ScoreStars } from './ScoreStars';

interface MemoryQACellProps {
  data: MemoryQAEntity;
  headerTitle?: string;
  /** Without it the question is not heard, as on a picture. */
  sound?: PageSound;
  /**
   * Called with the question's own address. The button needs both an address and a `sound`, so
   * without either of them this is never called.
   */
  onPressPlay?: (audioUrl: string) => void;
  /** The parent looks for a question that is wrong. */
  correction?: boolean;
  /**
   * For a press on the whole card; the play button has its own handler.
   */
  onPress?: () => void;
  /**
   * Changes only the colour of the badge. The sound is left out by not passing `sound`.
   */
  isSharePage?: boolean;
}

/**
 * Picks one of three results, and the first that is known wins: a mark for right or wrong, then
 * the answer as text, then stars for the score. A question with `correct` false and an answer
 * "bus" shows the wrong mark, and "bus" is not drawn.
 */
function renderResult({ correct, answer, score }: MemoryQAEntity): ReactNode {
  // Compared with undefined, because false is a result too and has to show its mark.
  if (correct !== undefined) {
    return (
      <ImageView
        accessibilityLabel={correct ? '正确' : '错误'}
        source={G_IMAGE(correct ? 'memory_qa_correct.png' : 'memory_qa_wrong.png')}
        style={styles.mark}
      />
    );
  }
  // An empty answer counts as none and falls back to the stars.
  if (!answer) return <ScoreStars score={score} />;
  return (
    <Text numberOfLines={1} style={styles.answer}>
      {answer}
    </Text>
  );
}

/** A question that the child met, and how it went. */
export function MemoryQACell(props: MemoryQACellProps) {
  const { data, headerTitle, sound, onPressPlay, correction = false, onPress, isSharePage = false } = props;
  const { title, info, qaTypeName, learningType, audioUrl, imageUrl } = data;
  // In a correction the sign for new or repeated is left out and an arrow takes the place of the
  // result, so `renderResult` is not called.
  return (
    <Card isInset isPadded accessibilityLabel={title} style={styles.card} onPress={onPress}>
      {headerTitle ? <GroupHeader fitHeight title={headerTitle} /> : null}
      <View style={styles.top}>
        <Text noFit numberOfLines={1} style={[styles.badge, isSharePage && styles.shareBadge]}>
          {qaTypeName}
        </Text>
        {!correction && (
          <ImageView
            accessibilityLabel={learningType === NEWLY_LEARNED ? '新学' : '复习'}
            source={G_IMAGE(learningType === NEWLY_LEARNED ? 'memory_new.png' : 'memory_reStudy.png')}
            style={styles.learning}
          />
        )}
      </View>
      <View style={styles.body}>
        <View style={styles.texts}>
          <View style={styles.titleLine}>
            <Text style={styles.title}>{title}</Text>
            {audioUrl && sound ? (
              <PlayButton sound={sound} audioUrl={audioUrl} name={title} onPress={() => onPressPlay?.(audioUrl)} />
            ) : null}
          </View>
          {info ? <Text style={ViewProps.TEXT_BODY}>{info}</Text> : null}
          {imageUrl ? <ImageView resizeMode="cover" source={G_URI_IMAGE(imageUrl)} style={styles.picture} /> : null}
        </View>
        {correction ? <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} /> : renderResult(data)}
      </View>
    </Card>
  );
}

/**
 * The corners of the badge and the answer are half their line heights, 11 of 22 and 13 of 26,
 * which rounds their ends fully. The title may shrink, so a long question wraps and leaves room
 * for the play button beside it.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  badge: {
    maxWidth: '75%',
    paddingHorizontal: 10,
    borderRadius: 11,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 22,
    fontWeight: 'bold',
    color: '#FFF',
    backgroundColor: ViewProps.COLOR_MAIN,
  },
  shareBadge: { backgroundColor: '#59C2FF' },
  learning: { width: 44, height: 22 },
  body: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1, gap: 6 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flexShrink: 1, fontSize: 16, lineHeight: 23, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  picture: { width: 70, height: 70, borderRadius: 8, overflow: 'hidden' },
  mark: { width: 24, height: 24 },
  answer: {
    maxWidth: 110,
    paddingHorizontal: 12,
    borderRadius: 13,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 26,
    color: ViewProps.COLOR_MAIN,
    backgroundColor: ViewProps.COLOR_LETTER_DATABG,
  },
  arrow: { width: 8, height: 11 },
});
