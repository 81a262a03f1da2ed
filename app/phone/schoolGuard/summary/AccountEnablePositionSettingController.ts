/*
 * Shows today's times and notices, and lets the parent open the settings or switch the guard off.
 * The data comes from a call of its own and does not go into the shared guard, so changes made on
 * the pages above arrive only by the refresh on return.
 */
import { PhoneApi } from '@/domain/devicePhone/PhoneApi';
import { SchoolGuardEntity } from '@/domain/devicePhone/SchoolGuardEntity';
import { BaseController, LoadedValue } from '@/framework';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { announceGuard, writeGuard } from '../guardCalls';
import { AccountEnablePositionSettingView } from './AccountEnablePositionSettingView';

/** Today's notices of the way to school. */
export class AccountEnablePositionSettingController extends BaseController<object, AccountEnablePositionSettingView> {
  private readonly guard = new LoadedValue<SchoolGuardEntity>(this, {
    load: async () => SchoolGuardEntity.entityWithObject((await PhoneApi.getTodayGuardInfo()).data),
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(AccountEnablePositionSettingView);
    page
      .on('onPressEdit', () => this.openPage('AccountHomePositioningSettings'))
      .on('onReloadPress', this.guard.reload);
    // Each of the pages above saves its part by itself.
    this.on('return', this.guard.refresh);
    this.guard.load();
  }

  override navRightButtonPress(): void {
    askAndCall(this, {
      message: '关闭上学守护后，将不再设置提醒孩子上学情况',
      cancelTitle: '取消',
      enterTitle: '关闭守护',
      // Sends the flag alone, so the times, addresses and Wi-Fi need not be known here and are not
      // part of the write.
      call: () => writeGuard({ enable: false }),
      doneText: '已关闭守护',
      mustFollow: () => announceGuard(false),
      onDone: () => this.dissmissViewController(),
    });
  }
}
