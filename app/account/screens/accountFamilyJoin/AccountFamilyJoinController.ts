/*
 * Lets the user say what the baby calls them, by a preset button or by typing, and sends that with
 * a request to join the family. Both ways write `isWho`, the one value that is sent, so the last
 * one used wins. Sending needs a family id and a non-empty `isWho`. After a successful answer the
 * view turns its button off and the opener is told.
 */
import { BaseController, DApplication } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { AccountApi } from '../../api/AccountApi';
import { findRequest } from '../../flows/findRequest';
import { AccountFamilyJoinView } from './AccountFamilyJoinView';
import { RELATIONS } from './relations';

interface AccountFamilyJoinParams {
  family?: { uid?: number };
  inviteCode?: string;
  /** Told "refreshApply" once the request has been sent. */
  applyCallback?: (event: string) => void;
}

/** Asks what the baby calls the user, and sends the request to join the family. */
export class AccountFamilyJoinController extends BaseController<AccountFamilyJoinParams, AccountFamilyJoinView> {
  override readonly whenSwitched = 'stay';

  private isWho = '';
  /** The text of the free entry. It stays there when a button is chosen. */
  private typed = '';

  private get familyId(): number | undefined {
    return this.getParams().family?.uid;
  }

  override async controllerMount(): Promise<void> {
    this.mUid = this.familyId ?? '';
    const page = await this.initPageView(AccountFamilyJoinView);
    page
      .on('itemClick', (relation) => this.itemClick({ uid: RELATIONS.indexOf(relation) + 1 }))
      .on('onTextInputFocus', () => this.useTyped())
      .on('onChangeText', (text) => {
        // Stored twice: `isWho` is what gets sent, while `typed` outlives a press on a preset
        // button.
        this.typed = text;
        this.isWho = text;
      })
      .on('onClickApplyJoin', () => this.onClickApplyJoin());
  }

  @TrackDecorators.cellTrack()
  itemClick({ uid }: { uid: number }): void {
    // `uid` counts from 1: '妈妈' has index 1, is passed as 2, and is read back here as
    // RELATIONS[1]. A number outside the list gives '', which `onClickApplyJoin` turns down.
    this.isWho = RELATIONS[uid - 1] ?? '';
    this.viewPage?.refreshData(this.isWho);
  }

  /**
   * Focus on the free entry makes its text the choice again and unmarks the buttons. If nothing
   * was typed, `isWho` becomes '' even though a button was chosen before, and applying then asks
   * for an entry.
   */
  private useTyped(): void {
    this.isWho = this.typed;
    this.viewPage?.refreshData('');
  }

  @TrackDecorators.clickTrack()
  onClickApplyJoin(): void {
    const { familyId } = this;
    if (!familyId) return;
    if (this.isWho) void this.apply(familyId);
    else DApplication.showToast('请填写称呼！');
  }

  private async apply(familyId: number): Promise<void> {
    const { inviteCode: code = '' } = this.getParams();
    const body = { code, isWho: this.isWho };
    // Looks for the request in the family that belongs to the same invite code, so `callOnce` can
    // learn from the server whether it's there.
    const find = () => findRequest(async () => (await AccountApi.postFamilyByInviteCode({ code })).family);
    const answer = await callOnce<unknown>(this, () => AccountApi.postJoinFamily(familyId, body), { find });
    if (!answer) return;
    DApplication.showToast('申请成功');
    // True stands for "applied": the button goes off and says that the administrator's consent is
    // awaited.
    this.viewPage?.setApplyEnable(true);
    this.emitCallbackListener('applyCallback', 'refreshApply');
  }
}
