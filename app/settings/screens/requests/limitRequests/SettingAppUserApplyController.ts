/*
 * Fills in what is particular to a request for an app: the calls, the wording, the page of its
 * limit and the fields of the answer. The rows and their editing come from LimitRequestController.
 * This class also widens grantsNothing, so that unchanged periods count as giving the child
 * nothing.
 */
import { AppSettingEntity } from '@/domain/deviceApps/AppSettingEntity';
import { SettingApi } from '../../../api/SettingApi';
import { SOME_PERIODS, SOME_TIME_A_DAY } from '../../../blocks/AppLimits';
import { deepEqual } from '../../../options/deepValues';
import type { ChildRequestEntity } from '../../../records/ChildRequestEntity';
import { LimitRequestController } from './LimitRequestController';

/** The child wants to use an app that is limited. */
export class SettingAppUserApplyController extends LimitRequestController {
  protected readonly calls = {
    read: SettingApi.getAppAccessApply,
    answer: SettingApi.postAppAccessApplyResonse,
  };

  protected describe({ appName }: ChildRequestEntity): string {
    return `申请使用${appName}`;
  }

  protected getSubject({ appName: name, entranceId }: ChildRequestEntity) {
    return { name, jump: { code: 'SettingAppTime', params: { entranceId } } };
  }

  protected override readSetting(setting: object): AppSettingEntity {
    return AppSettingEntity.entityWithObject(setting);
  }

  /** Periods that keep the child out now have to change; an app that is allowed, or has time left, can be used. */
  protected override grantsNothing(): boolean {
    const { met, setting } = this;
    const kinds = [met?.limitType, setting?.data.limitType];
    // Both kinds must be periods and both lists equal in content. Periods left as they were give
    // true; one changed period, or a change to SOME_TIME_A_DAY, gives false. Without a setting the
    // kinds are undefined, and the result is false as well.
    const keepsPeriods = kinds.every((kind) => kind === SOME_PERIODS) && deepEqual(met?.useTime, setting?.data.useTime);
    return super.grantsNothing() || keepsPeriods;
  }

  protected override getAnswerData(isAgreed: boolean): object | undefined {
    if (!isAgreed || !this.setting) return undefined;
    const { limitType, entranceId, entrancePackName, useDuration, temporaryDuration, useTime } = this.setting.data;
    // Spreading false adds nothing, so durations go only with SOME_TIME_A_DAY and periods only
    // with SOME_PERIODS. Values left over from another kind stay out of the answer.
    return {
      limitType,
      entranceId,
      entrancePackName,
      ...(limitType === SOME_TIME_A_DAY && { useDuration, temporaryDuration }),
      ...(limitType === SOME_PERIODS && { useTime }),
    };
  }
}
