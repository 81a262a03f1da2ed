/*
 * Puts a fixed title on the navigation bar and keeps its other arguments.
 */
import { BaseSettingView, type NavBarArguments } from '../../page/BaseSettingView';

export class BaseSettingDemoView extends BaseSettingView {
  protected override initNavBar(navBar: NavBarArguments): NavBarArguments {
    return { ...navBar, title: '声音设置' };
  }
}
