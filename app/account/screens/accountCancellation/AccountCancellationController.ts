import { BaseController, DApplication } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { webSignIn } from '@/widgets/media/webSignIn';
import { getOwnMaskedNumber } from '../getOwnMaskedNumber';
import { AccountCancellationView } from './AccountCancellationView';

/** What users have to read before they delete their account. */
export class AccountCancellationController extends BaseController {
  override readonly whenSwitched = 'stay';

  override async controllerMount(): Promise<void> {
    const handlePhone = getOwnMaskedNumber(await DApplication.getUserInfo());
    const page = await this.initPageView(AccountCancellationView, { handlePhone, getSignIn: webSignIn(' ') });
    page.on('onPressLogout', () => this.onPressLogout()).on('onPressCancel', () => this.onPressCancel());
  }

  @TrackDecorators.clickTrack()
  onPressLogout(): void {
    this.openPage('AccountVerify');
  }

  @TrackDecorators.clickTrack()
  onPressCancel(): void {
    this.keepAccount();
  }

  /** Reported by itself: leaving with the back button says nothing about the account. */
  @TrackDecorators.clickTrack()
  keepAccount(): void {
    this.dissmissViewController();
  }
}
