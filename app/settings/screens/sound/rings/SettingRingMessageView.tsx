/*
 * Draws checkable options as ring rows, which is how the ring page gets its own kind of item;
 * other options keep the drawing of the base view.
 */
import type { ReactNode } from 'react';
import type { BaseOption } from '../../../options/BaseOption';
import { CheckableOption } from '../../../options/CheckableOption';
import { BaseSettingView, type ItemProps } from '../../../page/BaseSettingView';
import { RingOptionItem } from './RingOptionItem';

export class SettingRingMessageView extends BaseSettingView {
  protected override getOptionItemByViewType(viewType: number, option: BaseOption, props: ItemProps): ReactNode {
    if (!(option instanceof CheckableOption)) return super.getOptionItemByViewType(viewType, option, props);
    return <RingOptionItem {...props} option={option} />;
  }
}
