/*
 * Puts a fixed title into the navigation bar and leaves the rest to `BasePageView`.
 */
import { BasePageView, ViewProps } from '@/framework';

export class CommonAdView extends BasePageView {
  override navBarOptions = ViewProps.NAVBAR_STYLE('广告落地页');
}
