/*
 * Draws the day's summary: three times side by side, the notices below them as a timeline, and a
 * button to the settings. The value comes from the controller through the state of ValuePageView.
 * That button does not depend on it, so the settings can be opened before anything has loaded.
 * Switching off is no event of this view: it sits in the navigation bar, and the controller
 * handles it in navRightButtonPress.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type GuardNotice, joinTimes, type SchoolGuardEntity } from '@/domain/devicePhone/SchoolGuardEntity';
import { Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { ValuePageView } from '@/widgets/pages/ValuePageView';

interface SummaryEvents {
  onPressEdit: [];
}

export class AccountEnablePositionSettingView extends ValuePageView<SchoolGuardEntity, object, SummaryEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('上学守护', '关闭');
  override hasIPhoneXBottom = true;

  /**
   * The line is the right border of a column. The last of the three columns passes false, so no
   * line stands at the edge of the card.
   */
  private renderTime(title: string, time: string, hasLine = true): ReactNode {
    return (
      <View style={[styles.time, hasLine && styles.divided]}>
        <Text style={ViewProps.TEXT_NOTE}>{title}</Text>
        <Text noFit style={styles.timeText}>
          {time}
        </Text>
      </View>
    );
  }

  /**
   * Takes the item and index just as map passes them. The first notice gets the strong colour as
   * the latest, which relies on the list coming newest first, such as 13:46 before 11:42; nothing
   * here sorts it.
   */
  private readonly renderNotice = ({ noticeTime, msg }: GuardNotice, index: number): ReactNode => (
    <View key={index} style={styles.notice}>
      <View style={styles.trace}>
        <View style={[styles.dot, index === 0 && styles.latest]} />
        <View style={styles.line} />
      </View>
      <View style={styles.texts}>
        <Text style={ViewProps.TEXT_NOTE}>{noticeTime}</Text>
        <Text style={ViewProps.TEXT_BODY}>{msg}</Text>
      </View>
    </View>
  );

  /**
   * A day without notices still shows the times; only the card with the timeline gives way to the
   * empty picture.
   */
  private renderGuard(guard: SchoolGuardEntity): ReactNode {
    const { amSchoolStart, amSchoolEnd, pmSchoolStart, pmSchoolEnd, homeDeadline, notices } = guard;
    return (
      <>
        <Card style={styles.times}>
          {this.renderTime('上学守护', joinTimes(amSchoolStart, amSchoolEnd))}
          {this.renderTime('放学守护', joinTimes(pmSchoolStart, pmSchoolEnd))}
          {this.renderTime('到家时间', homeDeadline, false)}
        </Card>
        <SectionTitle title="当天最新消息" />
        {notices.length === 0 ? <Empty /> : <Card isPadded>{notices.map(this.renderNotice)}</Card>}
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { value } = this.state;
    return (
      <Page
        {...this.loading}
        bottom={
          <BottomBar>
            <NButton text="修改守护设置" onPress={() => this.emit('onPressEdit')} />
          </BottomBar>
        }
      >
        {value && this.renderGuard(value)}
      </Page>
    );
  }
}

/**
 * The dotted line is the left border of a view without width, stretched by flex over the height
 * that the dot leaves. The space between two notices is bottom padding inside the row, not a
 * margin, so the line runs through it to the next row.
 */
const styles = StyleSheet.create({
  times: { flexDirection: 'row', paddingVertical: ViewProps.SPACE },
  time: { flex: 1, alignItems: 'center', gap: 6 },
  divided: { borderRightWidth: BORDER_SIZE_1, borderRightColor: ViewProps.COLOR_SPLIT },
  timeText: { fontSize: 15, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  notice: { flexDirection: 'row', gap: 12 },
  trace: { alignItems: 'center', paddingTop: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: ViewProps.COLOR_WEAK_TEXT },
  latest: { backgroundColor: ViewProps.COLOR_MAIN },
  line: {
    flex: 1,
    width: 0,
    marginTop: 4,
    borderLeftWidth: 1,
    borderStyle: 'dotted',
    borderColor: ViewProps.COLOR_WEAK_TEXT,
  },
  texts: { flex: 1, gap: 2, paddingBottom: 18 },
});
