/*
 * Draws the page for setting up a course as four cards: contents, learning settings, times and the
 * coming days. The controller puts the course, the load status and the outlook into the state, and
 * taps and typed text go back to it as events. The view never changes the course itself: a new
 * value appears when a changed course comes back. A restarted course gets the same page with fewer
 * choices and another label on the main button.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { type Loaded, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { InputRow } from '@/widgets/basic/InputRow';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import type { TextFieldHandle } from '@/widgets/basic/TextField';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { ActionType } from '../../../records/courseContents';
import type { EdifyAlbumScheduleModel } from '../../../records/EdifyAlbumScheduleModel';
import type { EdifyCoursePlanModel } from '../../../records/EdifyCoursePlanModel';
import { isChosenByServer, SourceType } from '../../../records/learning';
import { summarizeDay } from '../../../rules/daySummary';
import { ConflictBanner, TIMES_TAKEN } from '../../../widgets/ConflictBanner';
import { DayRow } from '../../../widgets/DayRow';
import { WeekdayTicks } from '../../../widgets/WeekdayTicks';
import type { AdjustParams } from './EdifyAdjustPlanNewController';
import { LearningSettings } from './LearningSettings';

interface AdjustEvents {
  onReloadPress: [];
  onChangeText: [name: string];
  /**
   * Modes, speed and weekdays have events of their own because the controller may refuse them or
   * ask first, whereas `onChange` is applied directly.
   */
  onLearningMode: [mode: string];
  onPlayMode: [mode: string];
  onPressSpeedTime: [speed: number];
  onPressSelectWeek: [weekday: number];
  /** Settings that need no question. */
  onChange: [changes: Partial<EdifyCoursePlanModel>];
  onPressCourseAlum: [action: ActionType];
  /**
   * `index` is the slot's place in the course's `schedules`; the controller replaces or removes
   * the slot by it.
   */
  onPressTimeCell: [slot: CourseSlot, index: number];
  onPressAddTime: [];
  onDayDetail: [day: EdifyAlbumScheduleModel];
  onPressAllCourse: [];
  onPressSure: [];
}

interface AdjustState {
  /**
   * Missing until the first reading succeeds.
   */
  course?: EdifyCoursePlanModel;
  status: Loaded<unknown>['status'];
  maxNewLearingNum: number;
  tips: string[];
  coursePlanData: EdifyAlbumScheduleModel[];
}

/**
 * The titles also serve as React keys, so they have to differ from each other.
 */
const CONTENT_ACTIONS: [name: string, action: ActionType][] = [
  ['调整排序', ActionType.HandSorting],
  ['添加内容', ActionType.OtherSorting],
  ['多选删除', ActionType.DeleteSeleting],
];

/**
 * The duration is in seconds, so 900 is shown as 15 minutes. A duration of 0 leaves that part out,
 * and a volume that is 0 or missing is shown as the default.
 */
const describeSlot = ({ duration, volume }: CourseSlot): string =>
  `${duration > 0 ? `预计播放${duration / 60}分钟,` : ''}熏陶默音量为${volume || '默认'}`;

export class EdifyAdjustPlanNewView extends StatePageView<AdjustParams & { isH1: boolean }, AdjustEvents, AdjustState> {
  /**
   * The title tells a course handed over from a plan from one that is being added. The icon on the
   * right appears only for a plan source; its press leads to the removal of the course.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    this.props.args.albumData ? '调整' : '添加熏听',
    this.sourceType === SourceType.EDIFY_PLAN ? G_IMAGE('icon_navi_more.png') : undefined,
  );
  /**
   * 15 is only the starting limit, until the first maximum arrives from the outlook.
   */
  override state: AdjustState = { status: 'loading', maxNewLearingNum: 15, tips: [], coursePlanData: [] };

  /**
   * Lets the pencil button put the cursor into the name field.
   */
  private readonly nameInput = createRef<TextFieldHandle>();

  private get sourceType(): string {
    return this.props.args.sourceType ?? '';
  }

  /**
   * Repeats the controller's rule and has to stay equal to it; otherwise the button could promise
   * a restart while a new course is sent, or the reverse.
   */
  private get isRestart(): boolean {
    return !this.props.args.albumData && Number(this.props.args.courseId) > 0;
  }

  /**
   * The row for the audio opens the contents in each case, but the three editing buttons are
   * missing for a restart and for modes where the server chooses the contents. The name field
   * shows the course's own name, so each typed letter travels to the controller and returns with
   * the new copy of the course.
   */
  private renderContents({ name, tracksCnt, learningMode }: EdifyCoursePlanModel): ReactNode {
    return (
      <Card>
        <SectionTitle title="专辑详情" />
        <InputRow
          ref={this.nameInput}
          multiline
          title="专辑名称："
          placeholder="请输入熏陶名称"
          value={name}
          onChangeText={(text) => this.emit('onChangeText', text)}
          right={
            <Button accessibilityLabel="修改名称" onPress={() => this.nameInput.current?.focus()}>
              <ImageView source={G_IMAGE('icon_edit_1.png')} style={styles.icon} />
            </Button>
          }
        />
        <Row
          title="课程音频："
          value={`已添加内容${tracksCnt}个`}
          onPress={() => this.emit('onPressCourseAlum', ActionType.Normal)}
        />
        {!this.isRestart && !isChosenByServer(learningMode) && (
          <View style={styles.buttons}>
            {CONTENT_ACTIONS.map(([title, action]) => (
              <NButton
                key={title}
                isSmall
                isBordered
                text={title}
                onPress={() => this.emit('onPressCourseAlum', action)}
              />
            ))}
          </View>
        )}
      </Card>
    );
  }

