/*
 * Shows a page that asks somebody into a family and shares the invitation link through WeChat. On
 * mount the family comes from the record in the params, or else from the current baby, and is kept
 * in `inviting`; the view gets the baby and the chat scene. A press on the WeChat button brings
 * that scene back, a link is fetched for the kept family, and the link goes out as a card. The
 * novice guide is started last, when the page view it points at exists.
 */
import { BaseController, DApplication, DJumpManager } from '@/framework';
import { GuideManager, VLKNativePlugin } from '@/framework/host';
import type { Guide, GuideStep } from '@/framework/host/HostModules';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { centredInset } from '@/widgets/flows/centredInset';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { AccountApi } from '../../api/AccountApi';
import { FamilyListEntity } from '../../records/FamilyListEntity';
import { accountSettings } from '../../settings';
import { AccountFamilyInviteView, type InvitedBaby } from './AccountFamilyInviteView';

interface AccountFamilyInviteParams {
  /** The server's record; without it the family of the current baby. */
  family?: object;
}

interface InvitingFamily {
  familyId: number;
  familyName: string;
  baby: InvitedBaby;
}

/**
 * Equals the width of the WeChat button in the view's styles, so the guide frame fits it; change
 * the two together.
 */
const BUTTON_AREA = 132;
const GUIDE_PICTURE_WIDTH = 270;

function fromRecord(family: object): InvitingFamily {
  const { uid, name, uniformBabies } = FamilyListEntity.entityWithObject(family);
  // The first baby stands for the family. A family without babies gives '' for both fields.
  const { avatarUrl = '', name: babyName = '' } = uniformBabies[0] ?? {};
  return { familyId: uid, familyName: name, baby: { avatarUrl, name: babyName } };
}

async function fromCurrentBaby(): Promise<InvitingFamily> {
  // Without a current baby the id falls back to 0, which later keeps `shareInvitation` from asking
  // for a link.
  const { familyId = 0, familyName = '', avatarUrl = '', name = '' } = (await DApplication.getCurrentBabyInfo()) ?? {};
  return { familyId, familyName, baby: { avatarUrl, name } };
}

/** Sends somebody a WeChat card that asks them into the family. */
export class AccountFamilyInviteController extends BaseController<AccountFamilyInviteParams> {
  /** It was opened for a family of its own, or for that of the child in use. */
  override readonly whenSwitched = this.getParams().family ? 'stay' : 'startAnew';

  /**
   * Undefined until `controllerMount` has found the family; `shareInvitation` reads it with that
   * in mind.
   */
  private inviting: InvitingFamily | undefined;

  override async controllerMount({ family }: AccountFamilyInviteParams): Promise<void> {
    // Must come before the view is made, as the view's arguments are read from it.
    this.inviting = family ? fromRecord(family) : await fromCurrentBaby();
    const page = await this.initPageView(AccountFamilyInviteView, {
      baby: this.inviting.baby,
      chatScene: VLKNativePlugin.SHARE_WECHAT_SCENE_CHAT,
    });
    page.on('doShareWechat', (scene) => this.doShareWechat(scene)).on('onClickBack', () => this.onClickBack());
    startNoviceGuide(this, DJumpManager.ROUTE_FAMILY_INVITE_MEMBER_CODE, (guide) => this.showTaskGuide(guide));
  }

  @TrackDecorators.clickTrack()
  onClickBack(): void {
    // The host then shows the family as it is after the invitation.
    if (this.MainEntryController) VLKNativePlugin.restartApp();
    else this.dissmissViewController();
  }

  @TrackDecorators.shareTrack()
  doShareWechat(scene: number): void {
    void this.shareInvitation(scene);
  }

  private async shareInvitation(scene: number): Promise<void> {
    const { familyId = 0, familyName, baby } = this.inviting ?? {};
    // Covers both a share before the family is known and a family id of 0.
    if (!familyId) return;
    const answer = await this.callWithWait(() => AccountApi.getInviteLink(familyId));
    // The page may have stopped being active while the link was awaited; WeChat is then not
    // opened.
    if (!answer?.link || !this.controllerIsActive) return;
    VLKNativePlugin.shareWechat(scene, VLKNativePlugin.SHARE_WECHAT_CONTENT_LINK, {
      title: `${familyName ?? ''}家庭邀请函`,
      desc: `邀请你加入${familyName ?? '我的'}家庭，陪我一起成长吧！点击查看详情。`,
      url: answer.link,
      image: baby?.avatarUrl || accountSettings.inviteShareDefaultImage,
    });
  }

  /** The last step of the task to invite the family; it points at the WeChat button. */
  private showTaskGuide(guide: Guide): void {
    // The square is centred across the window: at a width of 390, x is (390 - 132) / 2 = 129. Its
    // lower edge lies 18 plus the bottom margin above the window's end, the same sum as the bottom
    // padding in the view. The button is 116 high, so the frame reaches 16 above it.
    const step: GuideStep = {
      frame: {
        x: (G_WIN_WIDTH - BUTTON_AREA) / 2,
        y: G_WIN_HEIGHT - BUTTON_AREA - 18 - G_IOS_IPHONEX_MARGIN_BOTTOM,
        width: BUTTON_AREA,
        height: BUTTON_AREA,
      },
      imageName: 'guide_invite_family_4',
      isOval: true,
      imagePosition: 'top',
      imageInset: centredInset(GUIDE_PICTURE_WIDTH),
      clickPosition: 'image',
      closePosition: 'top',
    };
    GuideManager.showGuideView(guide, [step], () => GuideManager.showCompleteGuideView(guide));
  }
}
