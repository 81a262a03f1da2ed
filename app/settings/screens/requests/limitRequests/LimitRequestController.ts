/*
 * Holds what requests for something limited have in common. makeRows takes the name and the page
 * of the subject from the subclass and, once there is a setting, adds the rows that edit its
 * limit. Those rows write to the setting, from which a subclass can build its answer. A subclass
 * may widen grantsNothing with cases of its own.
 */
import type { AppSettingEntity } from '@/domain/deviceApps/AppSettingEntity';
import { DJumpManager } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { AppLimits, FORBIDDEN } from '../../../blocks/AppLimits';
import { RequestController } from '../../../blocks/RequestController';
import type { LocalRecord } from '../../../data/LocalRecord';
import { DefStyle } from '../../../options/DefOption';
import type { ChildRequestEntity } from '../../../records/ChildRequestEntity';
import type { Row } from '../../../rows/Row';

const iconStyle = DefStyle.create({ iconSize: 40 });

/** The child wants to use something that is limited; the parent prepares the limit that goes with the answer. */
export abstract class LimitRequestController extends RequestController<AppSettingEntity> {
  /** The rows of what the parent prepares. */
  private limits: { of: LocalRecord<AppSettingEntity>; rows: AppLimits } | undefined;

  /** What is limited, and where its limit is set. */
  protected abstract getSubject(request: ChildRequestEntity): { name: string; jump: JumpRecord };

  /**
   * Agreeing while the limit is still FORBIDDEN would give the child nothing. Without a setting
   * the result is false.
   */
  protected override grantsNothing(): boolean {
    return this.setting?.data.limitType === FORBIDDEN;
  }

  protected override makeRows(request: ChildRequestEntity): Row[] {
    const { rows, setting } = this;
    const { appIconUrl: icon, tips: subName } = request;
    const { name, jump } = this.getSubject(request);
    const fields = { icon, name, subName, viewStyle: iconStyle };
    const subject = this.aboutRow(request, fields, () => void DJumpManager.doJump(jump, this));
    if (!setting) return [rows.group({}, subject)];
    // Compares the record itself, not its content. Drawing again with the same record keeps the
    // rows and what they have loaded; another record needs new rows, or the parent would go on
    // editing the old one.
    if (this.limits?.of !== setting) {
      this.limits = { of: setting, rows: this.createLimits(setting, request) };
    }
    const limits = this.limits.rows;
    return [rows.group({}, subject, limits.kind()), ...limits.times()];
  }

  private createLimits(setting: LocalRecord<AppSettingEntity>, request: ChildRequestEntity): AppLimits {
    // The kind of device comes with the request, so the rows can be made without waiting for a
    // lookup.
    const isH1Pro = request.codeName === 'vlkh1pro';
    // Bound to the record that these rows were made for. Only useTime is written, and the other
    // fields stay with the rows that edit them.
    const refreshCallback = (useTime: AppSettingEntity['useTime']) => void setting.write({ useTime });
    const editParams = { isApply: true, refreshCallback };
    const limits = new AppLimits(this, setting, {
      isH1Pro,
      isProposal: true,
      isElsewhere: request.isFromOther,
      editParams,
    });
    // Not awaited, so the limits can be shown before the remaining time is known.
    void limits.remaining.load();
    return limits;
  }
}
