/*
 * Lays out the shareable picture of a day inside a scroll view, with the share button fixed below
 * it. What was studied comes as arguments and stays as given; the child, the QR code and the
 * footer's visibility are state that the controller sets through methods. Everything inside
 * `SharedPicture` belongs to the image, including the footer when it is shown, while the bottom
 * bar stays outside it. The controller fetches that node through `getShareViewNode`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { createRef, type ReactNode } from 'react';
import { type HostInstance, ScrollView, StyleSheet } from 'react-native';
import type { BabyEntity } from '@/domain/babies/BabyEntity';
import { BasePageView, Text, ViewProps } from '@/framework';
import { formatDateString } from '@/framework/utils/dates';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { SharedPicture } from '@/widgets/basic/Image';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { BabyHeaderView } from '@/widgets/common/BabyHeaderView';
import type { StudyKind } from '../../../flows/studyKinds';
import type { StatisticalEntity } from '../../../records/StatisticalEntity';
import type { StudyItem } from '../../../records/StudyItem';
import { ShareCell } from '../../../widgets/LetterCardCell';
import { QrFooter } from '../../../widgets/QrFooter';
import { StatisticalView } from '../../../widgets/StatisticalView';

interface LetterCardShareArgs {
  date: string;
  kind: StudyKind;
  /**
   * Already cut to the limit by the controller; the view draws all that it gets.
   */
  datas: StudyItem[];
  /** The child has studied more than the picture shows. */
  showMore: boolean;
  /**
   * Used only in the sentence about the limit. It shortens nothing here.
   */
  LIMIT_COUNT: number;
  /** Missing while it isn't known: the picture must not say that nothing was studied. */
  statistical?: StatisticalEntity;
}

interface LetterCardShareState {
  isFooterVisible: boolean;
  /**
   * Missing until `refreshHead` is called, so the header is first drawn without a child.
   */
  mBaby?: BabyEntity;
  qrImage: string;
  qrTitle: string;
}

/** The day's cards, as long as they are, with the way to share them below. */
export class LetterCardShareView extends BasePageView<LetterCardShareArgs, { onPressShare: [] }, LetterCardShareState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('分享学习卡片');
  override hasIPhoneXBottom = true;
  /**
   * The footer starts hidden, so the page on the screen shows it only during sharing.
   */
  override state: LetterCardShareState = { isFooterVisible: false, qrImage: '', qrTitle: '' };

  /**
   * Points at the picture itself and not at the scroll view around it, so cards below the visible
   * part belong to the shared node too.
   */
  private readonly shareNode = createRef<HostInstance>();

  refreshHead(mBaby: BabyEntity): void {
    this.setState({ mBaby });
  }

  /**
   * Both parameters are strings, so the compiler wouldn't notice if they were swapped: the caption
   * comes first, then the image.
   */
  reloadData(qrTitle: string, qrImage: string): void {
    this.setState({ qrTitle, qrImage });
  }

  setFooterVisibleEnable(isFooterVisible: boolean): void {
    this.setState({ isFooterVisible });
  }

  getShareViewNode(): HostInstance | null {
    // Null before the picture is mounted and after it is gone, so callers have to allow for that.
    return this.shareNode.current;
  }

  private renderCards(): ReactNode {
    // The cards aren't reordered or removed here, so their index serves as key, even if the same
    // card comes twice. With a limit of 60 the closing line reads 仅展示前60个学习内容.
    const { datas, kind, showMore, LIMIT_COUNT } = this.props.args;
    return (
      <>
        {datas.map((entity, index) => (
          <ShareCell key={index} type={kind.dayStyle} entity={entity} />
        ))}
        {showMore && <Text style={styles.more}>{`仅展示前${LIMIT_COUNT}个学习内容`}</Text>}
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { date, kind, statistical } = this.props.args;
    // An empty `qrImage` is turned into no image at all further down, so the footer isn't handed a
    // picture with an empty address.
    const { mBaby, isFooterVisible, qrImage, qrTitle } = this.state;
    // The block of figures is left out when `statistical` is missing, and the cards move up. A
    // kind without a name falls back to the general word 内容 in the heading.
    return (
      <Page
        isFixed
        bottom={
          <BottomBar>
            <NButton text="分享" onPress={() => this.emit('onPressShare')} />
          </BottomBar>
        }
      >
        <ScrollView showsVerticalScrollIndicator={false}>
          <SharedPicture ref={this.shareNode}>
            <LinearGradient colors={['#FFB604', '#FFD321']} style={styles.picture}>
              <BabyHeaderView isLogin baby={mBaby} />
              <Text
                style={styles.day}
              >{`${formatDateString(date, 'yyyy年mm月dd日')} 学习的${kind.name ?? '内容'}`}</Text>
              {statistical && (
                <StatisticalView
                  title={statistical.title}
                  detail={statistical.rankingText}
                  data={statistical.getStudyData()}
                  image={G_URI_IMAGE(statistical.rewardPicUrl)}
                />
              )}
              {this.renderCards()}
            </LinearGradient>
            {isFooterVisible && (
              <QrFooter picture="icon_vlk.png" qr={qrImage ? { uri: qrImage } : undefined} caption={qrTitle} />
            )}
          </SharedPicture>
        </ScrollView>
      </Page>
    );
  }
}

/**
 * The gap in `picture` spaces the header, the figures and the cards alike, which is why the other
 * styles carry no margins.
 */
const styles = StyleSheet.create({
  picture: { gap: ViewProps.SPACE, padding: ViewProps.SPACE },
  day: { fontSize: 15, lineHeight: 21, fontWeight: '600', color: '#FFF' },
  more: { fontSize: 13, lineHeight: 19, textAlign: 'center', color: '#FFF' },
});
