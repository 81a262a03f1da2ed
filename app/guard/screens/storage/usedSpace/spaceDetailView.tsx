/*
 * A page with a navigation bar and no content of its own.
 */
import { BasePageView, ViewProps } from '@/framework';

export class spaceDetailView extends BasePageView {
  override navBarOptions = ViewProps.NAVBAR_STYLE('spaceDetail');
}
