/*
 * Shows the switch for ear protection and, below it, a group for each client with its periods.
 * ClientPlans supplies the groups; a period or 添加 opens the editor, which receives the client's
 * periods as they are shown here. When the switch is turned on while no client has a period, the
 * page offers the recommended plan.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { DJumpManager } from '@/framework';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import { confirm } from '@/widgets/flows/confirm';
import { DefStyle } from '../../../options/DefOption';
import { ImageButtonsOption } from '../../../options/ImageButtonsOption';
import { BaseSettingController } from '../../../page/BaseSettingController';
import type { Row } from '../../../rows/Row';
import { type ClientPlan, ClientPlans } from './clientPlans';

const SWITCH = OptionID.SysSettingSoundEarprotectEnable;

const volumeStyle = DefStyle.create({
  valueTextColorStress: '#7A8A99',
  valueTextSizeFisrtLine: 14,
  valueTextSizeOtherLine: 14,
});

/**
 * Level 3 with 49分贝 gives 3级(49分贝), and without a decibel text just 3级.
 */
const describeLevel = (level: number | undefined, decibel: string | number): string =>
  level === undefined ? '未设置' : `${level}级${decibel ? `(${decibel})` : ''}`;

/** How loud the child may listen, with each client and at each time of the day. */
export class SettingProtectEarController extends BaseSettingController {
  override readonly title = '智能护耳';
  private readonly plan = new ClientPlans(this);

  override initPage(): Promise<unknown> {
    const { rows, plan } = this;
    return rows.show(
      rows.switch({
        id: SWITCH,
        name: '智能护耳',
        remark: '“智能护耳”设置打开时，可以控制设备不同时间段的最大音量，更好守护孩子的听力，建议开启',
        // Replaces the row's plain write, because turning the switch on may lead to the
        // recommendation.
        write: (isOn) => this.turn(isOn),
      }),
      rows.from(plan, () => plan.all.map((client) => this.makeGroup(client))),
      rows.guide('PROTECT_EAR'),
    );
  }

  private async turn(isOn: boolean): Promise<boolean> {
    const isDone = await this.netUtils.setSettingIntoNet([{ id: SWITCH, value: isOn }]);
    // Before the plan is read its list of clients is empty, and every() is true for an empty list.
    // Without isKnown the recommendation could come up over periods that haven't arrived yet.
    const isEmpty = this.plan.isKnown && this.plan.all.every(({ periods }) => periods.length === 0);
    // Not awaited, so the switch gets its result while the question is still open.
    if (isDone && isOn && isEmpty) void this.recommend();
    return isDone;
  }

  private async recommend(): Promise<void> {
    const titles = { enterTitle: '推荐设置', cancelTitle: '自定义设置' };
    // The cancel button means that the parent sets the periods personally, so nothing is written
    // then.
    if (await confirm(this, '是否使用官方推荐护耳设置方案？', titles)) await this.plan.useRecommended();
  }

  private makeGroup({ client, periods }: ClientPlan): Row {
    const { rows } = this;
    const { name: title, clientType, iconUrl: icon, setTips: remark, buyJump } = client;
    // Without an index the editor adds a period, with one it changes that period. The index is
    // only meaningful together with the list it counts in, so both travel together.
    const edit = (index?: number): PageJump => ({
      code: 'SettingProtectEarAdd',
      params: { clientType, datas: periods, index },
    });
    const add = () => void DJumpManager.doJump(edit(), this);
    // The handler of the taps below tells the buttons apart by these names, so a new wording has
    // to be made there too. 立即购买 appears only for a client with a buyJump.
    const buttons = [{ remark, name: '立即设置' }, ...(buyJump ? [{ remark, name: '立即购买' }] : [])];
    return rows.group(
      { title, titleButton: rows.titleButton({ title: '添加' }, add) },
      ...periods.map((period, index) =>
        rows.jump({
          name: period.text,
          // Gives two lines, the default volume above the maximum.
          valueConvertor: () => [
            `默认音量：${describeLevel(period.defaultVolume, period.defaultDecibel)}`,
            `最大音量：${describeLevel(period.maxVolume, period.maxDecibel)}`,
          ],
          viewStyle: volumeStyle,
          jump: edit(index),
        }),
      ),
      periods.length === 0 &&
        rows.button(ImageButtonsOption, { icon, ext: buttons }, ({ mutualEvent }) => {
          if (mutualEvent === '立即购买') void DJumpManager.doJump(buyJump, this);
          else add();
        }),
    );
  }
}
