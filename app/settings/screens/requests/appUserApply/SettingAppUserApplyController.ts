/*
 * Shows a child's request to use a limited app and lets the parent change the limit before
 * answering. initPage finds out the kind of device and leaves the rest of the opening to the base
 * class. makeRows shows the app and, once there is a setting, the rows that edit its limit.
 * getObjection and getAnswerData read that same setting, so what the parent has changed decides
 * whether and what can be answered.
 */
import { DJumpManager } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { SettingApi } from '../../../api/SettingApi';
import { AppLimits } from '../../../blocks/AppLimits';
import { RequestController, type RequestParams } from '../../../blocks/RequestController';
import type { Row } from '../../../builders/Row';
import type { LocalRecord } from '../../../data/LocalRecord';
import { ApplyInfoOption } from '../../../options/ApplyInfoOption';
import { DefStyle } from '../../../options/DefOption';
import { deepEqual } from '../../../options/deepValues';
import type { SettingArgs } from '../../../page/BaseSettingController';
import { AppSettingEntity } from '../../../records/AppSettingEntity';
import type { ChildRequestEntity } from '../../../records/ChildRequestEntity';

/**
 * Kinds of limit, as limitType has them, that bring fields of their own into the answer: the
 * durations for 2 and the periods for 3.
 */
const SOME_TIME_A_DAY = 2;
const SOME_PERIODS = 3;

/** The child wants to use an app that is limited; the parent may agree to another limit. */
export class SettingAppUserApplyController extends RequestController<AppSettingEntity> {
  protected readonly calls = {
    read: SettingApi.getAppAccessApply,
    answer: SettingApi.postAppAccessApplyResonse,
  };
  private isH1Pro = false;
  /**
   * Made when the first setting is there and then kept, so that drawing the rows again neither
   * loses their state nor loads the remaining time anew.
   */
  private limits: AppLimits | undefined;

  override getTitle({ title }: SettingArgs<RequestParams>): string {
    return title || '申请使用';
  }

  override async initPage(args: SettingArgs<RequestParams>): Promise<unknown> {
    // Has to come before super.initPage: createLimits passes the flag on once, and the limits
    // aren't made again if it changes later.
    this.isH1Pro = await DeviceUtil.isDevice('vlkh1pro');
    return super.initPage(args);
  }

  protected describe({ appName }: ChildRequestEntity): string {
    return `申请使用${appName}`;
  }

  protected override readSetting(setting: object): AppSettingEntity {
    return AppSettingEntity.entityWithObject(setting);
  }

  protected override makeRows(request: ChildRequestEntity): Row[] {
    const { rows, setting } = this;
    const { appIconUrl: icon, appName: name, tips: subName, entranceId, isOpen } = request;
    const viewStyle = DefStyle.create({ iconSize: 40 });
    const app = rows.button(ApplyInfoOption, { icon, name, subName, viewStyle, isShowRight: !isOpen }, () => {
      void DJumpManager.doJump({ code: 'SettingAppTime', params: { entranceId } }, this);
    });
    // Without a setting there is no limit to edit, so the app stands alone.
    if (!setting) return [app];
    this.limits ??= this.createLimits(setting);
    return [rows.group({}, app, this.limits.kind()), ...this.limits.times()];
  }

  private createLimits(setting: LocalRecord<AppSettingEntity>): AppLimits {
    // Edited periods come back through this callback into the setting that the answer is built
    // from. Only useTime is written.
    const refreshCallback = (useTime: AppSettingEntity['useTime']) => void setting.write({ useTime });
    const editParams = { isApply: true, refreshCallback };
    const limits = new AppLimits(this, setting, { isH1Pro: this.isH1Pro, isProposal: true, editParams });
    // Not awaited, so the rows can be shown before the remaining time is known.
    void limits.remaining.load();
    return limits;
  }

  protected override getObjection(): string | false {
    // Before there is a setting both sides are undefined, which raises no objection.
    const { first, data } = this.setting ?? {};
    // The parent is stopped only if the limit was by periods, still is, and the periods have the
    // same content. Changing one period, or going from kind 3 to kind 2, is enough to go on.
    const isUnchanged = first?.limitType === SOME_PERIODS && data?.limitType === SOME_PERIODS;
    return isUnchanged && deepEqual(first.useTime, data.useTime) && '请修改当前限制';
  }

  protected override getAnswerData(isAgreed: boolean): object | undefined {
    // A refusal carries no limit.
    if (!isAgreed || !this.setting) return undefined;
    const { limitType, entranceId, entrancePackName, useDuration, temporaryDuration, useTime } = this.setting.data;
    // Only the fields of the chosen kind go along: kind 2 sends both durations, kind 3 sends
    // useTime, and other kinds send just limitType and the two entrance fields. Spreading false
    // adds nothing.
    return {
      limitType,
      entranceId,
      entrancePackName,
      ...(limitType === SOME_TIME_A_DAY && { useDuration, temporaryDuration }),
      ...(limitType === SOME_PERIODS && { useTime }),
    };
  }
}
