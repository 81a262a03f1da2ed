/*
 * Draws one row for each entry of `SPACE_KINDS`, with the size that the state holds under the same
 * type. A press hands over the whole entry, so the controller has the title and the timeout text
 * at hand.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { StorageSpaceInfo } from '../../../records/deviceStorage';
import { SPACE_KINDS, type SpaceKind } from './kinds';

export class spaceUsedView extends StatePageView<
  object,
  { onPressClean: [kind: SpaceKind] },
  Partial<StorageSpaceInfo>
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('已使用空间');
  override hasIPhoneXBottom = true;
  /**
   * Empty until sizes come; a kind without one still has its row, with no value, and can be
   * pressed.
   */
  override state: Partial<StorageSpaceInfo> = {};

  override renderChildren(): ReactNode {
    return (
      <Page>
        <SectionTitle title="已使用" />
        <Card>
          {SPACE_KINDS.map((kind) => (
            <Row
              key={kind.type}
              title={kind.title}
              value={this.state[kind.type]}
              onPress={() => this.emit('onPressClean', kind)}
            />
          ))}
        </Card>
      </Page>
    );
  }
}
