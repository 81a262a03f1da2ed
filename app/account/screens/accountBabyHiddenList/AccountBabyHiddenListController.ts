import { AccountApi } from '@/domain/families/AccountApi';
import type { HiddenBaby } from '@/domain/families/familyCalls';
import { BaseController, LatestCall } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { AccountBabyHiddenListView } from './AccountBabyHiddenListView';

interface AccountBabyHiddenListParams {
  /** Called after each baby that was restored. */
  refreshCallback?: (nothing: object) => void;
}

/** The babies that the baby page doesn't offer, to bring them back. */
export class AccountBabyHiddenListController extends BaseController<
  AccountBabyHiddenListParams,
  AccountBabyHiddenListView
> {
  private readonly babiesCall = new LatestCall(this);

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(AccountBabyHiddenListView);
    page
      .on('recorverBabyies', (baby) => this.recorverBabyies(baby))
      .on('onReloadPress', () => void this.getHiddenBabies());
    await this.getHiddenBabies();
  }

  private async getHiddenBabies(): Promise<void> {
    try {
      const answer = await this.babiesCall.run(() => AccountApi.getHiddenBabies());
      if (answer) this.viewPage?.reloadData(answer.data ?? []);
    } catch (failure) {
      Logger.info('The hidden babies are missing.', failure);
      this.viewPage?.showFailure();
    }
  }

  private recorverBabyies({ uniformBabyId }: HiddenBaby): void {
    askAndCall(this, {
      title: '提示',
      message: '恢复显示后，将可以在宝宝页选择该宝宝，确定恢复显示吗？',
      call: () => AccountApi.postRecorverBabyies(uniformBabyId, {}),
      mustFollow: () => {
        this.emitCallbackListener('refreshCallback', {});
        VLKNativePlugin.updateBigBabyData();
      },
      onDone: () => void this.getHiddenBabies(),
    });
  }
}
