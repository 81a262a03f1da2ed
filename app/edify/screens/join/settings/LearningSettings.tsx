/*
 * Draws the settings of a course as a stack of cards, straight from the `course` record in the
 * props; no component here keeps state. `LearningSettings` picks the cards by `learningMode` and
 * hands its whole props on to them. A tap goes out through a callback, so a choice shows once the
 * parent passes down a changed course. Algorithm, play mode, speed and weekday have callbacks of
 * their own, while the counts and the head-and-tail switch send a partial record through
 * `onChange`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import type { EdifyCoursePlanModel } from '../../../records/EdifyCoursePlanModel';
import { isOfficial, LEARNING_TYPE, LessonMode, SourceType } from '../../../records/learning';
import { ChipRow, countChips } from '../../../widgets/ChipRow';
import { WeekdayTicks } from '../../../widgets/WeekdayTicks';
import { SPEEDS } from './speeds';

interface LearningProps {
  course: EdifyCoursePlanModel;
  /**
   * Decides two things: whether the algorithms are those of an official source, and whether
   * playing by duration is offered at all.
   */
  sourceType: string;
  /** These devices know no speed. */
  isH1: boolean;
  /**
   * Given to `ChipRow` as its `max`; the row may hold more chips than this, see `FEWEST_CHIPS`.
   */
  maxNewLearingNum: number;
  onLearningMode: (mode: string) => void;
  onPlayMode: (mode: string) => void;
  onSpeed: (speed: number) => void;
  onToggleWeekday: (weekday: number) => void;
  /** Settings that need no question. */
  onChange: (changes: Partial<EdifyCoursePlanModel>) => void;
}

/**
 * Keeps the row of counts from shrinking with a small maximum: a maximum of 4 still asks for 7
 * chips, with 4 as the row's `max`, while one of 12 asks for 12.
 */
const FEWEST_CHIPS = 7;

/**
 * The order matters: the first entry is the one that gets the recommendation tag in
 * `AlgorithmsCard`.
 */
const ALGORITHMS: [mode: string, name: string, lines: string | string[]][] = [
  [LEARNING_TYPE.SUPER_EBBINGHAUS, '艾宾浩斯', '适合要长期记忆的内容'],
  [LEARNING_TYPE.SEQUENCE, '顺序播放', ['适合不需要记忆的内容', '例如音乐、长篇故事等']],
  [LEARNING_TYPE.RESTART_EVERYDAY, '每天从头', '适合短期强化记忆的内容，可以配置137学习法'],
];

/**
 * Modes without an entry, such as `RESTART_EVERYDAY`, get the general tip that `AmountCard` falls
 * back to.
 */
const CYCLE_TIPS: Record<string, string> = {
  [LEARNING_TYPE.SEQUENCE]: '重复遍数有助于加强宝宝对音频的熟悉度',
  [LEARNING_TYPE.PSYCH]: '该算法每天动态推送适合宝宝成长的内容',
};

/** A setting with its explanation over what it is chosen from. */
const Setting = ({ title, tip, children }: { title: string; tip: string; children: ReactNode }) => (
  <View style={styles.setting}>
    <Text style={ViewProps.TEXT_TITLE}>{title}</Text>
    <Text style={ViewProps.TEXT_SMALL}>{tip}</Text>
    {children}
  </View>
);

/**
 * The `PSYCH` row has no `onPress` and is drawn just while that mode is set on an official course.
 * Once the parent has chosen another algorithm the row is gone, and this card offers no way back
 * to it.
 */
function AlgorithmsCard({ course: { learningMode }, sourceType, onLearningMode }: LearningProps) {
  const official = isOfficial(sourceType);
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
          onPress={() => onLearningMode(mode)}
        />
      ))}
    </Card>
  );
}

/**
 * Used by two cards under opposite conditions: `LessonModeCard` needs `isEbbinghaus` to be false
 * and `AmountCard` needs it true. So `newLearningNum` has one place at a time where it can be
 * changed.
 */
const NewCount = ({ name, course, maxNewLearingNum, onChange }: LearningProps & { name: string }) => (
  <ChipRow
    name={name}
    chips={countChips(Math.max(FEWEST_CHIPS, maxNewLearingNum))}
    max={maxNewLearingNum}
    value={course.newLearningNum}
    onChoose={(count) => onChange({ newLearningNum: count })}
  />
);

