/*
 * Loads the entrances of the device and opens the one that is pressed. Where a press leads is up
 * to the jump record that each entrance carries, so no page is named here.
 */
import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import { GuardApi } from '../../../api/GuardApi';
import { Entrance } from './Entrance';
import { ExclusiveEntranceView } from './ExclusiveEntranceView';

/** The places on the device for which the parents choose what is in them. */
export class ExclusiveEntranceController extends BaseController<object, ExclusiveEntranceView> {
  private readonly entrances = new LoadedValue<Entrance[]>(this, {
    load: async () => Entrance.entitysWithArray((await GuardApi.getResourceEntrance()).data),
    show: ({ value, status }) => this.viewPage?.reloadData({ dataList: value, status }),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ExclusiveEntranceView);
    page
      .on('onPressExclusiveList', ({ jump }) => void DJumpManager.doJump(jump, this))
      .on('onReloadPress', this.entrances.reload);
    // Comes last, when the view and its handlers are ready: show does nothing while there is no
    // view.
    this.entrances.load();
  }
}
