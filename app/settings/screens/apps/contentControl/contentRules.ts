import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';

/** Something that a parent allows or forbids on the device. */
interface Rule {
  id: SettingId<boolean>;
  name: string;
  remark: string;
}

export interface RuleGroup {
  title: string;
  items: Rule[];
}

const CONTENT: RuleGroup = {
  title: '内容',
  items: [
    { id: OptionID.SysLauncherPortalRecommend, name: '推荐内容', remark: '允许后，设备首页会推荐适合宝宝年龄的内容' },
    { id: OptionID.SysLauncherPortalRadio, name: '网络电台', remark: '允许后，宝宝可以在设备上收听网络电台' },
  ],
};

const APPS: RuleGroup = {
  title: '应用',
  items: [{ id: OptionID.SysLauncherPortalMarket, name: '应用市场', remark: '允许后，宝宝可以在设备上下载应用' }],
};

/** Only devices of the Max class have apps that the child can add. */
export const getContentRules = (isMax: boolean): RuleGroup[] => (isMax ? [CONTENT, APPS] : [CONTENT]);
