/*
 * Draws the awards of one group: the time left, the course with its period and progress, and a
 * cell for each award. Until a value is there, only the page's frame with its loading state is
 * drawn. The view decides nothing about a press; it emits an event with the award concerned, and
 * the controller acts on it and hands back a changed value. Courses and activities share the
 * layout and differ in titles, in the first award and in the bar at the bottom.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { PunchType } from '../../../GroupConsts';
import type { AwardEntity } from '../../../records/AwardEntity';
import { GetAwardCourseEntity, type GetAwardEntity } from '../../../records/GetAwardEntity';
import { AwardCell } from '../../../widgets/AwardCell';
import { GroupLRCell } from '../../../widgets/GroupLRCell';
import { Tips } from '../../../widgets/Tips';
import { WidePicture } from '../../../widgets/WidePicture';
import { AwardProgressRow } from '../AwardProgressRow';

/**
 * The names and arguments that the controller subscribes to. Both award events carry the award
 * itself, so the handler need not look it up by its place in the list.
 */
interface GetAwardEvents {
  onPressFirstAward: [];
  onPressAward: [award: AwardEntity];
  onPressAwardImage: [award: AwardEntity];
  onPressAdjustMonth: [];
  onPressToNextMonth: [];
}

/**
 * The banner lies in a cell within a card, so it gives up four spaces of the window's width
 * instead of filling it.
 */
const BANNER_WIDTH = G_WIN_WIDTH - 4 * ViewProps.SPACE;

/** What a child has earned, and what it is after. */
export class GroupGetAwardView extends ValuePageView<GetAwardEntity, { groupType: PunchType }, GetAwardEvents> {
  /**
   * Set while the object is built, before any record is there. The title can be made this early
   * because it depends only on the props.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.awardsTitle, G_IMAGE('icon_about.png'), undefined, {
    rightButtonStyle: { width: 20, height: 20 },
  });
  override hasIPhoneXBottom = true;

  /**
   * Taken from the page's arguments and not from the record, so it also holds while the awards are
   * still loading.
   */
  private get isActivity(): boolean {
    return this.props.args.groupType === PunchType.activity;
  }

  private get awardsTitle(): string {
    return this.isActivity ? '活动奖励' : '打卡奖励';
  }

  private renderAwards(record: GetAwardEntity): ReactNode {
    // Only the record of a course has a first award, so the class is checked before the field is
    // read. Activities go straight to their list of awards.
    const firstAward = record instanceof GetAwardCourseEntity ? record.firstAward : undefined;
    return (
      <View>
        {firstAward && (
          <WidePicture
            label="首次奖励"
            url={firstAward.imageUrl ?? ''}
            width={BANNER_WIDTH}
            style={styles.banner}
            onPress={() => this.emit('onPressFirstAward')}
          />
        )}
        {record.awards.map((award, index) => (
          <AwardCell
            key={index}
            award={award}
            onPress={(pressed) => this.emit('onPressAward', pressed)}
            onPressAwardImage={(pressed) => this.emit('onPressAwardImage', pressed)}
          />
        ))}
      </View>
    );
  }

  /** A month that is done leads on to the next one. */
  private renderBottom(record: GetAwardEntity): ReactNode {
    const { groupType } = this.props.args;
    // Three things have to be true for the bar: the group is a daily course, its record is that of
    // a course, and its task is finished. Otherwise the page has no bar.
    if (groupType !== PunchType.daily || !(record instanceof GetAwardCourseEntity) || !record.taskFinished) return null;
    // With a next course there are two buttons, and the one for adjusting gets only a border, so
    // that starting the next month stands out. Without one, adjusting is the sole button and is
    // drawn in full.
    const hasNext = Boolean(record.nextCourseId);
    return (
      <BottomBar>
        <NButton text="调整月份" isBordered={hasNext} onPress={() => this.emit('onPressAdjustMonth')} />
        {hasNext && <NButton text="开启下月" onPress={() => this.emit('onPressToNextMonth')} />}
      </BottomBar>
    );
  }

  override renderChildren(): ReactNode {
    // Empty before the first load, which is why both the bar and the content below check it.
    const { value } = this.state;
    return (
      <Page isFixed {...this.loading} bottom={value && this.renderBottom(value)}>
        {value && (
          <>
            <Tips tips={value.getLastTimeText()} />
            <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
              <Card>
                <GroupLRCell showSpit title="打卡课程名称" rightText={value.getName()} rightTextLineNumber={2} />
                <GroupLRCell
                  title="奖励期时间"
                  detail="超出期限无法解锁"
                  rightText={value.getGetAwardDuration()}
                  rightTextLineNumber={2}
                />
                <AwardProgressRow
                  title={this.isActivity ? '完成进度' : '奖励期打卡天数'}
                  text={value.getProgressText()}
                  progress={value.getProgress()}
                />
                <GroupLRCell
                  title={this.awardsTitle}
                  detail="完成指定任务，即可领取相应奖励"
                  renderSubView={() => this.renderAwards(value)}
                />
              </Card>
            </ScrollView>
          </>
        )}
      </Page>
    );
  }
}

/**
 * The device's margin is added to the usual space, so that the last award can be scrolled clear of
 * the bottom edge.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: ViewProps.SPACE + G_IOS_IPHONEX_MARGIN_BOTTOM },
  banner: { marginTop: ViewProps.SPACE },
});
