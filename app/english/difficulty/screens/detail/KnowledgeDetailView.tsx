/*
 * Draws a practice report as a single list whose header holds the title and the counts, with the
 * practice records as rows below. What it draws comes from the value and status in its state. A
 * play press isn't handled here but emitted with the record's voice url, while the sound arrives
 * through the args, so that the cells get the same object the controller plays on.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { describePeriod } from '../../records/days';
import { type HearReadRecordEntity, PracticeReport } from '../../records/HearReadRecordEntity';
import { Count } from '../../widgets/report/CountLine';
import { KnowledgeRecordCell } from '../../widgets/report/KnowledgeRecordCell';
import { ReportTitle } from '../../widgets/report/ReportTitle';
import { reportBar } from '../../widgets/report/reportBar';
import { REPORT_ACCENT, REPORT_COLOR } from '../../widgets/report/reportLook';

interface TileProps {
  label: string;
  count: number | string;
  color: string;
}

/**
 * The count may also be a string, which goes to Count as it is. Tiles in the same box share its
 * width equally through flex 1.
 */
const Tile = ({ label, count, color }: TileProps) => (
  <View style={styles.tile}>
    <Text noFit style={styles.label}>
      {label}
    </Text>
    <Count count={count} color={color} />
  </View>
);

export class KnowledgeDetailView extends ValuePageView<
  PracticeReport,
  { sound: PageSound },
  { onPressPlay: [voiceUrl: string] }
> {
  override navBarOptions = reportBar();

  /**
   * Takes the report as an argument rather than from the state, so it also works on the empty
   * report that stands in before loading.
   */
  private renderHeader({ name, records, answerCnt, correctCnt, correcwrongCnttCnt }: PracticeReport): ReactNode {
    return (
      <>
        <ReportTitle isLarge title={name} period={describePeriod(records)} />
        <View style={styles.tiles}>
          <View style={styles.box}>
            <Tile label="累计练习" count={answerCnt} color={REPORT_ACCENT} />
          </View>
          <View style={[styles.box, styles.results]}>
            <Tile label="正确" count={correctCnt} color="#5DB73E" />
            <View style={styles.divider} />
            <Tile label="错误" count={correcwrongCnttCnt} color="#EF6868" />
          </View>
        </View>
      </>
    );
  }

  override renderChildren(): ReactNode {
    // There is no value until the first load succeeds. The empty report spares the header and the
    // list any check for undefined.
    const { value: report = new PracticeReport(), status } = this.state;
    // After a failure the expression is false, which React Native ignores as a style, so the page
    // loses its coloured ground.
    return (
      <Page isFixed {...this.loading} style={status !== 'failed' && styles.ground}>
        <PListView<HearReadRecordEntity>
          hideBottomView
          data={report.records}
          style={styles.list}
          contentContainerStyle={styles.end}
          ListHeaderComponent={<>{this.renderHeader(report)}</>}
          renderEmptyView={() => (
            <View style={styles.empty}>
              <Empty />
            </View>
          )}
          renderItem={({ item }) => (
            <KnowledgeRecordCell
              record={item}
              sound={this.props.args.sound}
              onPressPlay={() => this.emit('onPressPlay', item.voiceUrl)}
            />
          )}
        />
      </Page>
    );
  }
}

/**
 * The second tile box overrides flex 1 with flex 2, because the later style wins. In a list 375
 * wide, the paddings leave 345 and the gap leaves 330, so the boxes get 110 and 220.
 */
const styles = StyleSheet.create({
  ground: { backgroundColor: REPORT_COLOR },
  list: { paddingHorizontal: 15 },
  end: { paddingBottom: 15 },
  tiles: { flexDirection: 'row', gap: 15, marginTop: 20 },
  box: { flex: 1, height: 100, flexDirection: 'row', alignItems: 'center', borderRadius: 12, backgroundColor: '#FFF' },
  results: { flex: 2 },
  tile: { flex: 1, alignItems: 'center' },
  label: { fontSize: 12, lineHeight: 17, color: REPORT_COLOR },
  divider: { width: 1, height: 40, backgroundColor: '#82AEB0' },
  empty: { marginTop: 15, borderRadius: 12, backgroundColor: '#FFF' },
});
