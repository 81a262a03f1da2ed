/*
 * Draws the reading report as a list in sections, one heading for each day, with the text, its
 * period and the count above them. The records are turned round before they are grouped, while the
 * period is described from the list as loaded. Play presses are emitted with the voice url for the
 * controller to act on.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { PageSound } from '@/framework/media/PageSound';
import { Page } from '@/widgets/basic/Page';
import { VLKSectionList } from '@/widgets/lists/VLKSectionList';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { type DaySection, describePeriod, groupByDay } from '../../records/days';
import { type HearReadEvaluationEntity, HearReadReport } from '../../records/HearReadEvaluationEntity';
import { CountLine } from '../../widgets/report/CountLine';
import { HearReadEvaluationCell } from '../../widgets/report/HearReadEvaluationCell';
import { ReportDay } from '../../widgets/report/ReportDay';
import { ReportTitle } from '../../widgets/report/ReportTitle';
import { reportBar } from '../../widgets/report/reportBar';
import { REPORT_COLOR } from '../../widgets/report/reportLook';

export class KnowledgeHearReadDetailView extends ValuePageView<
  HearReadReport,
  { sound: PageSound },
  { onPressPlay: [voiceUrl: string] }
> {
  /**
   * The right button of this bar ends up in navRightButtonPress of the controller.
   */
  override navBarOptions = reportBar();

  override renderChildren(): ReactNode {
    // The default applies to the whole value, so before loading the three fields come from an
    // empty report and recordList can be reversed without a check. The reversal in the render
    // makes a copy each time: sorting or reversing in place would change the list held in the
    // state.
    const { value: { text, count, recordList } = new HearReadReport(), status } = this.state;
    return (
      <Page isFixed {...this.loading} style={status !== 'failed' && styles.ground}>
        <VLKSectionList<HearReadEvaluationEntity, DaySection<HearReadEvaluationEntity>>
          // The newest stands first.
          sections={groupByDay(recordList.toReversed())}
          style={styles.list}
          contentContainerStyle={styles.end}
          ListHeaderComponent={
            <>
              <ReportTitle title={text} period={describePeriod(recordList)} />
              <CountLine count={count} />
            </>
          }
          renderSectionHeader={({ section: { day } }) => <ReportDay day={day} />}
          renderItem={({ item }) => (
            <HearReadEvaluationCell
              evaluation={item}
              sound={this.props.args.sound}
              onPressPlay={() => this.emit('onPressPlay', item.voiceUrl)}
            />
          )}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  ground: { backgroundColor: REPORT_COLOR },
  list: { paddingHorizontal: 15 },
  end: { paddingBottom: 15 },
});
