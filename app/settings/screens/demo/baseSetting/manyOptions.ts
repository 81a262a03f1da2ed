/*
 * Makes as many sample options as asked for, switches at even indexes and jumps at odd ones.
 */
import { settingId } from '@/domain/deviceSettings/SettingId';
import type { BaseOption } from '../../../options/BaseOption';
import { JumpOption } from '../../../options/JumpOption';
import { SwitchOption } from '../../../options/SwitchOption';

/** Switches and jumps in turns, for measuring. */
export const makeManyOptions = (count: number): BaseOption[] =>
  Array.from({ length: count }, (_, index) => {
    // Names count from 1 and ids from 0, so 选项 1 has the id sample.switch.0.
    const name = `选项 ${index + 1}`;
    return index % 2 === 0
      ? SwitchOption.create({ id: settingId(`sample.switch.${index}`), name })
      : JumpOption.create({ name, value: '去设置', jump: { code: 'SettingDemo' } });
  });
