/*
 * Draws each DialCollectionOption with the round cover item and leaves other options to the base
 * view. The option's class decides, not its viewType.
 */
import type { ReactNode } from 'react';
import type { BaseOption } from '../../../options/BaseOption';
import { BaseSettingView, type ItemProps } from '../../../page/BaseSettingView';
import { DialCollectionItem, DialCollectionOption } from './DialCollectionOption';

export class SettingDialCollectionSelectorView extends BaseSettingView {
  protected override getOptionItemByViewType(viewType: number, option: BaseOption, props: ItemProps): ReactNode {
    if (option instanceof DialCollectionOption) return <DialCollectionItem {...props} option={option} />;
    return super.getOptionItemByViewType(viewType, option, props);
  }
}
