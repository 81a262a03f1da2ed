/** The one or two buttons under a setting page. */
export class SettingBottomButton<Data = unknown> {
  /** The left, or only, button. */
  text = '';
  isBorder = false;
  textRight: string | undefined = undefined;
  disable = false;
  pressEvent = 'onPressBottomButton';
  rightPressEvent = 'onPressBottomButtonRight';
  /** Goes to the handlers. */
  extData: Data | undefined = undefined;
  onPress: ((extData?: Data) => void) | undefined = undefined;
  onPressRight: ((extData?: Data) => void) | undefined = undefined;

  constructor(fields: Partial<SettingBottomButton<Data>> = {}) {
    Object.assign(this, fields);
  }
}
