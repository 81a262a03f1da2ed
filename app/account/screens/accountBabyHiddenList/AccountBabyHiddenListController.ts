import { BaseController, LoadedValue, type RefreshesOpener } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { rowsWith } from '@/framework/records/rowsWith';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { AccountApi } from '../../api/AccountApi';
import type { HiddenBaby } from '../../api/familyCalls';
import { AccountBabyHiddenListView } from './AccountBabyHiddenListView';

const readHiddenBabies = async (): Promise<HiddenBaby[]> =>
  rowsWith((await AccountApi.getHiddenBabies()).data, 'uniformBabyId');

/** The babies that the baby page doesn't offer, to bring them back. */
export class AccountBabyHiddenListController extends BaseController<RefreshesOpener, AccountBabyHiddenListView> {
  override readonly whenSwitched = 'stay';

  private readonly babies = new LoadedValue<HiddenBaby[]>(this, {
    load: readHiddenBabies,
    isOfUser: true,
    show: (babies) => this.viewPage?.reloadData(babies),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(AccountBabyHiddenListView);
    page.on('recorverBabyies', (baby) => this.recorverBabyies(baby)).on('onReloadPress', this.babies.reload);
    this.babies.load();
  }

  private recorverBabyies({ uniformBabyId }: HiddenBaby): void {
    const isHidden = (baby: HiddenBaby): boolean => baby.uniformBabyId === uniformBabyId;
    askAndCall<unknown>(this, {
      title: '提示',
      message: '恢复显示后，将可以在宝宝页选择该宝宝，确定恢复显示吗？',
      call: () => AccountApi.postRecorverBabyies(uniformBabyId, {}),
      find: async () => !(await readHiddenBabies()).some(isHidden) || undefined,
      mustFollow: () => {
        this.emitCallbackListener('refreshCallback', {});
        VLKNativePlugin.updateBigBabyData();
      },
      onDone: () => this.babies.adjust((babies) => babies.filter((baby) => !isHidden(baby))),
    });
  }
}