function LessonModeCard(props: LearningProps) {
  const { course, sourceType, onPlayMode } = props;
  // Whatever isn't `NEW_LEARN_NUM` counts as playing by duration, so a course with no mode set
  // shows the duration row as checked. For `BAIDU_PAN` that row isn't drawn, and the count row is
  // the single choice.
  const byCount = course.lessonMode === LessonMode.NEW_LEARN_NUM;
  return (
    <Card>
      <SectionTitle title="播放方式" />
      {sourceType !== SourceType.BAIDU_PAN && (
        <Row
          title="时长"
          lines="适合每天固定学习时长"
          isChecked={!byCount}
          onPress={() => onPlayMode(LessonMode.DURATION)}
        />
      )}
      <Row
        title="数量"
        lines="适合每天固定学习数量"
        isChecked={byCount}
        onPress={() => onPlayMode(LessonMode.NEW_LEARN_NUM)}
      />
      {!course.isEbbinghaus && byCount && (
        <View style={styles.setting}>
          <NewCount {...props} name="每节播放" />
        </View>
      )}
    </Card>
  );
}

const PlayingCard = ({ course: { speedTimes, skipHeadAndTail }, isH1, onSpeed, onChange }: LearningProps) => (
  <Card>
    <SectionTitle title="播放模式" />
    {!isH1 && (
      <Setting title="倍速" tip="会导致课程提前完成或推后结束">
        <ChipRow name="倍速" chips={SPEEDS} value={speedTimes} onChoose={onSpeed} />
      </Setting>
    )}
    <Row
      title="片头片尾"
      lines="跳过标注的片头片尾部分，提升效率"
      isOn={skipHeadAndTail}
      onSwitch={(isOn) => onChange({ skipHeadAndTail: isOn })}
    />
  </Card>
);

function AmountCard(props: LearningProps) {
  const { course, onToggleWeekday, onChange } = props;
  const { learningMode, lessonMode, repeatNum, cycleNum, learnWeekdays } = course;
  // The two kinds of course share no amounts: with `isEbbinghaus` the parent sets weekdays and the
  // number of new items, otherwise how often one item and the whole course are repeated.
  if (course.isEbbinghaus) {
    // When a lesson is bounded by time, the count is an upper limit on new items rather than the
    // number itself, hence the other title.
    const title = lessonMode === LessonMode.DURATION ? '每次新学音频数上限' : '每次新学音频数';
    return (
      <Card>
        <SectionTitle title="播放量" />
        <Setting title="每周新课时间" tip="教材可调整与学校同步,建议每天学">
          <WeekdayTicks weekdays={learnWeekdays} onToggle={onToggleWeekday} />
        </Setting>
        <Setting title={title} tip="请按照孩子吸收能力调整">
          <NewCount {...props} name={title} />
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
          onChoose={(count) => onChange({ repeatNum: count })}
        />
      </Setting>
      <Setting title="整体重复" tip={CYCLE_TIPS[learningMode] ?? '从头播放时，整体重复次数约等于播放天数'}>
        <ChipRow
          name="整体重复"
          chips={countChips(31)}
          value={cycleNum}
          onChoose={(count) => onChange({ cycleNum: count })}
        />
      </Setting>
    </Card>
  );
}

/** How a course goes through its contents, and how much of them a day brings. */
export function LearningSettings(props: LearningProps) {
  // A subscribed course gets one fixed algorithm row that can't be pressed, and the playing card.
  // Lesson mode and amounts are left out, so none of their callbacks can fire for it.
  if (props.course.learningMode === LEARNING_TYPE.SUBSCRIBE) {
    return (
      <>
        <Card>
          <SectionTitle title="算法" />
          <Row isChecked title="订阅播放" lines="根据订阅类容每日动态更新" />
        </Card>
        <PlayingCard {...props} />
      </>
    );
  }
  return (
    <>
      <AlgorithmsCard {...props} />
      <LessonModeCard {...props} />
      <PlayingCard {...props} />
      <AmountCard {...props} />
    </>
  );
}

const styles = StyleSheet.create({
  setting: { gap: 4, paddingHorizontal: ViewProps.SPACE, paddingVertical: 12 },
});
