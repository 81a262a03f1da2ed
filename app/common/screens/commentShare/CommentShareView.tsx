/*
 * Shows the poster of a comment above a bar with three share buttons, or a loading or error view
 * in their place. Data arrives in pieces: reloadData brings the comment, refreshQRcodeImage the
 * code, and reloadBgColor the colour, which also ends the loading. The poster sits in a
 * SharedPicture whose node the controller fetches through getShareViewNode for sharing. Presses
 * leave as events; the share targets are numbers given by the controller.
 */
import { createRef, type ReactNode } from 'react';
import { type HostInstance, ScrollView, StyleSheet, View } from 'react-native';
import { CommentCell } from '@/domain/comments/CommentCell';
import type { ContentCommentEntity } from '@/domain/comments/ContentCommentEntity';
import { BasePageView, Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { Image, SharedPicture } from '@/widgets/basic/Image';
import { LoadingView } from '@/widgets/lists/LoadingView';
import type { SharedResource } from '../../api/CommentApi';
import { SharedResourceRow } from './SharedResourceRow';

/** What the host calls the places that a picture can go to. */
interface ShareTargets {
  chat: number;
  timeline: number;
  album: number;
}

interface CommentShareEvents {
  onPressBack: [];
  onReloadPress: [];
  onPressShare: [target: number];
}

interface CommentShareState {
  comment?: ContentCommentEntity;
  resource?: SharedResource;
  /**
   * True from the start and cleared by reloadBgColor alone, so data without a colour leaves the
   * page loading.
   */
  showLoading: boolean;
  hasFailed: boolean;
  qrurl: string;
  bgColor: string;
}

/**
 * On a window 375 wide the poster is 345 wide, and its header is floor(345 / 17.25) = 20 high.
 */
const POSTER_WIDTH = G_WIN_WIDTH - 30;
/**
 * Serves as the height of the bar and as the bottom padding of the scrolled content, so that the
 * end of the poster can be scrolled clear of the bar lying over it.
 */
const SHARE_BAR_HEIGHT = 110 + G_IOS_IPHONEX_MARGIN_BOTTOM;
/** Lies over the colour everywhere, so that white texts can be read on it. */
const VEIL = '#00000026';
/** For covers whose colour the host can't tell. */
const DEFAULT_COLOR: string = ViewProps.COLOR_MAIN;

/** The poster with the comment, and the bar that sends it. */
export class CommentShareView extends BasePageView<ShareTargets, CommentShareEvents, CommentShareState> {
  override hasIPhoneXBottom = true;

  override state: CommentShareState = { showLoading: true, hasFailed: false, qrurl: '', bgColor: DEFAULT_COLOR };

  /**
   * Filled while the poster is mounted, and null during loading or after a failure.
   */
  private readonly poster = createRef<HostInstance>();

  reloadData(comment: ContentCommentEntity, resource?: SharedResource): void {
    // Leaves showLoading alone: the poster stays hidden until its colour is known.
    this.setState({ comment, resource, hasFailed: false });
  }

  refreshQRcodeImage(qrurl: string): void {
    this.setState({ qrurl });
  }

  reloadBgColor(color: string): void {
    // An empty colour means the default one. Colour and loading change in one update, so the
    // poster first appears in its final colour.
    this.setState({ bgColor: color || DEFAULT_COLOR, showLoading: false });
  }

  showFailure(): void {
    // Wins over the loading state in renderChildren, so showLoading needs no change here.
    this.setState({ hasFailed: true });
  }

  getShareViewNode(): HostInstance | null {
    return this.poster.current;
  }

  private readonly reload = (): void => {
    // Taking the failure away first brings the loading view back if no poster has been shown yet,
    // and the new request then runs behind it.
    this.setState({ hasFailed: false });
    this.emit('onReloadPress');
  };

  /**
   * Placed absolutely over the page, so renderChildren draws it last, above the content. The
   * caller picks the picture to suit what lies behind it.
   */
  private renderBackButton(picture: ImageName): ReactNode {
    return (
      <View style={styles.backPlace}>
        <Button accessibilityLabel="返回" style={styles.back} onPress={() => this.emit('onPressBack')}>
          <Image source={G_IMAGE(picture) as number} contentFit="contain" style={styles.backPicture} />
        </Button>
      </View>
    );
  }

  private renderPoster(): ReactNode {
    const { comment, resource, qrurl, bgColor } = this.state;
    // The colour is set on the SharedPicture itself and not just on the page, so that the shared
    // node carries its own background.
    return (
      <SharedPicture ref={this.poster} style={{ backgroundColor: bgColor }}>
        <View style={styles.poster}>
          <Image source={G_IMAGE('share_header.png') as number} contentFit="fill" style={styles.header} />
          <View style={styles.card}>
            <CommentCell noShowSigned showAllContent data={comment} />
            {resource && <SharedResourceRow resource={resource} qrurl={qrurl} />}
          </View>
          <Image source={G_IMAGE('icon_share_white.png') as number} contentFit="contain" style={styles.mark} />
        </View>
      </SharedPicture>
    );
  }

  private renderShareButton(target: number, title: string, picture: ImageName): ReactNode {
    return (
      <View style={styles.sharePlace}>
        <Button accessibilityLabel={title} style={styles.share} onPress={() => this.emit('onPressShare', target)}>
          <Image source={G_IMAGE(picture) as number} style={styles.sharePicture} />
          <Text style={styles.shareTitle}>{title}</Text>
        </Button>
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { showLoading, hasFailed, bgColor } = this.state;
    const { chat, timeline, album } = this.props.args;
    // Checked before the loading state, because showLoading is still true when the first load
    // fails.
    if (hasFailed) {
      return <GroupNetErrorView hiddenNavi onBackPress={() => this.emit('onPressBack')} onReloadPress={this.reload} />;
    }
    if (showLoading) {
      return (
        <View style={styles.loading}>
          <LoadingView />
          {this.renderBackButton('edify_back.png')}
        </View>
      );
    }
    return (
      <View style={[styles.page, { backgroundColor: bgColor }]}>
        <ScrollView style={{ backgroundColor: `${bgColor}26` }} contentContainerStyle={styles.content}>
          {this.renderPoster()}
        </ScrollView>
        <View style={[styles.shareBar, { backgroundColor: bgColor }]}>
          <View style={styles.veil} />
          {this.renderShareButton(chat, '微信', 'wxchat_white.png')}
          {this.renderShareButton(timeline, '朋友圈', 'time_line_white.png')}
          {this.renderShareButton(album, '保存到相册', 'share_download.png')}
        </View>
        {this.renderBackButton('arrow_white.png')}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backPlace: { position: 'absolute', top: G_STATUS_HEIGHT, left: 0 },
  back: { width: 44, height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  backPicture: { width: 20, height: 20 },
  content: {
    minHeight: G_WIN_HEIGHT,
    paddingTop: ViewProps.NAV_HEIGHT,
    paddingBottom: SHARE_BAR_HEIGHT,
    backgroundColor: VEIL,
  },
  poster: { alignItems: 'center', paddingTop: 15, backgroundColor: VEIL },
  header: { width: POSTER_WIDTH, height: Math.floor(POSTER_WIDTH / 17.25) },
  card: {
    width: POSTER_WIDTH,
    overflow: 'hidden',
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: '#FFF',
  },
  mark: { width: G_PD_WIDTH(120), height: Math.round(G_PD_WIDTH(40)), marginVertical: 15 },
  shareBar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    height: SHARE_BAR_HEIGHT,
    paddingTop: 12,
  },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: VEIL },
  sharePlace: { flex: 1, alignItems: 'center' },
  share: { alignItems: 'center', gap: 8 },
  sharePicture: { width: 50, height: 50, borderRadius: 25 },
  shareTitle: { fontSize: 12, color: '#FFF' },
});
