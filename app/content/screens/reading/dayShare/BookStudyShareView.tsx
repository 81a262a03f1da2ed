/*
 * Draws the poster of one day and, around it, the controls that belong only to the screen. What
 * lies inside SharedPicture is what getShareViewNode hands out for sharing; the bar, the share
 * buttons and the loading cover are kept outside it. The day and the buttons are fixed by the
 * page's arguments, while baby, report and QR image arrive separately through the reload methods,
 * and each arrival draws the poster anew.
 */
import dayjs from 'dayjs';
import { createRef, type ReactNode } from 'react';
import { Animated, type HostInstance, StyleSheet, View } from 'react-native';
import { BabyEntity } from '@/domain/babies/BabyEntity';
import { BasePageView, type Loaded, Text } from '@/framework';
import { followScroll } from '@/framework/style/animation';
import type { ShareButton } from '@/framework/utils/Consts';
import { Button } from '@/widgets/basic/Button';
import { SharedPicture } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import { BookWrapView } from '@/widgets/books/BookWrapView';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { BabyLine } from '../../../reading/BabyLine';
import { BookStudyDayOverview } from '../../../reading/BookStudyDayOverview';
import { dayTiles, isEmptyDay } from '../../../reading/figures';
import { NothingRead } from '../../../reading/NothingRead';
import { PosterFooter } from '../../../reading/PosterFooter';
import { READING_BAR_HEIGHT, ReadingBar } from '../../../reading/ReadingBar';
import { CARD_WIDTH, ReadingCard } from '../../../reading/ReadingCard';
import { ReadingFailed } from '../../../reading/ReadingFailed';
import { ReadingGround } from '../../../reading/ReadingGround';
import type { DayReport } from '../day/BookStudyDayView';

interface StudyShareEvents {
  onPressBack: [];
  /**
   * Carries the whole button, because the receiver needs its id to choose the target and passes
   * the button on to tracking.
   */
  onPressShare: [button: ShareButton];
  onReloadPress: [];
}

interface StudyShareState {
  baby: BabyEntity;
  dailyData?: DayReport;
  status: Loaded<unknown>['status'];
  /**
   * Empty until reloadCode is called. The footer does not wait for it and is drawn with the empty
   * value until then.
   */
  qrImage: string;
}

export class BookStudyShareView extends BasePageView<
  { shareBtns: ShareButton[]; date: string },
  StudyShareEvents,
  StudyShareState
