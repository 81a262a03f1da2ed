/*
 * Renders the settings of one lesson, the time it takes in the week and the tracks it will play.
 * The view holds no logic for changing anything: its state is filled from outside, and presses
 * leave as typed events for whoever listens. On each render linesOf turns the course into rows,
 * while renderTime and renderTracks draw the cards below them. Course and tracks carry separate
 * load statuses, so failed tracks leave the settings usable.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { EdifyTableUtil } from '@/domain/weekPlan/EdifyTableUtil';
import { type Loaded, Text, ViewProps } from '@/framework';
import { deviceTime } from '@/framework/utils/zones';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { Page } from '@/widgets/basic/Page';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { EdifyCourseSettingsModel } from '../../../records/EdifyCourseSettingsModel';
import type { EdifyTrackModel } from '../../../records/EdifyTrackModel';
import { LEARNING_TYPE, LessonMode } from '../../../records/learning';
import { EdifySettingRow } from '../../../widgets/EdifySettingRow';
import { EdifyTimeSlotCell } from '../../../widgets/EdifyTimeSlotCell';
import { SettingsCard } from '../../../widgets/SettingsCard';
import type { LessonSetting } from './explainSetting';

/**
 * Each value is the tuple of arguments its event carries. The tuples here are empty, which lets a
 * settings row emit its event by name alone; an event that needs arguments belongs in LessonEvents
 * instead.
 */
interface SettingEvents {
  onPressRepeat: [];
  onPressCycle: [];
  onPressSelectWeek: [];
  onPressLearnNew: [];
  onPressProgress: [];
  onPressSpeedTime: [];
  onPressCourseAlum: [];
  onPressPlayNum: [];
  onAutoOutSkip: [];
}

interface LessonEvents extends SettingEvents {
  onReloadPress: [];
  onReloadTracks: [];
  onExplain: [setting: LessonSetting];
  onPressTimeCell: [slot: CourseSlot];
  onPressAudition: [];
  onPressJumpAlbum: [];
  onPushDevice: [];
}

/**
 * status belongs to the course and albumStatus to the tracks; either can fail while the other is
 * ready. time, together with the weekday from the arguments, is the key by which renderTime finds
 * the slot, so it has to change when the lesson is moved.
 */
interface LessonState {
  course?: EdifyCourseSettingsModel;
  status: Loaded<unknown>['status'];
  album?: EdifyTrackModel[];
  albumStatus: Loaded<unknown>['status'];
  tracksCnt: number;
  time: string;
}

/**
 * setting gives a row its explanation and event makes it pressable. Either may be left out: the
 * course name has neither, and the algorithm can be explained but not pressed. The title also
 * serves as the React key, so titles must stay distinct.
 */
interface SettingLine {
  title: string;
  value: string | number;
  setting?: LessonSetting;
  event?: keyof SettingEvents;
  isHidden?: boolean;
}

