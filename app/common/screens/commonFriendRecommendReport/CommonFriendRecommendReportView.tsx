import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text, Utils, ViewProps } from '@/framework';
import { GroupErrorMakView } from '@/widgets/basic/GroupErrorMakView';
import { ImageView } from '@/widgets/basic/ImageView';
import { Shadow } from '@/widgets/common/Shadow';
import { LoadingPageView } from '@/widgets/pages/LoadingPageView';
import type { ShareReward } from '../../api/FriendRecommendApi';

export class CommonFriendRecommendReportView extends LoadingPageView<unknown, object, { records: ShareReward[] }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    '记录',
    <ImageView source={G_IMAGE('icon_commom_help_1.png')} style={styles.help} />,
  );
  override hasIPhoneXBottom = true;
  override state = { records: [] as ShareReward[] };

  refreshDataSource(records: ShareReward[]): void {
    this.showLoaded({ records });
  }

  private renderRecord({ date = '', points = 0, readCnt = 0 }: ShareReward, index: number): ReactNode {
    return (
      <View key={index} style={[styles.row, index > 0 && styles.line]}>
        <Text numberOfLines={1} style={styles.date}>
          {Utils.formatDateString(date, 'yyyy年mm月dd日')}
        </Text>
        <View>
          <Text style={styles.points}>{points}Vel币</Text>
          <Text style={styles.reads}>被阅读了{readCnt}次</Text>
        </View>
      </View>
    );
  }

  protected override renderContent(): ReactNode {
    const { records } = this.state;
    if (records.length === 0) {
      return (
        <GroupErrorMakView
          title="没有Vel币记录哦～"
          imageName={G_IMAGE('icon_vlk_error_1.png')}
          imageStyle={styles.emptyPicture}
          style={styles.empty}
        />
      );
    }
    return (
      <ScrollView contentContainerStyle={styles.content}>
        <Shadow borderRadius={12} style={styles.card}>
          {records.map((record, index) => this.renderRecord(record, index))}
        </Shadow>
        <Text style={styles.end}>没有更多记录啦～</Text>
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  help: { width: 22, height: 22 },
  content: { padding: 15, paddingBottom: 15 + G_IOS_IPHONEX_MARGIN_BOTTOM },
  card: {
    minHeight: G_WIN_HEIGHT / 2,
    paddingHorizontal: 15,
    borderRadius: 12,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 14 },
  line: { borderTopWidth: BORDER_SIZE_1, borderTopColor: ViewProps.COLOR_SPLIT },
  date: { flex: 1, marginRight: 12, fontSize: 15, color: ViewProps.COLOR_TITLE },
  points: { fontSize: 16, fontWeight: 'bold', textAlign: 'right', color: ViewProps.COLOR_MAIN },
  reads: { marginTop: 4, fontSize: 12, textAlign: 'right', color: ViewProps.COLOR_SUBTITLE },
  end: { marginTop: 20, fontSize: 12, textAlign: 'center', color: ViewProps.COLOR_SUBTITLE },
  empty: { flex: 1, height: 'auto', paddingBottom: 80 },
  emptyPicture: { width: 93, height: 110 },
});
