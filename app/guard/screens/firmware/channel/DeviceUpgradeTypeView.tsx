/*
 * Shows one card per firmware channel and marks the one in use. The page changes nothing by
 * itself: a press is emitted with its channel for the controller to judge.
 */
import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import type { FirmwareChannel, UpgradeSetting } from '../../../records/Firmware';

export class DeviceUpgradeTypeView extends BasePageView<
  { setting: UpgradeSetting },
  { onPressItem: [channel: FirmwareChannel] }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('版本类型');
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    // The mark follows the setting the page was opened with, so a press doesn't move it, not even
    // while the question is open. A versionType that no channel has leaves every card unmarked.
    const { versionType, aisles } = this.props.args.setting;
    return (
      <Page>
        {aisles.map((channel) => (
          <Card key={channel.versionType}>
            <Row
              title={channel.title}
              lines={channel.info}
              isChecked={channel.versionType === versionType}
              onPress={() => this.emit('onPressItem', channel)}
            />
          </Card>
        ))}
      </Page>
    );
  }
}
