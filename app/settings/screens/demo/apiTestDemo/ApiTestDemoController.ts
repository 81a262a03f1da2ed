/*
 * Mounts an empty view and then sends one request, with a wait indicator around it. The view has
 * to be there before the request starts. A failure is logged and goes no further, so it doesn't
 * make the mounting fail.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { BaseController, DApplication } from '@/framework';
import { SettingApi } from '../../../api/SettingApi';
import { ApiTestDemoView } from './ApiTestDemoView';

/** The smallest use of the settings API: it reads one value and shows nothing. */
export class ApiTestDemoController extends BaseController {
  override async controllerMount(): Promise<void> {
    await this.initPageView(ApiTestDemoView);
    await this.initPage();
  }

  private initPage(): Promise<void> {
    return this.postSettingFetch();
  }

  private async postSettingFetch(): Promise<void> {
    DApplication.showWait('', this);
    try {
      await SettingApi.postSettingFetch({ data: [OptionID.AppNotesRecordingDurationLimit] });
    } catch (failure) {
      Logger.info('The value could not be read.', failure);
    } finally {
      // Runs after a failure too, or the wait indicator would stay.
      DApplication.hideWait(this);
    }
  }
}
