/*
 * Draws a practice report as one tall picture with a bar above it for going back and sharing. The
 * controllers pass either answers or evaluations in the args, and the same rendering serves both.
 * Presses on the bar leave as events, which ReportShareController turns into closing the page or
 * opening the share sheet. That sheet then gets the picture's node through getShareContentNode.
 */
import { createRef, type ReactNode } from 'react';
import { Animated, type HostInstance, ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, Text } from '@/framework';
import type { ImageName } from '@/resources/images';
import { SharedPicture } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { groupByDay } from '../../records/days';
import type { HearReadEvaluationEntity } from '../../records/HearReadEvaluationEntity';
import type { HearReadRecordEntity } from '../../records/HearReadRecordEntity';
import { CountLine } from '../../widgets/report/CountLine';
import { HearReadEvaluationCell } from '../../widgets/report/HearReadEvaluationCell';
import { KnowledgeRecordCell } from '../../widgets/report/KnowledgeRecordCell';
import { ReportDay } from '../../widgets/report/ReportDay';
import { ReportTitle } from '../../widgets/report/ReportTitle';
import { REPORT_COLOR } from '../../widgets/report/reportLook';

interface ReportShareArgs {
  name: string;
  count: number | string;
  period: string;
  /**
   * Looked up with G_IMAGE, so it has to be the name of a bundled image, not the content of a
   * code.
   */
  qr: ImageName;
  /** What the child has answered about a word, or how it has read something aloud. */
  answers?: HearReadRecordEntity[];
  /**
   * Grouped by day. The heading drops the first five characters of the day, the length of 'YYYY-',
   * so the year isn't shown.
   */
  evaluations?: HearReadEvaluationEntity[];
}

export class ReportShareView extends BasePageView<ReportShareArgs, { onBackPress: []; onPressShare: [] }> {
  override hasIPhoneXBottom = true;

  /**
   * Sits on the picture inside the ScrollView, not on the page. The bar is outside this node and
   * so stays out of what is shared.
   */
  private readonly content = createRef<HostInstance>();
  private readonly scrollY = new Animated.Value(0);

  /**
   * Null until the picture is mounted. ReportShareController calls it from within getImage, so the
   * node is looked up when the sheet asks for it, not when the sheet is opened.
   */
  getShareContentNode(): HostInstance | null {
    return this.content.current;
  }

  /**
   * Both lists fall back to empty, so the one that wasn't passed adds no rows.
   */
  private renderRecords(): ReactNode {
    const { answers = [], evaluations = [] } = this.props.args;
    return (
      <>
        {answers.map((record, index) => (
          <KnowledgeRecordCell key={index} record={record} />
        ))}
        {groupByDay(evaluations).map(({ day, data }) => (
          <View key={day}>
            <ReportDay day={day.slice('YYYY-'.length)} />
            {data.map((evaluation, index) => (
              <HearReadEvaluationCell key={index} evaluation={evaluation} />
            ))}
          </View>
        ))}
      </>
    );
  }

  /**
   * The title is large as soon as answers is passed, even as an empty list, because the test is
   * against undefined and not the length.
   */
  override renderChildren(): ReactNode {
    const { name, count, period, qr, answers } = this.props.args;
    return (
      <View style={styles.page}>
        <ScrollView showsVerticalScrollIndicator={false}>
          <SharedPicture ref={this.content} style={styles.picture}>
            <ReportTitle isLarge={answers !== undefined} title={name} period={period} />
            <CountLine count={count} />
            {this.renderRecords()}
            <View style={styles.footer}>
              <ImageView source={G_IMAGE('icon_share_white.png')} style={styles.logo} />
              <View style={styles.code}>
                <ImageView accessibilityLabel="二维码" source={G_IMAGE(qr)} style={styles.qr} />
                <Text noFit style={styles.caption}>
                  长按识别，了解更多
                </Text>
              </View>
            </View>
          </SharedPicture>
        </ScrollView>
        <AnimateNav
          scrollY={this.scrollY}
          style={styles.bar}
          preLeftView={<ImageView source={G_IMAGE('icon_navi_back_1.png')} style={styles.back} />}
          preRightView={
            <ImageView accessibilityLabel="分享" source={G_IMAGE('share_white.png')} style={styles.share} />
          }
          onLeftPress={() => this.emit('onBackPress')}
          onRightPress={() => this.emit('onPressShare')}
        />
      </View>
    );
  }
}

/**
 * The picture repeats the page's background colour because the shared node doesn't include the
 * page behind it. Its top padding adds 40 to the status bar height, so a status bar of 20 puts the
 * title 60 from the top.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: REPORT_COLOR },
  picture: {
    paddingTop: G_STATUS_HEIGHT + 40,
    paddingBottom: 20 + G_IOS_IPHONEX_MARGIN_BOTTOM,
    paddingHorizontal: 15,
    backgroundColor: REPORT_COLOR,
  },
  footer: {
    height: 105,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 20,
    paddingHorizontal: 18,
    borderRadius: 20,
    backgroundColor: '#B79E8B',
  },
  logo: { width: 150, height: 50 },
  code: { alignItems: 'center', gap: 6 },
  qr: { width: 50, height: 50 },
  caption: { fontSize: 9, color: '#FFF' },
  /** The records pass below the bar, not through it. */
  bar: { backgroundColor: REPORT_COLOR },
  back: { width: 8, height: 16 },
  share: { width: 22, height: 22 },
});
