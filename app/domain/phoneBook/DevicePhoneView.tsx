import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DApplication, type Loaded, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { FamilySettings } from '../parentRules/FamilySettings';
import type { DevicePhoneInfo } from './phoneBookCalls';

type SwitchName = 'disableCall' | 'disableStrangeCall' | 'disableCallStranger';

/** The new value of one switch. */
export type PhoneSwitch = Partial<Pick<FamilySettings, SwitchName>>;

interface DevicePhoneEvents {
  onSwitchRefuseStrangers: [change: PhoneSwitch];
  onPressMakeCall: [number: string];
  onPressUpPhone: [number: string, shortNumber: string];
  onPressEmergencyContact: [];
  onphoneBook: [];
  onphoneRecord: [];
  onReloadPress: [];
}

interface DevicePhoneState {
  phone: Loaded<DevicePhoneInfo>;
  settings: Loaded<FamilySettings>;
}

export class DevicePhoneView extends StatePageView<{ hasBooks: boolean }, DevicePhoneEvents, DevicePhoneState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('电话');
  override hasIPhoneXBottom = true;
  override state: DevicePhoneState = { phone: { status: 'loading' }, settings: { status: 'loading' } };

  private renderDevice({ name, avatarUrl, phoneNumber = '', shortPhoneNumber = '' }: DevicePhoneInfo): ReactNode {
    return (
      <Card>
        <Button style={styles.device} onPress={() => this.emit('onPressUpPhone', phoneNumber, shortPhoneNumber)}>
          <ImageView
            source={avatarUrl ? { uri: avatarUrl } : G_IMAGE('contacts_default_avatar.png')}
            style={styles.picture}
          />
          <View style={styles.texts}>
            <Text numberOfLines={1} ellipsizeMode="middle" style={ViewProps.TEXT_TITLE}>
              {name}
            </Text>
            <Text style={ViewProps.TEXT_BODY}>{phoneNumber || '未设置手机号'}</Text>
            <Text style={ViewProps.TEXT_NOTE}>{shortPhoneNumber ? `亲情号：${shortPhoneNumber}` : '未设置亲情号'}</Text>
          </View>
          <Text style={styles.action}>{phoneNumber ? '修改' : '添加号码'}</Text>
          <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
        </Button>
      </Card>
    );
  }

  private renderSwitch(name: SwitchName, title: string, lines: string[] = []): ReactNode {
    const settings = this.state.settings.value;
    const isOff = name !== 'disableCall' && settings?.disableCall;
    return (
      <View style={isOff && styles.off}>
        <Row
          title={title}
          lines={lines}
          isOn={settings && !settings[name]}
          onSwitch={(isOn) => {
            if (isOff) DApplication.showToast('电话功能已关闭，请先开启电话功能开关再操作');
            else this.emit('onSwitchRefuseStrangers', { [name]: !isOn });
          }}
        />
      </View>
    );
  }

  private renderSettings(): ReactNode {
    const { value, status } = this.state.settings;
    const emergency = value && (value.emergencyContactCnt ? '已设置' : '未设置');
    return (
      <>
        <SectionTitle title="电话设置" />
        {status === 'failed' && <NotLoaded text="电话设置没有加载出来" onPress={() => this.emit('onReloadPress')} />}
        <Card>
          {this.renderSwitch('disableCall', '电话功能')}
          {this.renderSwitch('disableStrangeCall', '接听陌生号码来电', [
            '关闭开关，Memoro只能接听通讯录的联系人，陌生来电会拦截',
          ])}
          {this.renderSwitch('disableCallStranger', '拨打陌生号码', [
            '关闭开关，Memoro不能拨打陌生号码',
            '所有的拨打记录会保留在app查看',
          ])}
        </Card>
        <Card>
          <Row
            title="拨打紧急电话"
            lines="设备禁用时段，可以一键拨打通讯录指定联系人"
            value={emergency}
            onPress={() => this.emit('onPressEmergencyContact')}
          />
          {this.props.args.hasBooks && (
            <>
              <Row title="通讯录" onPress={() => this.emit('onphoneBook')} />
              <Row title="通讯记录" onPress={() => this.emit('onphoneRecord')} />
            </>
          )}
        </Card>
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { value: phone, status } = this.state.phone;
    const call = (): void => this.emit('onPressMakeCall', phone?.shortPhoneNumber || phone?.phoneNumber || '');
    return (
      <Page
        status={status}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={
          <BottomBar>
            <NButton text="一键拨打" onPress={call} />
          </BottomBar>
        }
      >
        {phone && this.renderDevice(phone)}
        {this.renderSettings()}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  device: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: ViewProps.SPACE },
  picture: { width: 56, height: 56, borderRadius: 28 },
  texts: { flex: 1, gap: 2 },
  action: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_MAIN },
  arrow: { width: 8, height: 11 },
  off: { opacity: 0.6 },
});