export class EdifyLessonNewView extends StatePageView<{ isH1: boolean; weekday: number }, LessonEvents, LessonState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('本节详情', '删除');
  override state: LessonState = { status: 'loading', albumStatus: 'loading', tracksCnt: 0, time: '' };

  /**
   * Builds the full list first and then drops the hidden rows, so the order of the array is the
   * order on screen. Which rows remain depends on the learning mode, the lesson mode, the weekday
   * page's isH1 argument and the origin of the course.
   */
  private linesOf(course: EdifyCourseSettingsModel): SettingLine[] {
    const { learningMode, lessonMode, repeatNum, cycleNum, newLearningNum, learnWeekdays, learnDays } = course;
    const isEbbinghaus = learningMode === LEARNING_TYPE.SUPER_EBBINGHAUS;
    const isSubscribed = learningMode === LEARNING_TYPE.SUBSCRIBE;
    // Repeat and cycle counts apply only outside the Ebbinghaus and subscription modes. The number
    // of tracks per lesson needs this as well as byCount, so newLearningNum can fill one of its
    // two rows but never both at once.
    const repeats = !isEbbinghaus && !isSubscribed;
    const byCount = lessonMode === LessonMode.NEW_LEARN_NUM;
    const lines: SettingLine[] = [
      { title: '课程名称', value: course.name },
      { title: '播放模式', value: course.getAlgorithmName(), setting: 'algorithm' },
      {
        title: '每首音频重复数',
        value: repeatNum,
        setting: 'repeat',
        event: 'onPressRepeat',
        isHidden: !repeats || repeatNum <= 0,
      },
      { title: '专辑循环播放次数', value: cycleNum, setting: 'cycle', event: 'onPressCycle', isHidden: !repeats },
      {
        title: '每周新课时间',
        value: EdifyTableUtil.handleDayArray(learnWeekdays),
        setting: 'newDays',
        event: 'onPressSelectWeek',
        isHidden: !isEbbinghaus,
      },
      {
        title: '每次新学音频数',
        value: newLearningNum,
        setting: 'newCount',
        event: 'onPressLearnNew',
        isHidden: !isEbbinghaus,
      },
      {
        title: '每日进度调整',
        value: `第${learnDays + 1}天`,
        setting: 'progress',
        event: 'onPressProgress',
        isHidden: !isEbbinghaus,
      },
      { title: '播放方式', value: course.getLessonMode(), setting: 'playMode', isHidden: !lessonMode || isSubscribed },
      {
        title: '倍速',
        value: course.speedTimes,
        setting: 'speed',
        event: 'onPressSpeedTime',
        isHidden: this.props.args.isH1 || course.speedTimes <= 0,
      },
      { title: '课程音频', value: this.state.tracksCnt, setting: 'contents', event: 'onPressCourseAlum' },
      {
        title: '每节播放音频数',
        value: newLearningNum,
        setting: 'playCount',
        event: 'onPressPlayNum',
        isHidden: !byCount || !repeats,
      },
      {
        title: '片头片尾',
        value: course.skipHeadAndTail ? '自动跳过' : '不跳过',
        setting: 'skip',
        event: 'onAutoOutSkip',
        isHidden: course.isOutSource,
      },
    ];
    // Rows without isHidden count as visible, because undefined passes the negated test.
    return lines.filter(({ isHidden }) => !isHidden);
  }

  /**
   * Looks the slot up anew on each render by weekday and start time. Without a match, as when the
   * time in the state is no longer in the schedules, the whole card is left out and the settings
   * and tracks still show.
   */
  private renderTime({ schedules, lessonMode }: EdifyCourseSettingsModel): ReactNode {
    const { weekday } = this.props.args;
    const slot = EdifyTableUtil.findSlot(schedules, weekday, this.state.time);
    if (!slot) return null;
    // The slot's duration is in seconds, so 1800 is shown as 30分钟. Lessons that don't end by
    // duration get an empty text, since the stored length doesn't say when they stop.
    const duration = lessonMode === LessonMode.DURATION ? `${slot.duration / 60}分钟` : '';
    return (
      <Card isPadded>
        <View style={styles.header}>
          <Text style={styles.heading}>时间日期</Text>
          {deviceTime().getDay() + 1 === weekday && (
            <NButton isSmall text="熏陶本节" onPress={() => this.emit('onPushDevice')} />
          )}
        </View>
        <EdifyTimeSlotCell
          weakText="本节时间"
          timeText={slot.startTime}
          durationText={duration}
          onPressCell={() => this.emit('onPressTimeCell', slot)}
        />
      </Card>
    );
  }

  /**
   * Tracks from an outside source are listed but get no audition button. The key joins uid and
   * index because the same track may occur twice in a lesson. A missing repeatNum reads as 1,
   * whereas a stored 0 is shown as 0. The empty notice waits for the ready status, so a list that
   * is still loading isn't announced as having no content.
   */
  private renderTracks({ isOutSource }: EdifyCourseSettingsModel): ReactNode {
    const { album = [], albumStatus } = this.state;
    return (
      <Card>
        <View style={[styles.header, styles.padded]}>
          <Text style={styles.heading}>本节音频</Text>
          {album.length > 0 && !isOutSource && (
            <NButton isSmall isBordered text="试听" onPress={() => this.emit('onPressAudition')} />
          )}
        </View>
        {album.map((track, index) => (
          <AlbumItem
            key={`${track.uid} ${index}`}
            isOneTrack
            album={track}
            showBottom={false}
            moreText={`${(track.original as { repeatNum?: number }).repeatNum ?? 1}次重复`}
          />
        ))}
        {albumStatus === 'ready' && album.length === 0 && <Empty text="本节没有学习内容~" />}
      </Card>
    );
  }

  /**
   * A course that is already there wins over the status: a reload that fails or is still running
   * keeps the settings on screen, and the full-page loading and failure states appear only while
   * there is no course. For the tracks it is the other way round: a failed status replaces their
   * card with a retry notice even if an older album is still in the state.
   */
  override renderChildren(): ReactNode {
    const { course, status, albumStatus } = this.state;
    return (
      <Page
        isLoading={!course && status !== 'failed'}
        isFailed={!course && status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={
          <BottomBar>
            <NButton isBordered text="内容管理" onPress={() => this.emit('onPressCourseAlum')} />
            <NButton text="课程详情" onPress={() => this.emit('onPressJumpAlbum')} />
          </BottomBar>
        }
      >
        {course && (
          <>
            <SettingsCard>
              {this.linesOf(course).map(({ title, value, setting, event }) => (
                <EdifySettingRow
                  key={title}
                  title={title}
                  content={value}
                  showMore={event !== undefined}
                  onPressCell={event && (() => this.emit(event))}
                  onPressAbout={setting && (() => this.emit('onExplain', setting))}
                />
              ))}
            </SettingsCard>
            {this.renderTime(course)}
            {albumStatus === 'failed' ? (
              <NotLoaded text="本节音频加载失败" onPress={() => this.emit('onReloadTracks')} />
            ) : (
              this.renderTracks(course)
            )}
          </>
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 32, marginBottom: 10 },
  padded: { paddingTop: ViewProps.SPACE, paddingHorizontal: ViewProps.SPACE },
  heading: { ...ViewProps.TEXT_HEADING, flex: 1 },
});
