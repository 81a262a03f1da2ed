/*
 * Shows the chosen poster as a card with a logo and a QR code, a row of thumbnails under it and
 * the share button at the bottom. The state is filled from two sides: `reloadData` brings the set
 * of posters, `showPoster` the one for the card along with its code. A tap on a thumbnail just
 * emits the poster; card and frame change once the controller has called `showPoster`. The share
 * press carries the card's ref, so that the picture is taken of the card and not of the whole
 * page.
 */
import { createRef, type ReactNode } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { type Loaded, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Image, SharedPicture } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { BottomButton } from '@/widgets/common/BottomButton';
import { Shadow } from '@/widgets/common/Shadow';
import { ScrollRow } from '@/widgets/lists/ScrollRow';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { SharePoster, SharePosters } from '../../api/FriendRecommendApi';

interface FriendRecommendEvents {
  onItemSelected: [poster: SharePoster];
  /** The card, to take a picture of. */
  onFriendRecommendPress: [card: HostInstance | null];
}

interface FriendRecommendState extends Loaded<SharePosters> {
  /**
   * Missing until the first `showPoster`. Until then the card's place is empty and the share
   * button is disabled.
   */
  shown?: SharePoster;
  /** The QR code of the poster on the card, as a data address. */
  qrCode: string;
}

export class CommonFriendRecommendView extends ValuePageView<
  SharePosters,
  object,
  FriendRecommendEvents,
  FriendRecommendState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('', '记录', undefined, { style: { borderBottomWidth: 0 } });
  override hasIPhoneXBottom = true;
  override state: FriendRecommendState = { status: 'loading', qrCode: '' };

  /**
   * Filled by `SharedPicture` in `renderCard`, so it is null as long as no card is drawn; the type
   * of `onFriendRecommendPress` allows for that.
   */
  private readonly card = createRef<HostInstance>();

  override reloadData(loaded: Loaded<SharePosters>): void {
    super.reloadData(loaded);
    const { value } = loaded;
    // The title comes with the posters. A set that is missing or has no posters leaves the
    // navigation bar as it was.
    if (value?.posters?.length) this.setNavBarTitle(value.title ?? '');
  }

  /**
   * Poster and code are set in one step, so that the card doesn't show a new poster with the code
   * of the last one.
   */
  showPoster(shown: SharePoster, qrCode: string): void {
    this.setState({ shown, qrCode });
  }

  private renderCard({ coverMaxUrl }: SharePoster): ReactNode {
    // With an empty code the card is drawn without the image, and the logo stands alone in the
    // foot.
    const { qrCode } = this.state;
    return (
      <Shadow borderRadius={12} elevation={8} style={styles.shadow}>
        <SharedPicture ref={this.card} style={styles.card}>
          <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(coverMaxUrl)} style={styles.poster} />
          <View style={styles.foot}>
            <ImageView source={G_IMAGE('group_share_logo.png')} style={styles.logo} />
            {qrCode !== '' && <Image source={{ uri: qrCode }} accessibilityLabel="二维码" style={styles.qrCode} />}
          </View>
        </SharedPicture>
      </Shadow>
    );
  }

  private renderThumbnail(poster: SharePoster, index: number): ReactNode {
    // Compared by `uid` and not by object, so the frame stays in place when a reload brings new
    // objects for the same posters.
    const isShown = poster.uid === this.state.shown?.uid;
    return (
      <Button
        key={index}
        accessibilityLabel={`海报${index + 1}`}
        accessibilityState={{ selected: isShown }}
        style={[styles.thumbnail, isShown && styles.chosen]}
        onPress={() => this.emit('onItemSelected', poster)}
      >
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(poster.coverUrl)} style={styles.picture} />
      </Button>
    );
  }

  override renderChildren(): ReactNode {
    const { value, shown } = this.state;
    // Nothing is loaded at first, so both can be missing: the row then has no thumbnails and the
    // button gets an empty text.
    const { posters, btnText } = value ?? {};
    return (
      <Page
        {...this.loading}
        bottom={
          <BottomButton
            text={posters?.length ? (btnText ?? '') : ''}
            disabled={!shown}
            onPress={() => this.emit('onFriendRecommendPress', this.card.current)}
          />
        }
      >
        <View style={styles.place}>{shown && this.renderCard(shown)}</View>
        <ScrollRow contentContainerStyle={styles.thumbnails}>
          {posters?.map((poster, index) => this.renderThumbnail(poster, index))}
        </ScrollRow>
      </Page>
    );
  }
}

/**
 * The card, the poster on it and the logo's limit all depend on this width.
 */
const POSTER_WIDTH = G_PD_HEIGHT(260);
const QR_CODE_SIZE = 55;
/**
 * Counted three times in the logo's width: at both edges of the foot and between logo and code. A
 * poster 260 wide leaves 260 - 55 - 36 = 169, so the logo keeps its 129; one 200 wide leaves 109,
 * and the logo shrinks to that.
 */
const FOOT_MARGIN = 12;
/** Small phones have small posters, on which the QR code must still stand whole. */
const LOGO_WIDTH = Math.min(129, POSTER_WIDTH - QR_CODE_SIZE - 3 * FOOT_MARGIN);

/**
 * A thumbnail of 93 less its border of 2 on both sides leaves 89, the size of the picture. The
 * border is there from the start, though transparent, so choosing a poster changes a colour and
 * moves nothing.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center', paddingVertical: 20 },
  shadow: { borderRadius: 12, backgroundColor: ViewProps.BG_COLOR_2 },
  card: { width: POSTER_WIDTH, borderRadius: 12, overflow: 'hidden', backgroundColor: ViewProps.BG_COLOR_2 },
  poster: { width: POSTER_WIDTH, height: G_PD_HEIGHT(350) },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 75,
    paddingHorizontal: FOOT_MARGIN,
  },
  logo: { width: LOGO_WIDTH, height: 45 },
  qrCode: { width: QR_CODE_SIZE, height: QR_CODE_SIZE },
  thumbnails: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: ViewProps.SPACE, gap: 10 },
  thumbnail: { width: 93, height: 93, borderWidth: 2, borderColor: 'transparent', borderRadius: 10 },
  chosen: { borderColor: ViewProps.COLOR_MAIN },
  picture: { width: 89, height: 89, borderRadius: 8, overflow: 'hidden' },
});
