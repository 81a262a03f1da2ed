/*
 * Builds the page of content rules and AI limits. The class of the device decides which rule
 * groups there are, and the AI group follows them on each device. Rules are answered with a fixed
 * allow-or-forbid picker, whereas the chat quota fetches its choices when it is asked for.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { rowsWith } from '@/framework/records/rowsWith';
import { pickChoice } from '@/widgets/pickers/pickChoice';
import { GroupStyle } from '../../../options/GroupOption';
import { BaseSettingController } from '../../../page/BaseSettingController';
import type { Row } from '../../../rows/Row';
import { getContentRules, type RuleGroup } from './contentRules';

const ALLOWED_OR_NOT = [
  { label: '允许', value: true },
  { label: '禁止', value: false },
];

/**
 * Called anew for each group, so no two groups share a style object.
 */
const apart = () => GroupStyle.create({ itemColumnSeparator: 10 });

/** What the child finds on the device, and how much it may talk to the AI. */
export class SettingResourceControlController extends BaseSettingController {
  override readonly title = '内容管控';

  override async initPage(): Promise<void> {
    // The device type is awaited before any row is shown, since it decides whether the group of
    // apps is there.
    const groups = getContentRules(await DeviceUtil.isTypeOfMax());
    await this.rows.show(...groups.map((group) => this.rules(group)), this.ai());
  }

  private rules({ title, items }: RuleGroup): Row {
    const { rows } = this;
    // A rule without a value reads 禁止, and its picker opens on false, so the text and the marked
    // choice agree.
    const toRow = (item: RuleGroup['items'][number]) =>
      rows.ask<boolean>(
        { ...item, text: (isAllowed) => (isAllowed ? '允许' : '禁止'), emptyText: '禁止' },
        (value = false, title) => pickChoice(this, { title, choices: ALLOWED_OR_NOT, value }),
      );
    return rows.group({ title, viewStyle: apart() }, ...items.map(toRow));
  }

  private ai(): Row {
    const { rows } = this;
    return rows.group(
      { title: 'AI助手', viewStyle: apart() },
      rows.ask<number>(
        {
          id: OptionID.SysLauncherPortalAiQuota,
          name: 'AI聊天额度',
          remark: '宝宝每天最多可以和AI聊天的次数',
          text: (count) => `${count}次`,
          emptyText: '200次',
        },
        (value = 10) => this.pickQuota(value),
      ),
      rows.jump({
        name: 'AI角色',
        remark: '可以设置宝宝能和哪些角色聊天',
        jump: { code: 'SettingAiRoles' },
        concatWaitApplyIds: [OptionID.SysLauncherPortalAiDisableRoles],
      }),
    );
  }

  /**
   * The options are fetched at the tap, under a wait indicator, and the current quota is passed on
   * as the marked choice.
   */
  private async pickQuota(value: number): Promise<number | undefined> {
    const answer = await this.callWithWait(() => ApiUtils.getAiChatLimitOptions());
    // Without an answer there is nothing to choose from, so the picker isn't opened.
    if (!answer) return undefined;
    // The name turns into the label, and the value is made a number, like the current quota: "30"
    // becomes 30.
    const choices = rowsWith(answer.data, 'name', 'value').map(({ name: label, value: count }) => ({
      label,
      value: Number(count),
    }));
    return pickChoice(this, { title: '每日最高使用额度', choices, value });
  }
}
