/*
 * Lists the volume levels that the server offers for a client and hands the chosen one back
 * through a callback, storing nothing itself. Before that the choice is checked against the other
 * volume of the period. A refused choice gives a toast and leaves the page open.
 */
import { DApplication } from '@/framework';
import { rowsWith } from '@/framework/records/rowsWith';
import { SettingApi } from '../../../api/SettingApi';
import type { VolumeLevel } from '../../../api/soundCalls';
import { PageData } from '../../../data/PageData';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';

interface LevelParams {
  clientType?: string;
  mode?: string;
  selectValue?: number;
  maxVolume?: number;
  defaultVolume?: number;
  refreshCallback?: (level: VolumeLevel) => void;
}

/** One of the client's volume levels, for the period that asks. */
export class SettingProtectVoiceLevelController extends BaseSettingController<LevelParams> {
  override readonly whenSwitched = 'close';
  override getTitle({ title }: SettingArgs): string {
    return title || '音量';
  }

  override initPage({ clientType = '', mode, selectValue: value }: SettingArgs<LevelParams>): Promise<unknown> {
    const { rows } = this;
    const levels = new PageData(this, async () => {
      // The mode is left out of the query when the period has none.
      const { data } = await SettingApi.getVolumeLevelOptions({ clientType, ...(mode && { mode }) });
      // A level without a name gets an empty one, so that its label can drop the brackets.
      return rowsWith(data, 'value').map(({ name = '', ...level }) => ({ ...level, name }));
    });
    // Level 5 named 55分贝 reads 5级音量(55分贝). Values become numbers to match selectValue and the
    // limits.
    const makeChoices = () =>
      levels.data.map(({ name, value: level, ...more }) => ({
        ...more,
        name: `${level}级音量${name ? `(${name})` : ''}`,
        value: Number(level),
      }));
    const write = (chosen: number) => {
      const objection = this.findObjection(chosen);
      if (objection) {
        DApplication.showToast(objection);
        return false;
      }
      // Looks up the level as it was read: its name is the bare decibel text that the period
      // keeps, whereas the choice carries the full label.
      this.emitCallbackListener('refreshCallback', levels.data.find((level) => Number(level.value) === chosen)!);
      this.dissmissViewController();
      return true;
    };
    return rows.show(rows.from(levels, () => [rows.choices({ choices: makeChoices(), value, write })]));
  }

  private findObjection(level: number): string | false {
    // A volume that isn't set limits nothing. With a maximum of 5, a default of 5 passes and 6 is
    // refused, so to raise both the maximum has to go first. Under another title there is no
    // check.
    const { title, maxVolume, defaultVolume } = this.getParams();
    if (title === '默认音量') return !!maxVolume && level > maxVolume && '默认音量不能大于最大音量';
    return title === '最大音量' && !!defaultVolume && level < defaultVolume && '最大音量不能小于默认音量';
  }
}
