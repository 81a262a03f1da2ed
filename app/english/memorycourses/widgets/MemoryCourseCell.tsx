/*
 * Draws one course as a card of fixed height: a badge on top, then cover, name, tags and a line of
 * counts, and in the paused tab a row of two buttons below. The tab's `code` steers the badge, the
 * wording of the counts, the arrow, the height and the paused buttons. `courseRowHeight` builds on
 * the same constants that size the card, so a list that uses it follows when they change. The card
 * keeps no state; presses go to the callbacks in its props.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { MODULE_MINE_MEMORY } from '../mineTabs';
import { type MemoryCourseEntity, TO_BE_BOUGHT } from '../records/MemoryCourseEntity';

interface MemoryCourseCellProps {
  data: MemoryCourseEntity;
  /** The tab of the child's courses that it stands in. */
  code?: string;
  /** The child learns the course, also where its record doesn't say so. */
  join?: boolean;
  showRightArrow?: boolean;
  /**
   * Its mere presence moves the lines of text up to make room, even if it returns nothing for a
   * course.
   */
  renderRightView?: (course: MemoryCourseEntity) => ReactNode;
  /**
   * Without it the content is drawn directly in the card and can't be pressed.
   */
  onPressItem?: (course: MemoryCourseEntity) => void;
  onPressRestoreCourse?: (uid: Id) => void;
  /**
   * Called, like the restore callback, from the buttons that only the paused tab shows; without a
   * handler a press does nothing.
   */
  onPressDeleteCourse?: (uid: Id) => void;
  style?: StyleProp<ViewStyle>;
}

const { LEARNING, PAUSE_LEARNING, FINISHED, GIVEUP } = MODULE_MINE_MEMORY;

/**
 * A usual card holds 24 for the badge and 120 for the course, which leaves 16 below.
 */
const CARD_HEIGHT = 160;
const PAUSED_CARD_HEIGHT = 197;

/** With the distance to the next card. */
export const courseRowHeight = (code?: string): number =>
  (code === PAUSE_LEARNING.code ? PAUSED_CARD_HEIGHT : CARD_HEIGHT) + ViewProps.SPACE;

/** How it stands with the course; some of it is a warning. */
export function describeState(course: MemoryCourseEntity, { code, join = false }: { code?: string; join?: boolean }) {
  const { stopReview, state, completeness } = course;
  const warning = (text: string) => ({ text, isWarning: true });
  // Comes first, so a course in this tab shows neither a price nor progress: with `stopReview` it
  // gets no badge, otherwise the warning that new learning is paused.
  if (code === GIVEUP.code) return stopReview ? undefined : warning('已暂停新学');
  if (state === TO_BE_BOUGHT) return warning('付费');
  // Progress is told only if the child learns the course, according to the record or to the
  // caller.
  if (!course.join && !join) return undefined;
  if (completeness > 100) return undefined;
  // Values above 100 have already left without a badge. Of the rest, 100 gives 已学完 and 40 gives
  // 已新学40%.
  return { text: completeness === 100 ? '已学完' : `已新学${completeness}%`, isWarning: false };
}

function describeCounts({ learnedCnt, knowledgeCnt, userCnt }: MemoryCourseEntity, code?: string): string {
  if (code === LEARNING.code || code === GIVEUP.code) return `已学${learnedCnt}个/${knowledgeCnt}个`;
  if (code === FINISHED.code) return `已完成${learnedCnt}个/${knowledgeCnt}个`;
  // Also the line for the paused tab and for a cell without a `code`: it tells the size of the
  // course and how many learn it, not the child's own count.
  return `${knowledgeCnt}个知识点，${userCnt}人正在学习`;
}

const CardButton = ({ text, icon, onPress }: { text: string; icon: ImageName; onPress: () => void }) => (
  <Button accessibilityLabel={text} style={styles.button} onPress={onPress}>
    <ImageView source={G_IMAGE(icon)} style={styles.buttonIcon} />
    <Text noFit style={ViewProps.TEXT_NOTE}>
      {text}
    </Text>
  </Button>
);

