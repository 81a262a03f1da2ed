import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ParentGuardConfig } from '@/domain/parentRules/ParentGuardConfig';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { TextField } from '@/widgets/basic/TextField';

const LONGEST_MESSAGE = 18;

interface FindDeviceEvents {
  onlockTipSwitch: [isOn: boolean];
  ondeviceWarningSwitch: [isOn: boolean];
  /** The parent has ended the writing. */
  onTextRemind: [];
  /** The message was pressed while the device shows it. */
  onTips: [];
  onReloadPress: [];
}

interface FindDeviceState {
  lockTip: boolean;
  lockTipInfo: string;
  deviceWarning: boolean;
  status: LoadedStatus;
}

export class FindDeviceView extends BasePageView<object, FindDeviceEvents, FindDeviceState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('找回设备');
  override hasIPhoneXBottom = true;
  override state: FindDeviceState = { lockTip: false, lockTipInfo: '', deviceWarning: false, status: 'loading' };

  private sentMessage = '';

  /** The message, when the parent has changed it and the device doesn't have it yet. */
  get draft(): string | undefined {
    const { lockTipInfo } = this.state;
    return lockTipInfo === this.sentMessage ? undefined : lockTipInfo;
  }

  reloadData({ value, status }: Loaded<ParentGuardConfig>): void {
    this.setState({ status });
    if (!value) return;
    const { lockTip, deviceWarning, lockTipInfo } = value;
    const before = this.sentMessage;
    this.sentMessage = lockTipInfo;
    // What the parent is writing stays, whatever the other one has written meanwhile.
    this.setState(({ lockTipInfo: text }) => ({
      lockTip,
      deviceWarning,
      lockTipInfo: text === before ? lockTipInfo : text,
    }));
  }

  private renderMessage(): ReactNode {
    const { lockTip, lockTipInfo } = this.state;
    return (
      <View style={styles.message}>
        <TextField
          accessibilityLabel="提示信息"
          multiline
          editable={!lockTip}
          maxLength={LONGEST_MESSAGE}
          placeholder="请输入提示信息"
          style={styles.input}
          value={lockTipInfo}
          onChangeText={(text) => this.setState({ lockTipInfo: text })}
          onBlur={() => this.emit('onTextRemind')}
        />
        {lockTip && (
          <Button
            accessibilityLabel="修改提示信息"
            style={StyleSheet.absoluteFill}
            onPress={() => this.emit('onTips')}
          />
        )}
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { lockTip, deviceWarning, status } = this.state;
    return (
      <Page status={status} onReloadPress={() => this.emit('onReloadPress')}>
        <Card>
          <Row
            title="设备锁机"
            lines="设备锁机后可显示填写的信息"
            isOn={lockTip}
            onSwitch={(isOn) => this.emit('onlockTipSwitch', isOn)}
          />
          {this.renderMessage()}
        </Card>
        <Card>
          <Row
            title="发出警告"
            lines="发出最大音量的警告声"
            isOn={deviceWarning}
            onSwitch={(isOn) => this.emit('ondeviceWarningSwitch', isOn)}
          />
        </Card>
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  message: {
    margin: ViewProps.SPACE,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.COLOR_BG,
    overflow: 'hidden',
  },
  input: { ...ViewProps.TEXT_BODY, minHeight: 72, padding: 12 },
});
