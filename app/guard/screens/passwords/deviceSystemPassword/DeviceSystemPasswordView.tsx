import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PatternLock } from '@/domain/parentRules/PatternLock';
import type { DevicePassword } from '@/domain/parentRules/ruleCalls';
import { Text, Utils, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { ValuePageView } from '@/widgets/pages/ValuePageView';

const PATTERN_SIZE = 260;

export class DeviceSystemPasswordView extends ValuePageView<DevicePassword> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('设备密码');
  override hasIPhoneXBottom = true;

  private renderPassword({ passcode, type }: DevicePassword): ReactNode {
    if (!passcode) return null;
    if (type === 'pt') return <PatternLock size={PATTERN_SIZE} value={passcode} disabled />;
    return <Text style={styles.password}>{passcode}</Text>;
  }

  private renderContent(known: DevicePassword): ReactNode {
    const reported = Utils.formatDateString(known.updated, 'yyyy年mm月dd日 HH:MM');
    return (
      <View style={styles.content}>
        <Text style={ViewProps.TEXT_HEADING}>{known.passcode ? '最后上报的设备密码' : '未设置密码'}</Text>
        <Text style={ViewProps.TEXT_NOTE}>修改密码请打开设备设置-安全进行修改</Text>
        <Text style={ViewProps.TEXT_NOTE}>不支持远程修改密码</Text>
        {this.renderPassword(known)}
        {reported !== '' && <Text style={ViewProps.TEXT_NOTE}>{`上报时间:${reported}`}</Text>}
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { value } = this.state;
    return <Page {...this.loading}>{value && this.renderContent(value)}</Page>;
  }
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 10, paddingTop: 40, paddingHorizontal: ViewProps.SPACE },
  password: { marginVertical: 24, fontSize: 40, fontWeight: 'bold', letterSpacing: 6, color: ViewProps.COLOR_TITLE },
});
