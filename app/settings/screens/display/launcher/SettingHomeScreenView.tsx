/*
 * Draws the home screen page like other settings pages, but puts a picture under the group of
 * modes. The picture follows the checked mode, and other kinds of options go to the base class
 * unchanged.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { Image } from '@/widgets/basic/Image';
import type { BaseOption } from '../../../options/BaseOption';
import { CheckableGroupOption } from '../../../options/CheckableGroupOption';
import { BaseSettingView, type ItemProps } from '../../../page/BaseSettingView';

const { Simple, Study } = SettingEnums.HomeScreenMode;

/**
 * The keys are text because the checked value is turned into text before the lookup.
 */
const FOOTERS = new Map([
  [String(Study), 'icon_home_screen_footer_study.png'],
  [String(Simple), 'icon_home_screen_footer_simple.png'],
] as const);

/** Under the modes it shows how the child finds its way in the chosen one. */
export class SettingHomeScreenView extends BaseSettingView {
  protected override getOptionItemByViewType(viewType: number, option: BaseOption, props: ItemProps): ReactNode {
    if (!(option instanceof CheckableGroupOption)) return super.getOptionItemByViewType(viewType, option, props);
    // Without a checked mode, or with one that has no entry in the map, `footer` is undefined and
    // the footer renders nothing.
    const footer = FOOTERS.get(String(option.getCheckedChild()?.value));
    const onRenderFooter = () =>
      footer && <Image source={G_IMAGE(footer) as number} contentFit="contain" style={styles.footer} />;
    // The footer comes after the spread, so it replaces one that `props` may bring along.
    return super.getOptionItemByViewType(viewType, option, { ...props, onRenderFooter });
  }
}

const styles = StyleSheet.create({
  footer: { width: '100%', height: G_DP(88), marginTop: G_DP(10) },
});