/** A Memoro course on a card. */
export function MemoryCourseCell(props: MemoryCourseCellProps) {
  const { data, code, showRightArrow = false, renderRightView, onPressItem, style } = props;
  const badge = describeState(data, props);
  // Goes by the tab, not by the record, so a cell without a `code` is never drawn as paused.
  const isPaused = code === PAUSE_LEARNING.code;
  // The lines end above it.
  const hasEnd = renderRightView !== undefined;
  // Built apart because it stands either inside a pressable `Button` or directly in the card. The
  // end view and the paused buttons stay outside it, so that they have their own presses.
  const content = (
    <>
      <View style={styles.top}>
        {badge && (
          <Text noFit style={[styles.badge, badge.isWarning && styles.warning]}>
            {badge.text}
          </Text>
        )}
      </View>
      <View style={styles.course}>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(data.coverUrl)} style={styles.cover} />
        <View style={[styles.texts, hasEnd && styles.aboveEnd]}>
          <Text noFit={hasEnd} numberOfLines={2} ellipsizeMode="middle" style={styles.name}>
            {data.name}
          </Text>
          <Text noFit={hasEnd} numberOfLines={1} ellipsizeMode="middle" style={ViewProps.TEXT_NOTE}>
            {data.tagNames.join('/')}
          </Text>
          <Text noFit={hasEnd} numberOfLines={1} ellipsizeMode="middle" style={ViewProps.TEXT_SMALL}>
            {describeCounts(data, code)}
          </Text>
        </View>
        {showRightArrow && code !== GIVEUP.code && (
          <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
        )}
      </View>
    </>
  );
  // `style` comes last and can override the card's height; `courseRowHeight` wouldn't know of
  // that.
  return (
    <Card style={[styles.card, isPaused && styles.pausedCard, style]}>
      {onPressItem ? (
        <Button style={styles.content} onPress={() => onPressItem(data)}>
          {content}
        </Button>
      ) : (
        content
      )}
      {renderRightView && <View style={styles.end}>{renderRightView(data)}</View>}
      {isPaused && (
        <View style={styles.buttons}>
          <CardButton
            text="恢复新学"
            icon="ui_restore_course.png"
            onPress={() => props.onPressRestoreCourse?.(data.uid)}
          />
          <CardButton text="删除课程" icon="ui_delete_big.png" onPress={() => props.onPressDeleteCourse?.(data.uid)} />
        </View>
      )}
    </Card>
  );
}

/**
 * Both heights also enter the height of the paused buttons: 197 - 24 - 120 - 12 leaves 41. Raising
 * one of them without `PAUSED_CARD_HEIGHT` makes that row lower.
 */
const TOP_HEIGHT = 24;
const COURSE_HEIGHT = 120;

const styles = StyleSheet.create({
  card: { height: CARD_HEIGHT },
  pausedCard: { height: PAUSED_CARD_HEIGHT },
  top: { height: TOP_HEIGHT, alignItems: 'flex-end' },
  badge: {
    height: 22,
    paddingHorizontal: 12,
    borderBottomLeftRadius: ViewProps.CORNER,
    fontSize: 11,
    lineHeight: 22,
    color: '#FFF',
    backgroundColor: ViewProps.COLOR_MAIN,
    overflow: 'hidden',
  },
  warning: { backgroundColor: ViewProps.COLOR_WARNING },
  content: { flex: 1 },
  course: {
    height: COURSE_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: ViewProps.SPACE,
  },
  cover: { width: 90, height: COURSE_HEIGHT, borderRadius: ViewProps.CORNER_SMALL },
  texts: { flex: 1, gap: 8 },
  // On small phones all lines need the whole width.
  aboveEnd: { alignSelf: 'flex-start', gap: 4 },
  end: { position: 'absolute', right: ViewProps.SPACE, bottom: 12 },
  name: { ...ViewProps.TEXT_TITLE, fontWeight: 'bold' },
  arrow: { width: 8, height: 11 },
  buttons: {
    flexDirection: 'row',
    height: PAUSED_CARD_HEIGHT - TOP_HEIGHT - COURSE_HEIGHT - 12,
    borderTopWidth: BORDER_SIZE_1,
    borderTopColor: ViewProps.COLOR_SPLIT,
  },
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  buttonIcon: { width: 16, height: 16 },
});
