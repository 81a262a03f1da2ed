/*
 * Draws the editor in three forms: a new network with its fields open, a saved one where only the
 * password can be changed, and the one in use, which is just shown. What is typed lives in the
 * state and is compared with `first` to tell whether there is something to lose. `save` turns the
 * state into the data for the device and emits it with the password, which the controller checks
 * for its length.
 */
import type { ReactNode } from 'react';
import { BasePageView, DApplication, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { InputRow } from '@/widgets/basic/InputRow';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { type NetworkChange, type SavedNetwork, SECURITY_NAMES } from '../SavedNetwork';

interface WifiEditorArgs {
  isNew: boolean;
  network?: SavedNetwork;
  /** The network that the device has joined can only be looked at. */
  isEditable: boolean;
}

interface WifiEditorEvents {
  onSecurity: [];
  onPressSave: [network: NetworkChange, password: string];
}

interface WifiEditorState {
  ssid: string;
  password: string;
  /** A place in the names of the kinds of security. */
  security: string;
}

/**
 * Places in `SECURITY_NAMES`, kept as text: '0' is 无, a network without a password, and '2' is
 * WPA/WPA2 PSK.
 */
const OPEN = '0';
const USUAL = '2';

export class AddNewWifiView extends BasePageView<WifiEditorArgs, WifiEditorEvents, WifiEditorState> {
  override navBarOptions = this.props.args.isNew
    ? ViewProps.NAVBAR_STYLE('新增网络')
    : ViewProps.NAVBAR_STYLE('修改网络', this.props.args.isEditable ? '删除' : undefined);
  override hasIPhoneXBottom = true;
  /**
   * The values that the page opened with. The device may send security as a number or as text, so
   * it is made text here: 0 and '0' both have to equal `OPEN`.
   */
  private readonly first: WifiEditorState = {
    ssid: this.props.args.network?.ssid ?? '',
    password: this.props.args.network?.password ?? '',
    security: String(this.props.args.network?.security ?? USUAL),
  };
  /**
   * Has to stand below `first`, as fields are set in order. Both are one object at the start;
   * `setState` puts a new one in its place, so `first` keeps the old values as long as the state
   * is not changed directly.
   */
  override state = this.first;

  get isChanged(): boolean {
    return this.state.ssid !== this.first.ssid || this.state.password !== this.first.password;
  }

  private readonly save = (): void => {
    const { isNew, network } = this.props.args;
    const { password, security } = this.state;
    // Some keyboards put a blank behind a word. The names that the device has stay as they are.
    const ssid = isNew ? this.state.ssid.trim() : this.state.ssid;
    // A new name of nothing but blanks is empty after the trim and stops here as well.
    if (!ssid) {
      DApplication.showToast('请输入Wifi名称');
      return;
    }
    // Leaves the password out altogether for an open network, even if one was typed before the
    // kind was chosen.
    const secret = security === OPEN ? {} : { password };
    // A new network takes its security along, a saved one its id, or 0 if the device gave none.
    // Typing 'Cafe ' and '1234567' for a new one gives the name 'Cafe', that password and security
    // '2'.
    const change = isNew ? { ...secret, ssid, security } : { ...secret, ssid, id: network?.id ?? 0 };
    this.emit('onPressSave', change, secret.password ?? '');
  };

  private renderSave(): ReactNode {
    return (
      <BottomBar>
        <NButton text={this.props.args.isNew ? '新增WIFI' : '保存'} onPress={this.save} />
      </BottomBar>
    );
  }

  override renderChildren(): ReactNode {
    const { isNew, isEditable } = this.props.args;
    const { ssid, password, security } = this.state;
    return (
      <Page bottom={isEditable && this.renderSave()}>
        <Card>
          <InputRow
            title="WIFI名称"
            placeholder="填写名称"
            autoCapitalize="none"
            editable={isNew}
            value={ssid}
            onChangeText={(text) => this.setState({ ssid: text })}
          />
          <Row
            title="安全类型"
            value={SECURITY_NAMES[Number(security)] ?? SECURITY_NAMES[0]}
            onPress={isNew ? () => this.emit('onSecurity') : undefined}
          />
          {security !== OPEN && (
            <InputRow
              title="密码"
              placeholder="请输入wifi密码"
              isVerbatim
              editable={isEditable}
              value={password}
              onChangeText={(text) => this.setState({ password: text })}
            />
          )}
        </Card>
      </Page>
    );
  }
}
