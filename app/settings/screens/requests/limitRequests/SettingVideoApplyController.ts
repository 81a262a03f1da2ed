/*
 * Lets a request to watch videos use the same limit rows as one for an app. readSetting turns the
 * video setting into an app limit, which the inherited rows edit, and getAnswerData turns it back.
 * The setting as it was read is kept in wish, so that readSetting has to run before an answer is
 * made.
 */
import type { AppSettingEntity } from '@/domain/deviceApps/AppSettingEntity';
import { SettingApi } from '../../../api/SettingApi';
import { toAppLimit, toVideoLimit } from '../../../blocks/videoLimit';
import type { ChildRequestEntity } from '../../../records/ChildRequestEntity';
import { LimitRequestController } from './LimitRequestController';

/** The child wants to watch videos. */
export class SettingVideoApplyController extends LimitRequestController {
  protected readonly calls = {
    read: SettingApi.getVideoAccessApply,
    answer: SettingApi.postVideoAccessApplyResonse,
  };
  /** As the child's request has it. */
  private wish: object = {};

  protected describe({ deviceName }: ChildRequestEntity): string {
    return `申请使用${deviceName}观看视频`;
  }

  protected getSubject() {
    return { name: '视频管控', jump: { code: 'SettingVideoTime' } };
  }

  protected override readSetting(setting: object): AppSettingEntity {
    this.wish = setting;
    return toAppLimit(setting);
  }

  protected override grantsNothing(): boolean {
    return super.grantsNothing() || this.isAsMet;
  }

  protected override getAnswerData(isAgreed: boolean): object | undefined {
    // The order matters: the edited limit lies over the wish and wins where both have a field,
    // while fields that toVideoLimit doesn't give go back as they came.
    return isAgreed && this.setting ? { ...this.wish, ...toVideoLimit(this.setting.data) } : undefined;
  }
}
