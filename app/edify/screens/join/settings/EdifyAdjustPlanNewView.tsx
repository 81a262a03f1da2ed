import { createRef, type ReactNode } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { InputRow } from '@/widgets/basic/InputRow';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { ActionType } from '../../../records/courseContents';
import type { EdifyAlbumScheduleModel } from '../../../records/EdifyAlbumScheduleModel';
import type { EdifyCoursePlanModel } from '../../../records/EdifyCoursePlanModel';
import { isChosenByServer, isOfficial, LEARNING_TYPE, LessonMode, SourceType } from '../../../records/learning';
import { summarizeDay } from '../../../rules/daySummary';
import { ChipRow, countChips } from '../../../widgets/ChipRow';
import { ConflictBanner, TIMES_TAKEN } from '../../../widgets/ConflictBanner';
import { DayRow } from '../../../widgets/DayRow';
import { WeekdayTicks } from '../../../widgets/WeekdayTicks';
import type { AdjustParams } from './EdifyAdjustPlanNewController';
import { SPEEDS } from './speeds';

interface AdjustEvents {
  onReloadPress: [];
  onChangeText: [name: string];
  onLearningMode: [mode: string];
  onPlayMode: [mode: string];
  onPressSpeedTime: [speed: number];
  onPressSelectWeek: [weekday: number];
  /** Settings that need no question. */
  onChange: [changes: Partial<EdifyCoursePlanModel>];
  onPressCourseAlum: [action: ActionType];
  onPressTimeCell: [slot: CourseSlot, index: number];
  onPressAddTime: [];
  onDayDetail: [day: EdifyAlbumScheduleModel];
  onPressAllCourse: [];
  onPressSure: [];
}

interface AdjustState {
  course?: EdifyCoursePlanModel;
  status: Loaded<unknown>['status'];
  maxNewLearingNum: number;
  tips: string[];
  coursePlanData: EdifyAlbumScheduleModel[];
}

const FEWEST_CHIPS = 7;

const ALGORITHMS: [mode: string, name: string, lines: string | string[]][] = [
  [LEARNING_TYPE.SUPER_EBBINGHAUS, '艾宾浩斯', '适合要长期记忆的内容'],
  [LEARNING_TYPE.SEQUENCE, '顺序播放', ['适合不需要记忆的内容', '例如音乐、长篇故事等']],
  [LEARNING_TYPE.RESTART_EVERYDAY, '每天从头', '适合短期强化记忆的内容，可以配置137学习法'],
];

const CYCLE_TIPS: Record<string, string> = {
  [LEARNING_TYPE.SEQUENCE]: '重复遍数有助于加强宝宝对音频的熟悉度',
  [LEARNING_TYPE.PSYCH]: '该算法每天动态推送适合宝宝成长的内容',
};

const CONTENT_ACTIONS: [name: string, action: ActionType][] = [
  ['调整排序', ActionType.HandSorting],
  ['添加内容', ActionType.OtherSorting],
  ['多选删除', ActionType.DeleteSeleting],
];

const describeSlot = ({ duration, volume }: CourseSlot): string =>
  `${duration > 0 ? `预计播放${duration / 60}分钟,` : ''}熏陶默音量为${volume || '默认'}`;

/** A setting with its explanation over what it is chosen from. */
const Setting = ({ title, tip, children }: { title: string; tip: string; children: ReactNode }) => (
  <View style={styles.setting}>
    <Text style={ViewProps.TEXT_TITLE}>{title}</Text>
    <Text style={ViewProps.TEXT_SMALL}>{tip}</Text>
    {children}
  </View>
);

