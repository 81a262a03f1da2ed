/*
 * Draws one switch per option and reports a press by the option's index. It doesn't flip the
 * switch itself: the row changes when the controller calls reloadData with the new setting.
 */
import type { ReactNode } from 'react';
import type { ExtraSetting } from '@/domain/deviceApps/DeviceApp';
import { BasePageView, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';

type Options = NonNullable<ExtraSetting['options']>;

export class DeviceAppRecommendShieldView extends BasePageView<
  object,
  { onSwitchOption: [index: number] },
  { options: Options }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('推荐屏蔽');
  override hasIPhoneXBottom = true;
  override state: { options: Options } = { options: [] };

  /**
   * A setting without options empties the list, so rows of the former one don't stay.
   */
  reloadData({ options }: ExtraSetting): void {
    this.setState({ options: options ?? [] });
  }

  override renderChildren(): ReactNode {
    return (
      <Page>
        {this.state.options.map(({ name, chosen = false }, index) => (
          <Card key={index}>
            <Row title={name} isOn={chosen} onSwitch={() => this.emit('onSwitchOption', index)} />
          </Card>
        ))}
      </Page>
    );
  }
}
