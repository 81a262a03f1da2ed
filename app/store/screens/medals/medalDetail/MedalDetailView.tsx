/*
 * Shows one medal with its halo, text, reward and either the progress or the date it was obtained.
 * The controller pushes a loaded value in through refreshData, and its status decides between the
 * cover, the error, the empty state and the medal. Presses go out as events, so the page itself
 * changes nothing. Along with the medal it mounts a share card behind the scrolling content, which
 * getPicture later hands out through a ref.
 */
import { createRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ViewInstance } from 'react-native';
import type { BabyEntity } from '@/domain/babies/BabyEntity';
import { inCoins } from '@/domain/coins/money';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import { formatDateString } from '@/framework/utils/dates';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { ProgressBar } from '@/widgets/basic/ProgressBar';
import type { ImageToShare } from '@/widgets/flows/shareImage';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import type { MedalDetailInfo } from '../../../records/MedalDetailInfo';
import { wholePercent } from '../../../records/wholePercent';
import { MedalHalo } from './MedalHalo';
import { MedalShareCard, SHARE_CARD_SIZE } from './MedalShareCard';

export interface MedalOfChild {
  /**
   * Decides the look of the page: isObtained switches the background, the colours, the progress,
   * the date and the share button.
   */
  medal: MedalDetailInfo;
  baby: BabyEntity;
}

interface MedalDetailEvents {
  onBackClick: [];
  onShareClick: [];
  onReloadPress: [];
}

const GOLD = '#D9B00A';
/**
 * Also the colour of a percentage still at 0 and of the owners' count while the medal isn't
 * obtained.
 */
const GREY = '#CACACA';

/** One medal: what it is for, and how far the child is from it. */
export class MedalDetailView extends BasePageView<object, MedalDetailEvents, { loaded: Loaded<MedalOfChild> }> {
  override hasIPhoneXBottom = true;
  /**
   * The loading cover stands until the controller's first refreshData.
   */
  override state: { loaded: Loaded<MedalOfChild> } = { loaded: { status: 'loading' } };

  /**
   * Filled while renderMedal has the card mounted, and null otherwise. The card is drawn with the
   * page and not on the press, so that there is a view to take the picture of when the share
   * button is used.
   */
  private readonly shareCard = createRef<ViewInstance>();

  refreshData(loaded: Loaded<MedalOfChild>): void {
    this.setState({ loaded });
  }

  /**
   * The size is the constant that the card's own style is built from, so the two can't drift
   * apart.
   */
  getPicture(): ImageToShare {
    return { view: this.shareCard.current, size: SHARE_CARD_SIZE };
  }

  /**
   * Nothing for a medal that is obtained, as the date in renderOwners takes its place.
   * finishedPercent is a fraction from 0 to 1: the bar takes it as it is, while the text goes
   * through wholePercent. At 0 the number stays grey; with anything above 0 it takes the main
   * colour.
   */
  private renderProgress({ isObtained, finishedPercent }: MedalDetailInfo): ReactNode {
    if (isObtained) return null;
    return (
      <>
        <Text
          noFit
          style={[styles.percent, finishedPercent > 0 && styles.begun]}
        >{`${wholePercent(finishedPercent)}%`}</Text>
        <ProgressBar progress={finishedPercent} color={ViewProps.COLOR_BRAND} style={styles.progress} />
      </>
    );
  }

  /**
   * The number of owners is shown in both cases, the date just for an obtained medal, since
   * finishedAt is formatted without a check of its own. The block grows into the free height and
   * aligns to its end, so on a short page it sits at the bottom, and on a long one it follows the
   * text.
   */
  private renderOwners({ isObtained, finishedAt, finishedCnt }: MedalDetailInfo): ReactNode {
    return (
      <View style={styles.owners}>
        {isObtained && (
          <View style={styles.dateLine}>
            <View style={styles.rule} />
            <Text noFit style={styles.date}>{`${formatDateString(finishedAt, 'yyyy年mm月dd日')}获得`}</Text>
            <View style={styles.rule} />
          </View>
        )}
        <Text noFit style={[styles.count, isObtained && styles.countObtained]}>
          已有<Text style={isObtained && styles.begun}>{finishedCnt}</Text>人获得
        </Text>
      </View>
    );
  }

