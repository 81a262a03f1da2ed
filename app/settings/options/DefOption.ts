import type { ColorValue } from 'react-native';
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { BaseOption, type Convertor, Style } from './BaseOption';

/** Lengths in units of the design drawing. */
export class DefStyle extends Style {
  width: number | undefined = undefined;
  iconSize: number | undefined = undefined;
  nameTextColorNormal: ColorValue = '#26323F';
  valueTextColorNormal: ColorValue = '#7A8A99';
  /** The first of several value lines. */
  valueTextColorStress: ColorValue = '#26323F';
  valueTextSizeFisrtLine = 16;
  valueTextSizeOtherLine = 16;
  override backgroundColor: ColorValue | undefined = '#fff';
}

interface RemarkPiece {
  text: string;
  color?: ColorValue;
}

/** A plain row: a name, a value and a note below. */
export class DefOption<Value = unknown, Ext = unknown> extends BaseOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.DefOption;
  override viewStyle: DefStyle | undefined = new DefStyle();
  name = '';
  /** The line under the name. */
  subName: string | undefined = undefined;
  /** The address of a picture. */
  icon: string | undefined = undefined;
  /** The note below the row. */
  remark: string | undefined = undefined;
  /** The note in several colours, in place of the plain one. */
  remarksArray: RemarkPiece[] | undefined = undefined;
  remarkConvertor: Convertor<DefOption<Value, Ext>, string | undefined> | undefined = undefined;
  /** The value as text, or as one text for each line. */
  valueConvertor: Convertor<DefOption<Value, Ext>, string | string[] | undefined> | undefined = undefined;
}
