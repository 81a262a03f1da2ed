import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import type { StorageSpaceInfo } from '../../../records/deviceStorage';
import { SPACE_KINDS, type SpaceKind } from './kinds';

export class spaceUsedView extends BasePageView<
  object,
  { onPressClean: [kind: SpaceKind] },
  Partial<StorageSpaceInfo>
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('已使用空间');
  override hasIPhoneXBottom = true;
  override state: Partial<StorageSpaceInfo> = {};

  reloadData(spaces: Partial<StorageSpaceInfo>): void {
    this.setState(spaces);
  }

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
