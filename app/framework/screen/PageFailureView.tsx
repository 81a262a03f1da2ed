import type { ReactNode } from 'react';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ViewProps } from '../style/ViewProps';
import { BasePageView } from './BasePageView';

/** Shown when a screen failed before it had a page of its own. */
export class PageFailureView extends BasePageView<object, { onReloadPress: [] }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('');

  override renderChildren(): ReactNode {
    return <GroupNetErrorView title="页面打开失败" onReloadPress={() => this.emit('onReloadPress')} />;
  }
}
