import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BabyEntity } from '@/domain/babies/BabyEntity';
import type { LineAd } from '@/domain/shared/ApiUtils';
import { Text } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { BabyHeaderView } from '@/widgets/common/BabyHeaderView';
import { BottomButton } from '@/widgets/common/BottomButton';
import type { LargeListView } from '@/widgets/lists/LargeListView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { NO_TABS } from '@/widgets/tabs/PagedTabs';
import type { StudyKind } from '../../../flows/studyKinds';
import { StatisticalEntity } from '../../../records/StatisticalEntity';
import type { StudyItem } from '../../../records/StudyItem';
import { LetterCardListPage, type PictureSize } from '../../../widgets/LetterCardListPage';
import { StatisticalView } from '../../../widgets/StatisticalView';
import { StudyTabs, studyHeaderHeight } from '../../../widgets/StudyTabs';

interface LetterCardEvents {
  onReloadPress: [code: string];
  onBackPress: [];
  goToQuestion: [];
  onPressStudy: [];
  onPressBanner: [ad: LineAd];
  adOnload: [size: PictureSize];
  onPressCard: [kind: StudyKind, item: StudyItem];
  onPressStatistical: [];
  onPressUserHeader: [];
}

interface LetterCardState extends TabsState<StudyKind, StudyItem> {
  showBottomBtn: boolean;
  baby: BabyEntity;
  /** -1 as long as nobody knows who is signed in. */
  userId: number;
  /** Nothing before it was read. */
  statistical?: StatisticalEntity;
  /** By the codes of their tabs. */
  banners: Record<string, LineAd>;
}

const BABY_HEIGHT = G_PD_WIDTH(50);
/**
 * The sum of what `renderHeader` stacks: the child's row, the 20 of `styles.statistic.marginTop`
 * and the figures. A change to one of these has to be made here too, or the header and the tabs
 * drift apart.
 */
const HEADER_HEIGHT = studyHeaderHeight(BABY_HEIGHT + 20 + StatisticalView.getViewHeight(true));

/**
 * Takes the figures of an empty record for their layout, but shows "--" and no usable trend.
 * Otherwise unread figures would look like a child who studied nothing.
 */
const UNKNOWN_FIGURES = new StatisticalEntity()
  .getStudyData()
  .map((figure) => ({ ...figure, detail: '--', trend: Number.NaN }));

/**
 * The label is spread onto the outer view, which gives the bare question mark a readable name.
 */
const HelpSign = (name: { accessibilityLabel: string }) => (
  <View {...name} style={styles.help}>
    <Text noFit style={styles.questionMark}>
      ?
    </Text>
  </View>
);

export class LetterCardView extends TabsPageView<object, LetterCardEvents, LetterCardState> {
  /**
   * An empty child stands in until the real one arrives, so `getUid` can be called from the first
   * render on.
   */
  override state: LetterCardState = {
    shown: NO_TABS,
    showBottomBtn: false,
    baby: new BabyEntity(),
    userId: -1,
    banners: {},
  };

  /**
   * Filled by the list of the first tab only, and empty until that list is mounted.
   */
  private readonly words = createRef<LargeListView<StudyItem>>();

  showBanner(code: string, ad: LineAd): void {
    // Adds to the banners already there, since each tab's banner arrives on its own.
    this.setState(({ banners }) => ({ banners: { ...banners, [code]: ad } }));
  }

  /** Scrolls the words, and with them the header. */
  scrollTo(offset: number): void {
    // Does nothing while the list isn't mounted.
    this.words.current?.scrollTo({ y: offset });
  }

  private renderBaby(): ReactNode {
    const { baby, userId } = this.state;
    // Missing covers three cases: user -1 (not known yet), user 0 (signed out), and a user such as
    // 7 whose child has uid 0. Only user 7 with a child such as 12 gets past this.
    const isMissing = userId <= 0 || baby.getUid() === 0;
    const line =
      userId < 0 ? (
        <ImageView source={G_IMAGE('default_head.png')} style={styles.nobody} />
      ) : (
        <BabyHeaderView baby={baby} isLogin={userId > 0} />
      );
    // With user and child known the row is a plain view. Otherwise it becomes a button, and the
    // controller decides between signing in and adding a child.
    if (!isMissing) return <View style={styles.baby}>{line}</View>;
    return (
      <Button
        accessibilityLabel={userId === 0 ? '用户未登录' : '添加宝宝'}
        style={[styles.baby, styles.missingBaby]}
        onPress={() => this.emit('onPressUserHeader')}
      >
        {line}
      </Button>
    );
  }

  private renderHeader(): ReactNode {
    // Until the figures are read, the title and the ranking are empty and the placeholders fill
    // the columns, so the header keeps its fixed height.
    const { statistical } = this.state;
    return (
      <>
        {this.renderBaby()}
        <StatisticalView
          title={statistical?.title ?? ''}
          detail={statistical?.rankingText ?? ''}
          data={statistical?.getStudyData() ?? UNKNOWN_FIGURES}
          image={G_URI_IMAGE(statistical?.rewardPicUrl)}
          style={styles.statistic}
          onPress={() => this.emit('onPressStatistical')}
        />
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { showBottomBtn, banners } = this.state;
    // The ref and `adOnload` both go to index 0 alone, so the reported height and the scrolling
    // belong to the same list. A tab whose banner hasn't arrived finds nothing under its code. The
    // study button is left out entirely when there are no cards, not just disabled.
    return (
      <View style={styles.page}>
        <StudyTabs
          {...this.tabs}
          onPressReload={(code) => this.emit('onReloadPress', code)}
          headerHeight={HEADER_HEIGHT}
          header={this.renderHeader()}
          nav={{
            name: '自然拼读',
            preLeftView: <ImageView source={G_IMAGE('icon_navi_back_1.png')} style={styles.icon} />,
            preRightView: <HelpSign accessibilityLabel="说明" />,
            delayRightView: <ImageView source={G_IMAGE('icon_about.png')} style={styles.icon} />,
            onLeftPress: () => this.emit('onBackPress'),
            // Serves both looks of the right button, the question mark before scrolling and the
            // icon after it.
            onRightPress: () => this.emit('goToQuestion'),
          }}
          renderPage={({ tab, index, list }) => (
            <LetterCardListPage
              {...list}
              ref={index === 0 ? this.words : undefined}
              cardStyle={tab.todayStyle}
              bannerData={banners[tab.code]}
              onPressBanner={(ad) => this.emit('onPressBanner', ad)}
              adOnload={index === 0 ? (size) => this.emit('adOnload', size) : undefined}
              onPressCard={(item) => this.emit('onPressCard', tab, item)}
            />
          )}
        />
        {showBottomBtn && <BottomButton text="开始学习" onPress={() => this.emit('onPressStudy')} />}
      </View>
    );
  }
}

/**
 * The help sign is round because its radius of 10 is half of its side of 20.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  icon: { width: 20, height: 20 },
  help: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: '#FFF',
  },
  questionMark: { fontSize: 13, lineHeight: 16, fontWeight: 'bold', color: '#FFF' },
  baby: { alignSelf: 'flex-start', width: '100%', height: BABY_HEIGHT, paddingHorizontal: G_PD_WIDTH(15) },
  missingBaby: { width: '60%' },
  nobody: { width: BABY_HEIGHT, height: BABY_HEIGHT },
  statistic: { width: G_PD_WIDTH(345), marginTop: 20 },
});