export class EdifyAdjustPlanNewView extends BasePageView<AdjustParams & { isH1: boolean }, AdjustEvents, AdjustState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    this.props.args.albumData ? '调整' : '添加熏听',
    this.sourceType === SourceType.EDIFY_PLAN ? '删除' : undefined,
  );
  override state: AdjustState = { status: 'loading', maxNewLearingNum: 15, tips: [], coursePlanData: [] };

  private readonly nameInput = createRef<TextInputInstance>();

  private get sourceType(): string {
    return this.props.args.sourceType ?? '';
  }

  private get isRestart(): boolean {
    return !this.props.args.albumData && Number(this.props.args.courseId) > 0;
  }

  reloadData(fields: Partial<AdjustState>): void {
    this.setState(fields as AdjustState);
  }

  private renderContents({ name, tracksCnt, learningMode }: EdifyCoursePlanModel): ReactNode {
    return (
      <Card>
        <SectionTitle title="专辑详情" />
        <InputRow
          ref={this.nameInput}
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

  private renderAlgorithms({ learningMode }: EdifyCoursePlanModel): ReactNode {
    const official = isOfficial(this.sourceType);
    if (learningMode === LEARNING_TYPE.SUBSCRIBE) {
      return (
        <Card>
          <SectionTitle title="算法" />
          <Row isChecked title="订阅播放" lines="根据订阅类容每日动态更新" />
        </Card>
      );
    }
    return (
      <Card>
        <SectionTitle title="算法" />
        {official && learningMode === LEARNING_TYPE.PSYCH && (
          <Row isChecked title="儿童成长" lines="根据儿童成长规律自动调整推荐类容" />
        )}
        {ALGORITHMS.map(([mode, name, lines], index) => (
          <Row
            key={mode}
            title={name}
            tag={index === 0 && !official ? '推荐' : undefined}
            lines={lines}
            isChecked={learningMode === mode}
            onPress={() => this.emit('onLearningMode', mode)}
          />
        ))}
      </Card>
    );
  }

  private renderNewCount({ newLearningNum }: EdifyCoursePlanModel, name: string): ReactNode {
    const { maxNewLearingNum } = this.state;
    return (
      <ChipRow
        name={name}
        chips={countChips(Math.max(FEWEST_CHIPS, maxNewLearingNum))}
        max={maxNewLearingNum}
        value={newLearningNum}
        onChoose={(count) => this.emit('onChange', { newLearningNum: count })}
      />
    );
  }

  private renderLessonMode(course: EdifyCoursePlanModel): ReactNode {
    const { lessonMode, isEbbinghaus } = course;
    const byCount = lessonMode === LessonMode.NEW_LEARN_NUM;
    return (
      <Card>
        <SectionTitle title="播放方式" />
        {this.sourceType !== SourceType.BAIDU_PAN && (
          <Row
            title="时长"
            lines="适合每天固定学习时长"
            isChecked={!byCount}
            onPress={() => this.emit('onPlayMode', LessonMode.DURATION)}
          />
        )}
        <Row
          title="数量"
          lines="适合每天固定学习数量"
          isChecked={byCount}
          onPress={() => this.emit('onPlayMode', LessonMode.NEW_LEARN_NUM)}
        />
        {!isEbbinghaus && byCount && <View style={styles.setting}>{this.renderNewCount(course, '每节播放')}</View>}
      </Card>
    );
  }

  private renderPlaying({ speedTimes, skipHeadAndTail }: EdifyCoursePlanModel): ReactNode {
    return (
      <Card>
        <SectionTitle title="播放模式" />
        {!this.props.args.isH1 && (
          <Setting title="倍速" tip="会导致课程提前完成或推后结束">
            <ChipRow
              name="倍速"
              chips={SPEEDS}
              value={speedTimes}
              onChoose={(speed) => this.emit('onPressSpeedTime', speed)}
            />
          </Setting>
        )}
        <Row
          title="片头片尾"
          lines="跳过标注的片头片尾部分，提升效率"
          isOn={skipHeadAndTail}
          onSwitch={(isOn) => this.emit('onChange', { skipHeadAndTail: isOn })}
        />
      </Card>
    );
  }

  private renderAmount(course: EdifyCoursePlanModel): ReactNode {
    const { learningMode, lessonMode, repeatNum, cycleNum, learnWeekdays } = course;
    if (course.isEbbinghaus) {
      const title = lessonMode === LessonMode.DURATION ? '每次新学音频数上限' : '每次新学音频数';
      return (
        <Card>
          <SectionTitle title="播放量" />
          <Setting title="每周新课时间" tip="教材可调整与学校同步,建议每天学">
            <WeekdayTicks weekdays={learnWeekdays} onToggle={(weekday) => this.emit('onPressSelectWeek', weekday)} />
          </Setting>
          <Setting title={title} tip="请按照孩子吸收能力调整">
            {this.renderNewCount(course, title)}
          </Setting>
        </Card>
      );
    }
    return (
      <Card>
        <SectionTitle title="播放量" />
        <Setting title="每首重复" tip="重复播放有助于加强宝宝对音频的熟悉度">
          <ChipRow
            name="每首重复"
            chips={countChips(10)}
            value={repeatNum}
            onChoose={(count) => this.emit('onChange', { repeatNum: count })}
          />
        </Setting>
        <Setting title="整体重复" tip={CYCLE_TIPS[learningMode] ?? '从头播放时，整体重复次数约等于播放天数'}>
          <ChipRow
            name="整体重复"
            chips={countChips(31)}
            value={cycleNum}
            onChoose={(count) => this.emit('onChange', { cycleNum: count })}
          />
        </Setting>
      </Card>
    );
  }

  private renderTimes({ schedules }: EdifyCoursePlanModel): ReactNode {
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
    const { course, status } = this.state;
    return (
      <Page
        isLoading={!course && status !== 'failed'}
        isFailed={!course && status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={
          <BottomBar>
            <NButton text={this.isRestart ? '继续熏陶' : '添加熏陶'} onPress={() => this.emit('onPressSure')} />
          </BottomBar>
        }
      >
        {course && (
          <>
            {course.hasConflict && <ConflictBanner text={TIMES_TAKEN} />}
            {this.renderContents(course)}
            {this.renderAlgorithms(course)}
            {course.learningMode !== LEARNING_TYPE.SUBSCRIBE && this.renderLessonMode(course)}
            {this.renderPlaying(course)}
            {course.learningMode !== LEARNING_TYPE.SUBSCRIBE && this.renderAmount(course)}
            {this.renderTimes(course)}
            {this.renderDays(course)}
          </>
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  icon: { width: 16, height: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', padding: ViewProps.SPACE },
  setting: { gap: 4, paddingHorizontal: ViewProps.SPACE, paddingVertical: 12 },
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
