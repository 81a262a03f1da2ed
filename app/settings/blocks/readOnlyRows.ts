/*
 * Converts rows to options and replaces the pressable ones with plain name and value rows, except
 * `ApplyInfoOption`, which stays as it is.
 */
import { AddUseTimeOption } from '../options/AddUseTimeOption';
import { ApplyInfoOption } from '../options/ApplyInfoOption';
import type { BaseOption } from '../options/BaseOption';
import { ClickableOption } from '../options/ClickableOption';
import { DefOption } from '../options/DefOption';
import { GroupOption } from '../options/GroupOption';
import { SwitchOption } from '../options/SwitchOption';
import { type Row, toOptions } from '../rows/Row';

function valueOf(option: ClickableOption): unknown {
  if (option instanceof SwitchOption) return option.value ? '已开启' : '已关闭';
  // A convertor takes precedence over the raw value and gets the whole option.
  const text = option.valueConvertor ? option.valueConvertor(option) : option.value;
  // Further lines say what a press does.
  return Array.isArray(text) ? (text[0] as unknown) : text;
}

function fix(option: BaseOption): BaseOption[] {
  // The group is changed in place, children first; a child that yields an empty list disappears
  // from it.
  if (option instanceof GroupOption) option.children = option.children?.flatMap(fix);
  if (option instanceof AddUseTimeOption) return [];
  if (!(option instanceof ClickableOption) || option instanceof ApplyInfoOption) return [option];
  // Only name and value carry over, so the press handler, remark and `waitApply` are left behind.
  return [DefOption.create({ name: option.name, value: valueOf(option) })];
}

/** The same rows where nothing can be changed any more. */
export const toReadOnly = (rows: readonly Row[]): BaseOption[] => toOptions(rows).flatMap(fix);