> {
  override hasIPhoneXBottom = true;
  override state: StudyShareState = { baby: new BabyEntity(), status: 'loading', qrImage: '' };

  /**
   * SharedPicture is drawn in every status, so the node is there before the report is loaded.
   */
  private readonly poster = createRef<HostInstance>();
  /**
   * Links the scroll view to the bar: followScroll gets it to write to, and the bar gets it to
   * read.
   */
  private readonly scrollY = new Animated.Value(0);
  private readonly handleScroll = followScroll(this.scrollY);

  reloadHeaderData(baby: BabyEntity): void {
    this.setState({ baby });
  }

  /**
   * Status and data change together, so that the cover does not vanish before the report is there
   * to replace it.
   */
  reloadData(dailyData: DayReport | undefined, status: Loaded<unknown>['status']): void {
    this.setState({ dailyData, status });
  }

  /**
   * Separate from reloadData because the code is made from a link in the report and so can only
   * come after it.
   */
  reloadCode(qrImage: string): void {
    this.setState({ qrImage });
  }

  /**
   * Gives null before the poster is mounted and after it is removed, so callers should ask at the
   * time of sharing and not keep the result.
   */
  getShareViewNode(): HostInstance | null {
    return this.poster.current;
  }

  /**
   * Figures, books and footer depend on different data. A day that has figures but no books shows
   * the boy and the tiles, but no book card and no footer.
   */
  private renderReport({ statistic, books = [] }: DayReport): ReactNode {
    // Leaves early, so that an empty day has only the note, without the boy or a footer.
    if (isEmptyDay(statistic)) return <NothingRead text="今天还没有读书哦，快去看看有什么好书吧！" />;
    return (
      <>
        <ImageView source={G_IMAGE('book_share_top_boy.png')} style={styles.boy} />
        {statistic && <BookStudyDayOverview showIconA data={dayTiles(statistic)} />}
        {books.length > 0 && (
          <ReadingCard isHung title={dayjs(this.props.args.date).format('MM月DD日')}>
            <BookWrapView containerWidth={CARD_WIDTH} initialData={books} />
          </ReadingCard>
        )}
        {books.length > 0 && <PosterFooter qrImage={this.state.qrImage} caption="扫码读书" />}
      </>
    );
  }

  /**
   * Draws whatever buttons the arguments hold, so a new way of sharing needs no change here. They
   * divide the row evenly: with three buttons on a window 375 wide, each gets (375 - 2 * 20) / 3,
   * about 111.
   */
  private renderShareBar(): ReactNode {
    return (
      <View style={styles.shareBar}>
        {this.props.args.shareBtns.map((button) => (
          <Button
            key={button.id}
            accessibilityLabel={button.title}
            style={styles.share}
            onPress={() => this.emit('onPressShare', button)}
          >
            <ImageView source={G_IMAGE(button.icon)} style={styles.shareIcon} />
            <Text noFit style={styles.shareTitle}>
              {button.title}
            </Text>
          </Button>
        ))}
      </View>
    );
  }

  override renderChildren(): ReactNode {
    // Report and failure are separate conditions, so a failed status that comes with data shows
    // both. The share bar needs at least one book: a missing report and a missing list both count
    // as 0 and hide it.
    const { dailyData, status, baby } = this.state;
    return (
      <ReadingGround>
        <Animated.ScrollView scrollEventThrottle={16} onScroll={this.handleScroll}>
          <SharedPicture ref={this.poster} style={styles.poster}>
            <ReadingGround>
              <View style={styles.content}>
                <ImageView source={G_IMAGE('book_share_top_bg.png')} style={styles.sky} />
                <ImageView source={G_IMAGE('book_share_open_book.png')} style={styles.openBook} />
                <View style={styles.head}>
                  <BabyLine baby={baby} day={this.props.args.date} isWhite />
                </View>
                {dailyData && this.renderReport(dailyData)}
                {status === 'failed' && <ReadingFailed onReloadPress={() => this.emit('onReloadPress')} />}
              </View>
            </ReadingGround>
          </SharedPicture>
        </Animated.ScrollView>
        {status === 'loading' && <LoadingCover top={READING_BAR_HEIGHT} />}
        {(dailyData?.books?.length ?? 0) > 0 && this.renderShareBar()}
        <ReadingBar scrollY={this.scrollY} onPressBack={() => this.emit('onPressBack')} />
      </ReadingGround>
    );
  }
}

/**
 * The top padding lies within the poster, so it is part of the shared picture too. Sky, open book
 * and boy are positioned absolutely and do not push the content down. The share bar adds the
 * bottom margin of the phone to its own 12.
 */
const styles = StyleSheet.create({
  poster: { minHeight: G_WIN_HEIGHT - 100 },
  content: { alignItems: 'center', paddingTop: READING_BAR_HEIGHT },
  sky: { position: 'absolute', top: 0, width: G_WIN_WIDTH, height: G_PD_WIDTH(193) },
  openBook: {
    position: 'absolute',
    top: G_STATUS_HEIGHT,
    alignSelf: 'center',
    width: G_PD_WIDTH(120),
    height: G_PD_WIDTH(70),
  },
  head: {
    alignSelf: 'stretch',
    height: G_PD_HEIGHT(80),
    justifyContent: 'center',
    paddingLeft: 20,
    // A long name ends before the boy.
    paddingRight: G_PD_WIDTH(130),
  },
  boy: {
    position: 'absolute',
    top: READING_BAR_HEIGHT - 6,
    right: 10,
    width: G_PD_WIDTH(169),
    height: G_PD_WIDTH(106),
  },
  shareBar: {
    flexDirection: 'row',
    paddingTop: 12,
    paddingBottom: 12 + G_IOS_IPHONEX_MARGIN_BOTTOM,
    paddingHorizontal: 20,
    backgroundColor: '#FFFFFFF2',
  },
  share: { flex: 1, alignItems: 'center', gap: 6 },
  shareIcon: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  shareTitle: { fontSize: 12, lineHeight: 17, color: '#596C80' },
});
