/*
 * Replaces the title of the navigation bar and leaves its other arguments alone.
 */
import { BaseSettingView, type NavBarArguments } from '../../../page/BaseSettingView';

export class SettingDemoView extends BaseSettingView {
  protected override initNavBar(navBar: NavBarArguments): NavBarArguments {
    return { ...navBar, title: '统一设置' };
  }
}
