/*
 * Leads the user from a text message code to the end of the account. Mounting reads the user,
 * opens the view with the masked number and at once asks for a code. The view reports a full code
 * or the wish for another one; a full code is followed by a question, and only a clear yes to
 * deleting sends the request.
 */
import { BaseController, DApplication, type Failure } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { AccountApi } from '../../api/AccountApi';
import type { PhoneNumber } from '../../api/userCalls';
import { getOwnMaskedNumber } from '../getOwnMaskedNumber';
import { AccountVerifyView } from './AccountVerifyView';

/** Deletes the account of a user who has got the code of a text message. */
export class AccountVerifyController extends BaseController<object, AccountVerifyView> {
  override readonly whenSwitched = 'close';

  /**
   * Stays empty until the user is read; the code is asked for and the account deleted with these
   * same values.
   */
  private phone: PhoneNumber = {};
  /** As it stands in the boxes. */
  private code = '';

  override async controllerMount(): Promise<void> {
    const user = await DApplication.getUserInfo();
    this.phone = { callingCode: user?.callingCode, phoneNumber: user?.phoneNumber };
    const page = await this.initPageView(AccountVerifyView, { phoneNumber: getOwnMaskedNumber(user) });
    page.on('completeCode', (code) => void this.completeCode(code)).on('reSendCode', () => this.reSendCode());
    await this.sendMsgCode();
  }

  private async sendMsgCode(): Promise<void> {
    try {
      await this.inItsName(() => AccountApi.sendMsgCode(this.phone));
      if (this.controllerIsActive) DApplication.showToast('验证码已发送！');
    } catch (failure) {
      // The user may have left while the request ran: then there is neither a countdown to stop
      // nor anybody to tell.
      if (!this.controllerIsActive) return;
      // The view counts down from the moment it opens, so a failed request has to free the button
      // again.
      this.viewPage?.stopTimeBtnDisable();
      this.showErrorToast(failure as Failure);
    }
  }

  @TrackDecorators.clickTrack()
  reSendCode(): void {
    // The countdown starts before the request, which keeps the button shut while that is still
    // running.
    this.viewPage?.onPressSendCode();
    void this.sendMsgCode();
  }

  // ---- Deleting ----

  @TrackDecorators.clickTrack()
  async completeCode(code: string): Promise<void> {
    this.code = code;
    const titles = { enterTitle: '再想想', cancelTitle: '继续注销' };
    // The confirming button is the one that keeps the account, so true means keep and false means
    // delete.
    const isKept = await confirm(this, '注销后，您在Velko过往留下的数据将被清空。', titles);
    // Compared with false on purpose: an answer that is neither true nor false must not delete
    // anything.
    if (isKept) VLKNativePlugin.exit();
    else if (isKept === false) await this.deleteAccount(this.code);
  }

  private async deleteAccount(token: string): Promise<void> {
    // Without an answer the user stays logged in and sees no word of success.
    const answer = await callOnce(this, () => AccountApi.cancelAccount({ ...this.phone, token }));
    if (!answer) return;
    DApplication.showToast('注销成功!');
    VLKNativePlugin.doLogOut();
  }
}
