/*
 * Draws the form for the home Wi-Fi and reports what the user types and presses; it decides
 * nothing about the network itself. A typed text is held in two forms: as typed in this state, for
 * the field to show, and as the listener has stored it in wifiInfo. The listener answers by
 * reloadData, which brings the two together without taking away a blank that is just being typed.
 * The password may be empty here, as the doubts about it are raised after the press on the right
 * button.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { TextField, type TextFieldHandle, type TextFieldProps } from '@/widgets/basic/TextField';
import { PairingButtonRow } from '../../widgets/PairingButtonRow';
import type { PhoneWifi } from './PhoneWifi';

interface ConfigWifiConnectArgs {
  wifiInfo: PhoneWifi;
}

/**
 * The texts go out exactly as typed, blanks included. Trimming is left to the listener, and
 * keepTyped counts on it.
 */
interface ConfigWifiConnectEvents {
  onSsidChange: [ssid: string];
  onPasswordChange: [password: string];
  onPressSetWifi: [];
  onPressNext: [];
  onPressPermission: [];
}

interface ConfigWifiConnectState {
  wifiInfo: PhoneWifi;
  /** As typed: a name may have blanks, and while it is typed it ends with one. */
  ssid: string;
  /**
   * Empty where wifiInfo has no password, because a controlled field needs a string.
   */
  password: string;
  /** What the phone's settings call the permission without which it doesn't tell its network. */
  missingPermission?: string;
}

/**
 * "Living " stays while "Living" is stored, or nobody could type "Living room". With "Guest"
 * stored instead, the stored name replaces the typed one.
 */
const keepTyped = (typed: string, stored: string): string => (typed.trim() === stored ? typed : stored);

export class ConfigWifiConnectView extends BasePageView<
  ConfigWifiConnectArgs,
  ConfigWifiConnectEvents,
  ConfigWifiConnectState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('Wi-Fi连接', undefined, undefined, {
    style: { borderBottomWidth: 0 },
  });
  override state: ConfigWifiConnectState = {
    wifiInfo: this.props.args.wifiInfo,
    ssid: this.props.args.wifiInfo.ssid,
    password: this.props.args.wifiInfo.password ?? '',
  };

  /**
   * Lets the name field's "next" key move the focus to the password.
   */
  private readonly passwordField = createRef<TextFieldHandle>();

  reloadData({ wifiInfo, ...others }: Pick<ConfigWifiConnectState, 'wifiInfo' | 'missingPermission'>): void {
    // The updater form gets the text that was queued just before. Compared with an older
    // this.state, "Living " would be lost: "Livin" doesn't match the stored "Living", which would
    // then win. A call without missingPermission leaves the hint as it is, while one that passes
    // it as undefined removes it.
    this.setState(({ ssid, password }) => ({
      ...others,
      wifiInfo,
      ssid: keepTyped(ssid, wifiInfo.ssid),
      password: keepTyped(password, wifiInfo.password ?? ''),
    }));
  }

  /**
   * The props come last in the field, so a caller can override the defaults. The label also serves
   * as the accessibility label, by which a screen reader names the field.
   */
  private renderField(label: string, props: TextFieldProps): ReactNode {
    return (
      <View>
        <Text style={styles.label}>{label}</Text>
        <TextField
          accessibilityLabel={label}
          autoCapitalize="none"
          placeholderTextColor={ViewProps.COLOR_SUBTITLE}
          style={styles.input}
          {...props}
        />
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { wifiInfo, ssid, password, missingPermission } = this.state;
    return (
      <Page
        bottom={
          <PairingButtonRow
            left={{
              title: wifiInfo.connected ? '选择其他Wi-Fi' : '手机连接Wi-Fi',
              onPress: () => this.emit('onPressSetWifi'),
            }}
            right={{ title: '下一步', disabled: !ssid.trim(), onPress: () => this.emit('onPressNext') }}
          />
        }
      >
        <Text style={styles.tip}>
          请正确填写当前环境中的Wi-Fi名称和密码，目前暂不支持5G频段的Wi-Fi，请使用2.4G频段的Wi-Fi
        </Text>
        <Card isPadded style={styles.fields}>
          {this.renderField('Wi-Fi名称', {
            value: ssid,
            placeholder: '请输入Wi-Fi名称',
            returnKeyType: 'next',
            onSubmitEditing: () => this.passwordField.current?.focus(),
            // The state is set here and not left to the listener's answer, which only knows the
            // trimmed text.
            onChangeText: (text) => {
              this.setState({ ssid: text });
              this.emit('onSsidChange', text);
            },
          })}
          {this.renderField('Wi-Fi密码', {
            ref: this.passwordField,
            isVerbatim: true,
            value: password,
            placeholder: '请输入Wi-Fi密码（无密码不用输入）',
            returnKeyType: 'done',
            onChangeText: (text) => {
              this.setState({ password: text });
              this.emit('onPasswordChange', text);
            },
          })}
        </Card>
        {missingPermission && (
          <Card>
            <Row
              title={`请在手机设置中允许Velko使用${missingPermission}，以自动填写Wi-Fi名称`}
              right={<NButton isBordered isSmall text="去设置" onPress={() => this.emit('onPressPermission')} />}
            />
          </Card>
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  tip: { ...ViewProps.TEXT_TITLE, marginTop: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE, fontWeight: 'bold' },
  fields: { gap: ViewProps.SPACE },
  label: { ...ViewProps.TEXT_BODY, marginBottom: ViewProps.SPACE_SMALL },
  input: {
    height: 50,
    paddingHorizontal: ViewProps.SPACE,
    borderRadius: ViewProps.CORNER_SMALL,
    fontSize: 16,
    backgroundColor: ViewProps.COLOR_BG,
  },
});