  /**
   * The slots are drawn in the order of the course, without sorting or filtering, because the
   * place in this list is what a tap reports. Another order here would make the controller change
   * the wrong slot.
   */
  private renderTimes({ schedules }: EdifyCoursePlanModel): ReactNode {
    // Old tips stay in the state when the last time is removed, so they are drawn only while there
    // is at least one time. A restart shows none. The text of a tip is its key, so equal tips
    // would collide.
    const { tips } = this.state;
    return (
      <Card isPadded>
        <Text style={ViewProps.TEXT_HEADING}>时间日期</Text>
        {schedules.length === 0 && <Text style={styles.empty}>还没添加时间哦</Text>}
        {schedules.map((slot, index) => (
          <View key={index} style={styles.slot}>
            <Button
              accessibilityLabel={`${slot.startTime} ${describeSlot(slot)}`}
              style={styles.slotLine}
              onPress={() => this.emit('onPressTimeCell', slot, index)}
            >
              <Text noFit style={styles.start}>
                {slot.startTime}
              </Text>
              <Text numberOfLines={2} style={styles.slotText}>
                {describeSlot(slot)}
              </Text>
              <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
            </Button>
            <WeekdayTicks weekdays={slot.weekdays} />
          </View>
        ))}
        {schedules.length > 0 && !this.isRestart && tips.length > 0 && (
          <View style={styles.tips}>
            <Text style={ViewProps.TEXT_TITLE}>结束估计</Text>
            {tips.map((tip) => (
              <Text key={tip} style={ViewProps.TEXT_NOTE}>
                {tip}
              </Text>
            ))}
          </View>
        )}
        <NButton isBordered text="+ 添加时间" style={styles.add} onPress={() => this.emit('onPressAddTime')} />
        <Text style={styles.hint}>提醒：如果不同时间熏听，可以添加多个时间</Text>
      </Card>
    );
  }

  private renderDays({ learningMode, schedules }: EdifyCoursePlanModel): ReactNode {
    // The preview in the state is emptied only when the next refresh gets to it. Checking the
    // times here hides the old days at once when the last time is removed, and shows the hint
    // instead.
    const coursePlanData = schedules.length > 0 ? this.state.coursePlanData : [];
    return (
      <Card>
        <SectionTitle title="最近7天排期" />
        <View style={styles.days}>
          {coursePlanData.map((day) => (
            <DayRow
              key={day.learnDays}
              day={day.learnDays}
              summary={summarizeDay(day.contents, learningMode, '学习')}
              onPress={() => this.emit('onDayDetail', day)}
            />
          ))}
          {coursePlanData.length === 0 && <Text style={styles.empty}>添加时间日期获取排课计划</Text>}
        </View>
        {coursePlanData.length > 0 && (
          <View style={styles.allDays}>
            <NButton isBordered text="查看全部排课计划" onPress={() => this.emit('onPressAllCourse')} />
          </View>
        )}
      </Card>
    );
  }

  override renderChildren(): ReactNode {
    // Loading and failure fill the page only while there is no course. Once one is there, a later
    // status doesn't hide it, so edits remain visible during a reload. The conflict banner follows
    // the course's own `hasConflict` and so disappears with the copy that no longer has one.
    const { course, status } = this.state;
    return (
      <Page
        isLoading={!course && status !== 'failed'}
        isFailed={!course && status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
        top={course?.hasConflict && <ConflictBanner text={TIMES_TAKEN} />}
        bottom={
          <BottomBar>
            <NButton text={this.isRestart ? '继续熏陶' : '添加熏陶'} onPress={() => this.emit('onPressSure')} />
          </BottomBar>
        }
      >
        {course && (
          <>
            {this.renderContents(course)}
            <LearningSettings
              course={course}
              sourceType={this.sourceType}
              isH1={this.props.args.isH1}
              maxNewLearingNum={this.state.maxNewLearingNum}
              onLearningMode={(mode) => this.emit('onLearningMode', mode)}
              onPlayMode={(mode) => this.emit('onPlayMode', mode)}
              onSpeed={(speed) => this.emit('onPressSpeedTime', speed)}
              onToggleWeekday={(weekday) => this.emit('onPressSelectWeek', weekday)}
              onChange={(changes) => this.emit('onChange', changes)}
            />
            {this.renderTimes(course)}
            {this.renderDays(course)}
          </>
        )}
      </Page>
    );
  }
}

/**
 * In a slot's line the start time keeps its natural width and the description takes the rest
 * through `flex: 1`, so a long text wraps to its two lines instead of pushing the arrow out. The
 * minimum height of 44 keeps the line easy to tap even when its text is short.
 */
const styles = StyleSheet.create({
  icon: { width: 16, height: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', padding: ViewProps.SPACE },
  slot: { marginTop: 12 },
  slotLine: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  start: { fontSize: 26, lineHeight: 32, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  slotText: { ...ViewProps.TEXT_NOTE, flex: 1, textAlign: 'right' },
  arrow: { width: 8, height: 11 },
  empty: { ...ViewProps.TEXT_NOTE, paddingVertical: 28, textAlign: 'center' },
  tips: { gap: 4, marginTop: 12 },
  add: { marginTop: 16 },
  hint: { ...ViewProps.TEXT_SMALL, marginTop: 10, textAlign: 'center' },
  days: { paddingTop: ViewProps.SPACE_SMALL },
  allDays: { padding: ViewProps.SPACE },
});
