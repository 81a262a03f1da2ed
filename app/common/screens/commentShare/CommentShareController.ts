/*
 * Loads one comment with its resource, fills a poster with them and shares the picture of that
 * poster. The loaded info goes to the view first; then the cover's colour and the QR code are
 * fetched side by side. The view keeps its loading look until the colour has come, but doesn't
 * wait for the code. Sharing takes the poster's node from the view at the moment of the press.
 */
import { ContentCommentEntity } from '@/domain/comments/ContentCommentEntity';
import { BaseController, LoadedValue } from '@/framework';
import type { CommentType } from '@/framework/enums';
import { VLKNativePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { drawQrCode } from '@/widgets/flows/drawQrCode';
import { shareImage } from '@/widgets/flows/shareImage';
import { CommentApi, type CommentShareInfo, type SharedResource } from '../../api/CommentApi';
import { CommentShareView } from './CommentShareView';

interface CommentShareParams {
  /** The comment. */
  uid: Id;
  resourceId: Id;
  type: CommentType;
}

/** Makes a poster of one comment and sends or saves it. */
export class CommentShareController extends BaseController<CommentShareParams, CommentShareView> {
  private readonly info = new LoadedValue<CommentShareInfo>(this, {
    load: async () => {
      const { uid, resourceId, type } = this.getParams();
      return (await CommentApi.getCommentShareInfo(type, resourceId, uid)).data;
    },
    // Only failures are handled here; a loaded value reaches the page through follow.
    show: ({ status }) => status === 'failed' && this.viewPage?.showFailure(),
    follow: (info) => this.showPoster(info),
  });

  override async controllerMount({ uid }: CommentShareParams): Promise<void> {
    this.mUid = uid;
    const page = await this.initPageView(CommentShareView, {
      chat: VLKNativePlugin.SHARE_WECHAT_SCENE_CHAT,
      timeline: VLKNativePlugin.SHARE_WECHAT_SCENE_TIMELINE,
      album: VLKNativePlugin.SHARE_SAVE_PHOTO,
    });
    page
      .on('onPressBack', () => this.dissmissViewController())
      .on('onReloadPress', this.info.reload)
      .on('onPressShare', (target) => {
        // Saving to the album goes straight to share, while the chat and timeline targets pass
        // through shareToWechat for the sake of its tracking decorator.
        if (target === VLKNativePlugin.SHARE_SAVE_PHOTO) void this.share(target);
        else this.shareToWechat(target);
      });
    this.info.load();
  }

  private showPoster({ resource, ...comment }: CommentShareInfo): void {
    // The comment and resource are handed over before the colour, because the colour is what
    // uncovers the poster.
    this.viewPage?.reloadData(ContentCommentEntity.entityWithObject(comment), resource);
    this.findColor(resource);
    void this.showQrCode(resource);
  }

  /** The poster waits for the main colour of the cover, so that it doesn't change before the user's eyes. */
  private findColor({ coverUrl }: SharedResource = {}): void {
    const showColor = this.safeCallback((color: string) => this.viewPage?.reloadBgColor(color));
    // Without a cover the empty colour is sent at once. reloadBgColor then takes its default and
    // still ends the loading; without this call the page would stay there.
    if (coverUrl) VLKNativePlugin.getPaletteImageColor(coverUrl, showColor);
    else showColor('');
  }

  private async showQrCode({ qrcodeUrl }: SharedResource = {}): Promise<void> {
    const picture = await drawQrCode(qrcodeUrl);
    // Without a picture nothing is refreshed, and the poster stays up with an empty qrurl.
    if (picture && this.controllerIsActive) this.viewPage?.refreshQRcodeImage(picture);
  }

  @TrackDecorators.shareTrack()
  shareToWechat(scene: number): void {
    void this.share(scene);
  }

  private async share(target: number): Promise<void> {
    // The node may be null when the poster isn't drawn, and is passed on like that.
    await shareImage(this, target, { view: this.viewPage?.getShareViewNode() });
  }
}
