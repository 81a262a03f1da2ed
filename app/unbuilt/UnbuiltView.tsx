/*
 * Shows a fixed notice in place of a screen, under the name of its route.
 */
import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { GroupErrorMakView } from '@/widgets/basic/GroupErrorMakView';

export class UnbuiltView extends BasePageView<{ routeName: string }> {
  /**
   * Set once when the view is created; a later `routeName` wouldn't change it.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.routeName);

  override renderChildren(): ReactNode {
    return <GroupErrorMakView title="这个页面还没有做好 (not built yet)" style={ViewProps.CONTAINER_NORMAL_STYLE} />;
  }
}
