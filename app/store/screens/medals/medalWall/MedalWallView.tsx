/*
 * Shows the wall of one child as a scrolling page: a header, a row for each medal and, while it is
 * being shared, a band at the bottom. The controller pushes load states and the share flag in
 * through two setters, and the view answers with events. Header, rows and band lie inside one
 * SharedPicture, whose ref is what the controller captures, while the navigation bar and the
 * covers for loading and failure lie outside it and stay off the picture.
 */
import { createRef, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type ViewInstance } from 'react-native';
import type { BabyEntity } from '@/domain/babies/BabyEntity';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import { followScroll } from '@/framework/style/animation';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { SharedPicture } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import type { ImageToShare } from '@/widgets/flows/shareImage';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import type { ObtainedMedal, ObtainedMedals } from '../../../records/ObtainedMedals';
import { MedalHeader } from '../MedalHeader';
import { MedalNav } from '../MedalNav';
import { ShareBrand } from '../ShareBrand';
import { MEDAL_ROW_HEIGHT, MedalRow } from './MedalRow';

export interface MedalWall {
  baby: BabyEntity;
  obtained: ObtainedMedals;
}

interface MedalWallEvents {
  onBackClick: [];
  onShareClick: [];
  onReloadPress: [];
}

interface MedalWallState {
  wall: Loaded<MedalWall>;
  /**
   * True only while the picture is wanted; it adds the band, which the page itself doesn't show.
   */
  isVisibleShare: boolean;
}

/** The header and the band of the shared picture, as far as they don't lie on the rows. */
const AROUND_ROWS = 290;

/** The medals that the child has, in the order in which they came. */
export class MedalWallView extends BasePageView<object, MedalWallEvents, MedalWallState> {
  override hasIPhoneXBottom = true;
  override state: MedalWallState = { wall: { status: 'loading' }, isVisibleShare: false };

  private readonly picture = createRef<ViewInstance>();
  /**
   * One value for two sides: the scroll view writes its position here and the navigation bar reads
   * it.
   */
  private readonly scrollY = new Animated.Value(0);
  private readonly handleScroll = followScroll(this.scrollY);

  refreshData(wall: Loaded<MedalWall>): void {
    this.setState({ wall });
  }

  setShareViewVisible(isVisibleShare: boolean): void {
    this.setState({ isVisibleShare });
  }

  /** The whole wall, also what is out of sight. */
  getPicture(): ImageToShare {
    // The ref is null until a wall has been loaded and drawn, so the caller has to cope with a
    // null view.
    return { view: this.picture.current };
  }

  /**
   * Index and length are those of the list being mapped. Ordinary and special medals are mapped
   * apart, so each group has its own first and last row and the line of time starts anew at the
   * first special medal. The index can serve as key in both, since keys need to be unique only
   * within one array.
   */
  private readonly renderRow = (medal: ObtainedMedal, index: number, medals: ObtainedMedal[]): ReactNode => (
    <MedalRow key={index} medal={medal} isFirst={index === 0} isLast={index === medals.length - 1} />
  );

  /** At the lower edge of a picture as high as the window, or under the last medal. */
  private renderShareBand({ count }: ObtainedMedals): ReactNode {
    // In a window 800 high, two medals leave 800 - 290 - 240 = 270 above the band, which puts it
    // at the lower edge. Five medals would give -90; the lower bound of 0 then lets the band
    // follow the last row instead of sliding over it.
    const marginTop = Math.max(0, G_WIN_HEIGHT - AROUND_ROWS - MEDAL_ROW_HEIGHT * count);
    return (
      <View style={[styles.band, { marginTop }]}>
        <ImageView
          source={G_IMAGE('icon_medal_share_background_1.png')}
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
        />
        <ShareBrand isOnPicture />
      </View>
    );
  }

  private renderWall({ baby, obtained }: MedalWall): ReactNode {
    return (
      <Animated.ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.wall}
        scrollEventThrottle={16}
        onScroll={this.handleScroll}
      >
        <SharedPicture ref={this.picture} style={styles.picture}>
          <MedalHeader baby={baby} finishedCnt={obtained.count} totalCnt={obtained.totalCnt} />
          {obtained.count === 0 && <Empty text="还没获得任何勋章哦~！" />}
          {obtained.medals.map(this.renderRow)}
          {obtained.specialMedals.map(this.renderRow)}
          {this.state.isVisibleShare && this.renderShareBand(obtained)}
        </SharedPicture>
      </Animated.ScrollView>
    );
  }

  override renderChildren(): ReactNode {
    // Value and status are looked at separately, so a wall that is already there stays under the
    // cover or the error. The share action needs a count above 0: without a value, or with no
    // medals, it is undefined.
    const { value, status } = this.state.wall;
    return (
      <View style={styles.page}>
        {value && this.renderWall(value)}
        {status === 'loading' && <LoadingCover />}
        {status === 'failed' && <GroupNetErrorView onReloadPress={() => this.emit('onReloadPress')} />}
        <MedalNav
          titleShowAlway
          scrollY={value && this.scrollY}
          action={value?.obtained.count ? '分享勋章墙' : undefined}
          onBackPress={() => this.emit('onBackClick')}
          onActionPress={() => this.emit('onShareClick')}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.COLOR_BG },
  wall: { paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM },
  picture: { backgroundColor: ViewProps.COLOR_BG },
  band: { height: 110, justifyContent: 'center' },
});
