import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DeviceAppDetail, ExtraSetting, LimitChoice, LimitStatus } from '@/domain/deviceApps/DeviceApp';
import { formatRest } from '@/domain/deviceSettings/lengthTexts';
import { Text, ViewProps } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { Tabbar } from '@/widgets/tabs/Tabbar';
import { AppIcon } from '../AppIcon';
import { APP_DETAILS_TABS, nameOfLimit } from '../limits';

interface DetailsEvents {
  onPressItem: [status: LimitStatus, durationLimit?: number];
  onSwitchsingleOption: [setting: ExtraSetting];
  onSwitchmultiOption: [setting: ExtraSetting];
  onPressToAplication: [jump: JumpRecord];
  onChangeTab: [from: number, to: number];
  onReloadPress: [];
}

interface DetailsState {
  data?: DeviceAppDetail;
  status: LoadedStatus;
  tab: number;
}

const { USE_DETAILS, APP_SETTING } = APP_DETAILS_TABS;
const NET_DISK = '百度网盘';
const NET_DISK_FILES: PageJump = { code: 'BaiduNetHome', params: { initialPage: 0 } };

/** The hours and minutes of a text such as "3小时20分钟". */
function splitDuration(text: string): [hours: string, minutes: string] {
  const [hours, rest] = text.includes('小时') ? text.split('小时') : ['0', text];
  return [hours || '0', rest?.split('分钟')[0] || '0'];
}

const describeLimit = ({ status, chosen, durationLimit = 0 }: LimitChoice): string | undefined => {
  if (status !== 'DURATION_LIMIT' || !chosen) return undefined;
  return durationLimit < 0 ? '0分钟' : formatRest(durationLimit);
};

export class DeviceAppDetailsView extends StatePageView<{ durationLimit: number }, DetailsEvents, DetailsState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('应用详情');
  override hasIPhoneXBottom = true;
  override state: DetailsState = { status: 'loading', tab: 0 };

  /** Without a daily time nobody counts how long the app is used. */
  readonly tabs = this.props.args.durationLimit ? [USE_DETAILS, APP_SETTING] : [APP_SETTING];

  private renderHeader({ iconUrl, apkName }: DeviceAppDetail): ReactNode {
    return (
      <Card isPadded style={styles.header}>
        <AppIcon isSquare iconUrl={iconUrl} size={70} />
        <Text numberOfLines={2} style={styles.name}>
          {apkName}
        </Text>
        {apkName === NET_DISK && (
          <Button style={styles.link} onPress={() => this.emit('onPressToAplication', NET_DISK_FILES)}>
            <Text style={ViewProps.TEXT_NOTE}>进入应用</Text>
            <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
          </Button>
        )}
      </Card>
    );
  }

  private renderUse({ countDays, useDuration, dayStatistics }: DeviceAppDetail): ReactNode {
    const [hours, minutes] = splitDuration(useDuration);
    return (
      <Card isPadded>
        <Text style={ViewProps.TEXT_NOTE}>{countDays}</Text>
        <Text style={styles.use}>
          <Text style={styles.number}>{hours}</Text>
          {' 小时 '}
          <Text style={styles.number}>{minutes}</Text>
          分钟
        </Text>
        <View style={styles.days}>
          {dayStatistics.map(({ date, dateDuration }, index) => (
            <View key={index} style={styles.day}>
              <View style={styles.line}>
                <View style={[styles.dot, index === 0 && styles.today]} />
                {index < dayStatistics.length - 1 && <View style={styles.dots} />}
              </View>
              <Text style={styles.date}>{date}</Text>
              <Text style={ViewProps.TEXT_BODY}>{dateDuration}</Text>
            </View>
          ))}
        </View>
      </Card>
    );
  }

  private renderSetting(setting: ExtraSetting, index: number): ReactNode {
    const { type, name, info, boolValue = false } = setting;
    return (
      <Card key={index}>
        {type === 'bool' ? (
          <Row title={name} lines={info} isOn={boolValue} onSwitch={() => this.emit('onSwitchsingleOption', setting)} />
        ) : (
          <Row title={name} lines={info} onPress={() => this.emit('onSwitchmultiOption', setting)} />
        )}
      </Card>
    );
  }

  private renderSettings({ useLimitOptions, extraSettingList }: DeviceAppDetail): ReactNode {
    return (
      <>
        <SectionTitle title="守护设置" />
        <Card>
          {useLimitOptions.map((choice) => {
            const { status, statusName, chosen = false, durationLimit } = choice;
            return (
              <Row
                key={status}
                title={statusName ?? nameOfLimit(status)}
                value={describeLimit(choice)}
                isChecked={chosen}
                onPress={() => this.emit('onPressItem', status, durationLimit)}
              />
            );
          })}
        </Card>
        {extraSettingList.length > 0 && <SectionTitle title="应用设置" />}
        {extraSettingList.map((setting, index) => this.renderSetting(setting, index))}
      </>
    );
  }

  private readonly changeTab = (to: number): void => {
    const { tab: from } = this.state;
    if (from === to) return;
    this.setState({ tab: to });
    this.emit('onChangeTab', from, to);
  };

  override renderChildren(): ReactNode {
    const { data, status, tab } = this.state;
    return (
      <Page status={status} onReloadPress={() => this.emit('onReloadPress')}>
        {data && this.renderHeader(data)}
        {this.tabs.length > 1 && (
          <View style={styles.tabs}>
            <Tabbar
              averageTab
              tabs={[...this.tabs]}
              activeTab={tab}
              tabNameConvert={({ name }) => name}
              goToPage={this.changeTab}
            />
          </View>
        )}
        {data && (this.tabs[tab] === USE_DETAILS ? this.renderUse(data) : this.renderSettings(data))}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 100 },
  name: { ...ViewProps.TEXT_HEADING, flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 40 },
  arrow: { width: 8, height: 11 },
  tabs: { marginTop: ViewProps.SPACE },
  use: { ...ViewProps.TEXT_TITLE, lineHeight: 40 },
  number: { fontSize: 30, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  days: { marginTop: ViewProps.SPACE },
  day: { flexDirection: 'row', alignItems: 'center', height: 44 },
  line: { width: 24, height: 44, alignItems: 'center' },
  dot: { width: 8, height: 8, marginTop: 18, borderRadius: 4, backgroundColor: ViewProps.COLOR_WEAK_TEXT },
  today: { backgroundColor: ViewProps.COLOR_MAIN },
  dots: {
    position: 'absolute',
    top: 28,
    height: 32,
    borderLeftWidth: 1,
    borderStyle: 'dashed',
    borderColor: ViewProps.COLOR_WEAK_TEXT,
  },
  date: { ...ViewProps.TEXT_BODY, flex: 1 },
});
