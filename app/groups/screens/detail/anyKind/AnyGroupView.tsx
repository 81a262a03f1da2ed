/*
 * Stands in while the kind of a group is being found, with a loading state or a failed one.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { PunchType } from '../../../GroupConsts';

export class AnyGroupView extends ValuePageView<PunchType> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('打卡');

  override renderChildren(): ReactNode {
    const { status } = this.state;
    // Success also shows as loading, since another page then takes this one's place.
    return <Page {...this.loading} status={status === 'failed' ? status : 'loading'} />;
  }
}
