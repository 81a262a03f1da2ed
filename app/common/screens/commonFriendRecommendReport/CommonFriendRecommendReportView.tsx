/*
 * Lists the rewards as rows in a card, with the date at the left and the points and number of
 * reads at the right. Without records it shows a picture with a text instead. The records come
 * from the state of `ValuePageView`, and the view itself just turns them into rows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, Utils, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { ShareReward } from '../../api/FriendRecommendApi';

export class CommonFriendRecommendReportView extends ValuePageView<ShareReward[]> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    '记录',
    <ImageView source={G_IMAGE('icon_commom_help_1.png')} style={styles.help} />,
  );
  override hasIPhoneXBottom = true;

  /**
   * A record with gaps still gives a row: missing points and reads are shown as 0.
   */
  private renderRecord({ date = '', points = 0, readCnt = 0 }: ShareReward, index: number): ReactNode {
    const reward = (
      <View>
        <Text style={styles.points}>{points}Vel币</Text>
        <Text style={styles.reads}>被阅读了{readCnt}次</Text>
      </View>
    );
    return <Row key={index} title={Utils.formatDateString(date, 'yyyy年mm月dd日')} right={reward} />;
  }

  override renderChildren(): ReactNode {
    // A value that hasn't arrived counts as an empty list, so the first load passes through the
    // branch below, the one that hands the loading props to `Page`.
    const { value: records = [] } = this.state;
    if (records.length === 0) {
      return (
        <Page {...this.loading}>
          <Empty text="没有Vel币记录哦～" picture="icon_vlk_error_1.png" pictureStyle={styles.emptyPicture} />
        </Page>
      );
    }
    // Once there are rows, `Page` gets no loading props, and the list is drawn from the state
    // alone.
    return (
      <Page>
        <Card style={styles.card}>
          <View style={styles.rows}>{records.map((record, index) => this.renderRecord(record, index))}</View>
        </Card>
        <Text style={styles.end}>没有更多记录啦～</Text>
      </Page>
    );
  }
}

/**
 * The card takes at least half of the window's height: 400 in a window of 800, even for a single
 * row.
 */
const styles = StyleSheet.create({
  help: { width: 22, height: 22 },
  card: { minHeight: G_WIN_HEIGHT / 2, boxShadow: '0 1px 6px #4D638014' },
  // Few rows don't fill the card, and the last one has no line under it.
  rows: { overflow: 'hidden' },
  points: { ...ViewProps.TEXT_TITLE, fontWeight: 'bold', textAlign: 'right', color: ViewProps.COLOR_MAIN },
  reads: { ...ViewProps.TEXT_NOTE, textAlign: 'right' },
  end: { ...ViewProps.TEXT_NOTE, marginTop: ViewProps.SPACE, textAlign: 'center' },
  emptyPicture: { width: 93, height: 110 },
});
