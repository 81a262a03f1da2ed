/*
 * Draws the top of the album page: cover, name and counts, and below them one of two blocks.
 * Without settings it shows how the album would be learned; with settings, which only a joined
 * course has, it shows the course's times. It keeps no state: everything comes from the loaded
 * detail, and presses go back through callbacks to the view, which emits them to the controller.
 */
import { StyleSheet, View } from 'react-native';
import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { EdifyTableUtil, secondsOf } from '@/domain/weekPlan/EdifyTableUtil';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { formatTimeOfDay } from '@/widgets/pickers/timeOfDay';
import type { IEdifyCourseAlbumModel } from '../../../records/EdifyDetailModels';
import { LEARNING_TYPE } from '../../../records/learning';
import { EdifyTimeSlotCell } from '../../../widgets/EdifyTimeSlotCell';
import type { CourseDetail } from './EdifyAlbumDetailNewController';

interface CourseHeaderProps {
  detail: CourseDetail;
  trackCount: number;
  onPressCover: () => void;
  onAddTime: () => void;
  /**
   * The index is the slot's place in settings.schedules. The controller looks the slot up by it,
   * so the order drawn here must stay that of the array.
   */
  onModifyTime: (index: number) => void;
}

/** After midnight the hours go on: 23:30 and an hour is 24:30. */
function describeTime({ startTime, duration }: CourseSlot): string {
  // A duration of 0 has no end to show, so the start stands alone.
  if (duration <= 0) return startTime;
  // Rounded to whole minutes before it is turned back into seconds: 08:00 is 28800, and 1830 more
  // makes 30630, or 510.5 minutes, which becomes 511 and reads 08:31.
  const minutes = Math.round((secondsOf(startTime) + duration) / 60);
  return `${startTime}-${formatTimeOfDay(minutes * 60)}`;
}

/**
 * Gives three pairs in either mode. The titles serve as React keys in the header, so they must
 * differ within one list.
 */
const settingsOf = (record: IEdifyCourseAlbumModel): [title: string, value: string | number][] => [
  ['推荐算法', record.getLearningModeName()],
  ...(record.learningMode === LEARNING_TYPE.SUPER_EBBINGHAUS
    ? ([
        ['每日新学数', record.newLearningNum],
        ['新学日', record.getNewLearnWeekdaysRange()],
      ] as [string, string | number][])
    : ([
        ['专辑播放次数', record.cycleNum],
        ['音频重复次数', record.repeatNum],
      ] as [string, string | number][])),
];

/** Over the tabs: the album, and how it is learned or when it plays. */
export function CourseHeader({ detail, trackCount, onPressCover, onAddTime, onModifyTime }: CourseHeaderProps) {
  const { record, settings } = detail;
  const { name, coverUrl, levelInfo, totalDays } = record;
  // Built once for both branches below. It can be pressed only when there is level info, since the
  // press opens the page about the level.
  const cover = (
    <>
      <ImageView
        needPlaceholder
        source={coverUrl ? G_URI_IMAGE(coverUrl) : G_IMAGE('baidu_audio.png')}
        style={styles.cover}
      />
      {levelInfo?.name ? (
        <View style={[styles.level, { backgroundColor: levelInfo.color }]}>
          <Text noFit style={styles.levelText}>
            {levelInfo.name}
          </Text>
        </View>
      ) : null}
    </>
  );
  return (
    <View style={styles.header}>
      <View style={styles.album}>
        {levelInfo ? (
          <Button accessibilityLabel={`${name} 难度`} onPress={onPressCover}>
            {cover}
          </Button>
        ) : (
          <View>{cover}</View>
        )}
        <View style={styles.texts}>
          <Text numberOfLines={2} style={ViewProps.TEXT_HEADING}>
            {name}
          </Text>
          <Text style={ViewProps.TEXT_NOTE}>{`天数:${totalDays}    音频数:${trackCount}`}</Text>
        </View>
      </View>
      {!settings && (
        <View style={styles.settings}>
          {settingsOf(record).map(([title, value], index) => (
            <View key={title} style={[styles.setting, index > 0 && styles.line]}>
              <Text style={ViewProps.TEXT_SMALL}>{title}</Text>
              <Text style={styles.settingValue}>{value}</Text>
            </View>
          ))}
        </View>
      )}
      {settings && (
        <View style={styles.times}>
          <View style={styles.timesTitle}>
            <Text style={styles.heading}>时间日期</Text>
            <NButton isSmall isBordered text="+ 添加时间" onPress={onAddTime} />
          </View>
          {settings.schedules.map((slot, index) => (
            <EdifyTimeSlotCell
              key={index}
              weakText={EdifyTableUtil.handleDayArray(slot.weekdays)}
              timeText={describeTime(slot)}
              onPressCell={() => onModifyTime(index)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The level badge is positioned absolutely and so lies over the cover's lower left corner. The
 * divider belongs to the left edge of a cell, which is why the header leaves it off the first one.
 */
const styles = StyleSheet.create({
  header: { padding: ViewProps.SPACE, gap: ViewProps.SPACE, backgroundColor: ViewProps.BG_COLOR_2 },
  album: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  cover: { width: 80, height: 80, borderRadius: 12 },
  level: { position: 'absolute', left: 0, bottom: 0, paddingHorizontal: 6, borderRadius: 6 },
  levelText: { fontSize: 11, lineHeight: 16, color: '#FFF' },
  texts: { flex: 1, gap: 8 },
  settings: {
    flexDirection: 'row',
    paddingVertical: 12,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.COLOR_BG,
  },
  setting: { flex: 1, alignItems: 'center', gap: 6, paddingHorizontal: 6 },
  line: { borderLeftWidth: BORDER_SIZE_1, borderLeftColor: ViewProps.COLOR_SPLIT },
  settingValue: { ...ViewProps.TEXT_BODY, textAlign: 'center' },
  times: { gap: 10 },
  timesTitle: { flexDirection: 'row', alignItems: 'center' },
  heading: { ...ViewProps.TEXT_HEADING, flex: 1 },
});