  /**
   * The card comes first because later siblings are painted over earlier ones: the opaque
   * ScrollView after it covers it. With the order reversed, or the scroll background removed, the
   * card would lie visibly over the page.
   */
  private renderMedal({ medal, baby }: MedalOfChild): ReactNode {
    const { isObtained, name, info, points } = medal;
    const background = isObtained ? 'icon_medal_detail_background_1.png' : 'icon_medal_detail_background_2.png';
    return (
      <>
        <MedalShareCard ref={this.shareCard} medal={medal} baby={baby} />
        <ScrollView showsVerticalScrollIndicator={false} style={styles.scroll} contentContainerStyle={styles.content}>
          <View style={styles.header}>
            <ImageView source={G_IMAGE(background)} resizeMode="cover" style={StyleSheet.absoluteFill} />
            <MedalHalo coverUrl={medal.coverUrl} />
          </View>
          <Text accessibilityRole="header" style={styles.name}>
            {name}
          </Text>
          <Text style={styles.info}>{info}</Text>
          <Text style={[styles.reward, { color: isObtained ? GOLD : GREY }]}>{`奖励${inCoins(points)}`}</Text>
          {this.renderProgress(medal)}
          {this.renderOwners(medal)}
        </ScrollView>
      </>
    );
  }

  /**
   * The status is asked before the value, so a failed or running load hides a medal that was there
   * before. What is left is 'ready', where a missing value means that there is no medal to show,
   * as for a uid of 0.
   */
  private renderContent(): ReactNode {
    const { value, status } = this.state.loaded;
    if (status === 'loading') return <LoadingCover />;
    if (status === 'failed') return <GroupNetErrorView onReloadPress={() => this.emit('onReloadPress')} />;
    return value ? this.renderMedal(value) : <Empty />;
  }

  /**
   * The bar comes after the content so that it lies on top and the way back works in each state,
   * even while loading or after a failure. The share button needs a loaded, obtained medal;
   * without it the back button still stays at the left.
   */
  override renderChildren(): ReactNode {
    return (
      <View style={styles.page}>
        {this.renderContent()}
        <View style={styles.nav}>
          <Button accessibilityLabel="返回" style={styles.button} onPress={() => this.emit('onBackClick')}>
            <View style={styles.buttonContent}>
              <ImageView source={G_IMAGE('icon_navi_back_2.png')} style={styles.back} />
            </View>
          </Button>
          {this.state.loaded.value?.medal.isObtained && (
            <Button accessibilityLabel="分享" style={styles.button} onPress={() => this.emit('onShareClick')}>
              <View style={styles.buttonContent}>
                <ImageView source={G_IMAGE('icon_navi_share_2.png')} style={styles.share} />
              </View>
            </Button>
          )}
        </View>
      </View>
    );
  }
}

/**
 * Without "as const" textAlign would widen to string, which the text styles below don't accept
 * once it is spread into them.
 */
const centred = { marginHorizontal: 24, textAlign: 'center' } as const;

/**
 * content and owners both need flexGrow: the first stretches the content to the height of the
 * screen, the second takes what is left of it. In nav, 'box-none' lets touches between the two
 * buttons through to the scrolling content underneath.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.BG_COLOR_2, overflow: 'hidden' },
  // It hides the picture to share.
  scroll: { flex: 1, backgroundColor: ViewProps.BG_COLOR_2 },
  content: { flexGrow: 1 },
  header: { height: 300, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  name: { ...centred, marginTop: 20, fontSize: 24, lineHeight: 33, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  info: { ...centred, marginTop: 8, fontSize: 16, lineHeight: 23, color: ViewProps.COLOR_BODY },
  reward: { ...centred, marginTop: 12, fontSize: 16, lineHeight: 22 },
  percent: { marginTop: 20, textAlign: 'center', fontSize: 16, lineHeight: 22, fontWeight: '600', color: GREY },
  begun: { color: ViewProps.COLOR_MAIN },
  progress: { alignSelf: 'center', width: 200, height: 7, marginTop: 6 },
  owners: { flexGrow: 1, justifyContent: 'flex-end', alignItems: 'center', gap: 8, paddingTop: 30, paddingBottom: 50 },
  dateLine: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  rule: { width: 20, height: 2, borderRadius: 1, backgroundColor: ViewProps.COLOR_BRAND },
  date: { fontSize: 14, lineHeight: 20, color: ViewProps.COLOR_TITLE },
  count: { fontSize: 14, lineHeight: 20, color: GREY },
  countObtained: { color: ViewProps.COLOR_BODY_MINOR },
  nav: {
    position: 'absolute',
    top: G_STATUS_HEIGHT,
    left: 0,
    right: 0,
    height: 50,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  button: { width: 50, height: 50 },
  buttonContent: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  back: { width: 8, height: 16 },
  share: { width: 22, height: 22 },
});
