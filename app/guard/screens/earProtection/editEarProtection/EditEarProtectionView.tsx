/*
 * Draws the form for one period, with sections for the times, the volumes and, where supported,
 * the modes. The first setting comes from the page's arguments and later ones through
 * onChangedSetting. A row only reports which option was pressed; the controller opens the picker
 * and sends back the changed period. Which rows appear depends on the client's mode control and on
 * whether the device can limit the volume.
 */
import type { ReactNode } from 'react';
import { EarProtectionPeriod, MODE, MODE_NAMES } from '@/domain/parentRules/EarProtectionPeriod';
import { BasePageView, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { HelpTitle } from '../../../widgets/HelpTitle';

/** The rows of the page. */
export const OPTION_TYPE = {
  START_TIME: 'start_time',
  END_TIME: 'end_time',
  DEF_VOL: 'del_vol',
  MAX_VOL: 'max_vol',
  MODE: 'mode',
  OUTDOOR_ENABLE: 'outdoor_enable',
} as const;
/**
 * The union of the texts above, so an event or a picker can't name a row that doesn't exist.
 */
export type OptionType = (typeof OPTION_TYPE)[keyof typeof OPTION_TYPE];

/**
 * Built from MODE itself, so another mode becomes a choice as soon as it has a name in MODE_NAMES.
 */
export const MODE_CHOICES = Object.values(MODE).map((value) => ({ value, label: MODE_NAMES[value] }));
/**
 * Numbers stand in for the yes or no of outHouseSwitch; the controller converts in both
 * directions.
 */
export const OUTDOOR_CHOICES = [
  { value: 1, label: '允许开启' },
  { value: 0, label: '禁止开启' },
];

interface EditArgs {
  isNewSetting: boolean;
  setting: EarProtectionPeriod;
  hasModeControl: boolean;
  isSupportMaxVolume: boolean;
}

interface EditEvents {
  setSetting: [type: OptionType];
  saveSettings: [];
  showItemTip: [title: string, text: string];
}

export class EditEarProtectionView extends BasePageView<EditArgs, EditEvents, { setting: EarProtectionPeriod }> {
  /**
   * Only an existing period gets the second text, which offers deletion. A new one isn't in the
   * list yet and has nothing to delete.
   */
  override navBarOptions = this.props.args.isNewSetting
    ? ViewProps.NAVBAR_STYLE('添加')
    : ViewProps.NAVBAR_STYLE('编辑', '删除');
  override hasIPhoneXBottom = true;
  /**
   * The arguments are read once, when the view is created. Later changes have to go through
   * onChangedSetting to be seen.
   */
  override state = { setting: this.props.args.setting };

  onChangedSetting(setting: EarProtectionPeriod): void {
    this.setState({ setting });
  }

  /**
   * Rows may be false, which draws nothing, so a caller can leave one out with a plain condition.
   * The help event carries the title and text, and the controller needs no texts of its own.
   */
  private renderSection(title: string, text: string, ...rows: ReactNode[]): ReactNode {
    return (
      <Card>
        <HelpTitle title={title} onPress={() => this.emit('showItemTip', title, text)} />
        {rows}
      </Card>
    );
  }

  /**
   * The hint takes the place of a missing value, and also of 0 or an empty text: a volume of 8
   * shows as 8, an unset one as the request to choose. The key is needed because the section
   * receives its rows as an array.
   */
  private renderRow(type: OptionType, title: string, hint: string, value?: string | number): ReactNode {
    return (
      <Row
        key={type}
        title={title}
        value={value ? String(value) : hint}
        onPress={() => this.emit('setSetting', type)}
      />
    );
  }

  override renderChildren(): ReactNode {
    const { from, to, defaultVolume, maxVolume, mode, outHouseSwitch } = this.state.setting;
    // The condition for the maximum volume is the exact opposite of the controller's hasNoLimit
    // and has to stay so. If the row were hidden in another case, saving would ask for a value
    // that can't be entered. The mode section needs both flags, and on devices without a limit the
    // controller fills in the modes while saving.
    const { hasModeControl, isSupportMaxVolume } = this.props.args;
    const { START_TIME, END_TIME, DEF_VOL, MAX_VOL, MODE: MODE_TYPE, OUTDOOR_ENABLE } = OPTION_TYPE;
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="保存" onPress={() => this.emit('saveSettings')} />
          </BottomBar>
        }
      >
        {this.renderSection(
          '时间日期',
          '在设置的开始时间会强制设备的音量变成默认音量，还可以限制最大音量，时间结束后恢复正常。',
          this.renderRow(START_TIME, '开始时间', '选择开始时间', EarProtectionPeriod.getFormatTime(from)),
          this.renderRow(END_TIME, '结束时间', '选择结束时间', EarProtectionPeriod.getFormatTime(to)),
        )}
        {this.renderSection(
          '护耳设置',
          '开始时强制设备音量变成默认音量，且最大音量不能超过设置的音量，孩子可以在规定的音量范围内自由调节。',
          this.renderRow(DEF_VOL, '默认音量', '选择默认音量', defaultVolume),
          (isSupportMaxVolume || !hasModeControl) && this.renderRow(MAX_VOL, '最大音量', '选择最大音量', maxVolume),
        )}
        {hasModeControl &&
          isSupportMaxVolume &&
          this.renderSection(
            '模式设置',
            '时间段内在家建议护耳，在外建议开启户外模式。',
            this.renderRow(MODE_TYPE, '默认模式', '选择默认模式', mode && MODE_NAMES[mode]),
            this.renderRow(OUTDOOR_ENABLE, '户外模式', '允许开启', outHouseSwitch ? '允许开启' : '禁止开启'),
          )}
      </Page>
    );
  }
}
