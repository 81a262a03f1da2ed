/*
 * Opens the list of information types and carries out the jump that a pressed row asks for;
 * nothing is loaded here.
 */
import { BaseController, type BaseParams, DJumpManager } from '@/framework';
import { SettingCollectionInfoListView } from './SettingCollectionInfoListView';

export class SettingCollectionInfoListController extends BaseController {
  override async controllerMount(params: BaseParams): Promise<void> {
    const page = await this.initPageView(SettingCollectionInfoListView, params);
    page.on('onJump', (jump) => void DJumpManager.doJump(jump, this));
  }
}
