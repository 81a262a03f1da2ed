/*
 * Draws a card with a header and, below it, either one cell for each entry of `ceil` or a single
 * notice that can be tapped. `readNotice` makes the choice: it returns undefined only when there
 * are lessons and no pause, so the branch on `notice` decides the whole body. Taps go out through
 * the optional callbacks of the props, and no state is kept here.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../../basic/Button';
import { Image } from '../../basic/Image';
import { EdifyLessonCell } from '../../lessons/EdifyLessonCell';
import { CardHeader } from '../CardHeader';
import type { CardRecord, CardViewProps } from '../CardRecord';
import { cardStyles, GAP } from '../cardLayout';

/** What takes the place of the lessons, and says what a tap on it does. */
function readNotice({ ceil, pauseAt, isEmpty }: CardRecord) {
  // A missing `ceil` and an empty one count alike: both go on to the two empty notices below.
  if (ceil?.length) {
    // A pause hides lessons that are there. With two lessons and a `pauseAt` of some length the
    // notice wins; with `pauseAt` absent or empty the two lessons show.
    return pauseAt?.length
      ? ({ picture: 'edify_pause.png', title: '熏陶课表已暂停', hint: '点击恢复课表' } as const)
      : undefined;
  }
  // Read only when there are no lessons, to tell an empty timetable from a day without any.
  return isEmpty
    ? ({ picture: 'edify_nodata_all.png', title: '还没有熏陶课表', hint: '点击添加课程' } as const)
    : ({ picture: 'edify_nodata_today.png', title: '今天没有熏陶课程', hint: '点击添加课程' } as const);
}

/** The lessons that the child listens to today. */
export function TodayLessonsCard(props: CardViewProps) {
  const { card, onPressItem, onPressMore, onCreateEdify, onPressEdifyLesson } = props;
  // All three notices call `onCreateEdify` with the card alone, so the receiver can tell resuming
  // from adding only by what the card holds.
  const notice = readNotice(card);
  return (
    <>
      <CardHeader card={card} onPressMore={onPressMore} />
      <View style={[cardStyles.box, styles.box]}>
        {notice ? (
          <Button
            accessibilityLabel={`${notice.title}，${notice.hint}`}
            style={styles.notice}
            onPress={() => onCreateEdify?.(card)}
          >
            <Image source={G_IMAGE(notice.picture) as number} contentFit="contain" style={styles.picture} />
            <View style={styles.texts}>
              <Text noFit numberOfLines={1} style={cardStyles.boldTitle}>
                {notice.title}
              </Text>
              <Text noFit numberOfLines={1} style={styles.hint}>
                {notice.hint}
              </Text>
            </View>
          </Button>
        ) : (
          card.ceil?.map((lesson, index) => (
            <EdifyLessonCell
              key={index}
              data={lesson}
              onPressCell={() => onPressItem?.(lesson)}
              onPressBtn={() => onPressEdifyLesson?.(lesson, index)}
            />
          ))
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  box: { paddingTop: GAP },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    width: G_PD_WIDTH(315),
    height: G_PD_WIDTH(91),
    marginLeft: GAP,
    marginBottom: GAP,
    paddingHorizontal: GAP,
    borderRadius: 12,
    backgroundColor: ViewProps.COLOR_BG,
  },
  picture: { width: G_PD_WIDTH(96), height: G_PD_WIDTH(64) },
  texts: { flex: 1, marginLeft: GAP },
  hint: { marginTop: 4, fontSize: 13, color: ViewProps.COLOR_MAIN },
});
