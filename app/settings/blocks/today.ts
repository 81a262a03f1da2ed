import { formatAllowance } from '@/domain/deviceSettings/lengthTexts';
import { DefOption, DefStyle } from '../options/DefOption';
import type { Row } from '../rows/Row';
import type { SettingRows } from '../rows/SettingRows';

export const CHANGE_TODAY = '临时修改时长';

/** What holds today, and a link under it. */
export const changeTodayStyle = DefStyle.create({
  valueTextColorStress: '#7A8A99',
  valueTextColorNormal: '#5A9CE9',
  valueTextSizeOtherLine: 14,
});

const leftStyle = DefStyle.create({ nameTextColorNormal: '#FFB604', valueTextColorNormal: '#FFB604' });

interface Today {
  /** In seconds; 0 when today is like other days. */
  changed: number;
  usual: number;
  waitApply?: boolean;
  write: (seconds: number) => Promise<boolean>;
}

/** All of today's time; a press changes it for today only. */
export const availableToday = (rows: SettingRows, { changed, usual, ...target }: Today): Row =>
  rows.duration({
    name: '今日可用时长',
    pickerTitle: '临时修改今日可用时长',
    viewStyle: changeTodayStyle,
    value: changed,
    text: (seconds) => [formatAllowance(seconds || usual), CHANGE_TODAY],
    ...target,
  });

export const leftToday = (value: string, waitApply?: boolean): Row =>
  DefOption.create({ name: '今日剩余时长', value, viewStyle: leftStyle, waitApply });
