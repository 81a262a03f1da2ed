/*
 * Draws options of the card's view type as picture cards and leaves the others to the base class.
 */
import type { ReactNode } from 'react';
import type { BaseOption } from '../../../options/BaseOption';
import type { JumpOption } from '../../../options/JumpOption';
import { BaseSettingView, type ItemProps } from '../../../page/BaseSettingView';
import { VisionJumpOptionItem } from './VisionJumpOptionItem';

/**
 * The controller puts this number on its rows; both sides have to use the same constant.
 */
export const VIEW_TYPE_JUMP = 1;

export class SettingVisionView extends BaseSettingView {
  protected override getOptionItemByViewType(viewType: number, option: BaseOption, props: ItemProps): ReactNode {
    if (viewType !== VIEW_TYPE_JUMP) return super.getOptionItemByViewType(viewType, option, props);
    // The cast holds as long as only jump options are given this view type.
    return <VisionJumpOptionItem {...props} option={option as JumpOption} />;
  }
}
