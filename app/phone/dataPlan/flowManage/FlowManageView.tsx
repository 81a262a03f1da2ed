import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Loaded, Text, Utils, ViewProps } from '@/framework';
import { serverTime } from '@/framework/utils/zones';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { SizeImage } from '@/widgets/common/SizeImage';
import { LoadingPicture } from '@/widgets/lists/LoadingView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { MonthUsage } from '../DataPlanApi';
import type { DataPlanEntity, OperatorEntity } from '../DataPlanEntity';

interface FlowManageEvents {
  onPressRenew: [guideArticleId: number];
  onPreesRealNameAuthentication: [operator: OperatorEntity];
  onPressDate: [];
  onReloadPress: [];
  onReloadUsage: [];
}

interface FlowManageState {
  plan: Loaded<DataPlanEntity>;
  usage: Loaded<MonthUsage[]>;
  usageYear: number;
}

export class FlowManageView extends StatePageView<object, FlowManageEvents, FlowManageState> {
  override navBarOptions = {
    ...ViewProps.NAVBAR_STYLE('Velko王卡'),
    style: { borderBottomWidth: 0 },
    rightTitleStyle: { fontSize: 14, color: ViewProps.COLOR_WARNING },
  };
  override hasIPhoneXBottom = true;
  override state: FlowManageState = {
    plan: { status: 'loading' },
    usage: { status: 'loading' },
    usageYear: serverTime().getFullYear(),
  };

  setNavBarTitleRight(show: boolean): void {
    this.setNavBarRight(show ? '开通状态' : undefined);
  }

  private renderDevice(plan: DataPlanEntity): ReactNode {
    const { deviceIcon, deviceName, deviceId, endDate, guideArticleId } = plan;
    const end = plan.isRunning ? `${Utils.formatDateString(endDate, 'yyyy年mm月dd日')}到期` : '已到期';
    return (
      <Card style={styles.device}>
        <ImageView source={{ uri: deviceIcon }} style={styles.picture} />
        <View style={styles.texts}>
          <Text style={ViewProps.TEXT_HEADING}>{deviceName}</Text>
          <Text style={ViewProps.TEXT_NOTE}>{`ID:${deviceId}`}</Text>
          <Text style={ViewProps.TEXT_NOTE}>{end}</Text>
        </View>
        <NButton
          isSmall
          text="续费"
          rightImage={<ImageView source={G_IMAGE('arrow_white.png')} style={styles.onwards} />}
          onPress={() => this.emit('onPressRenew', guideArticleId)}
        />
      </Card>
    );
  }

  private readonly renderOperator = (operator: OperatorEntity): ReactNode => (
    <Card
      key={operator.code}
      isInset
      style={styles.tile}
      onPress={() => this.emit('onPreesRealNameAuthentication', operator)}
    >
      <ImageView source={{ uri: operator.iconUrl }} style={styles.logo} />
      <Text style={ViewProps.TEXT_TITLE}>{operator.name}</Text>
      {operator.isAuth ? (
        <Text style={ViewProps.TEXT_NOTE}>已实名认证</Text>
      ) : (
        <View style={styles.link}>
          <Text style={[ViewProps.TEXT_NOTE, styles.open]}>去实名认证</Text>
          <ImageView source={G_IMAGE('arrow_yellow.png')} style={styles.arrow} />
        </View>
      )}
    </Card>
  );

  private renderUsage(): ReactNode {
    const { usage, usageYear } = this.state;
    const { value: months = [], status } = usage;
    return (
      <Card style={styles.usage}>
        <SectionTitle
          title="已使用流量"
          icon="icon_group_tool_calendar.png"
          action={String(usageYear)}
          onPress={() => this.emit('onPressDate')}
        />
        {status === 'loading' && <LoadingPicture />}
        {status === 'failed' && <NotLoaded text="流量没有加载出来" onPress={() => this.emit('onReloadUsage')} />}
        {status === 'ready' && months.length === 0 && <Empty text="还没有数据哦！" />}
        <View style={[styles.tiles, styles.months]}>
          {months.map(({ month, dataUsage, unit }) => (
            <Card key={month} isInset style={[styles.tile, styles.month]}>
              <Text style={ViewProps.TEXT_NOTE}>{`${month}月`}</Text>
              <Text style={ViewProps.TEXT_SMALL}>
                <Text style={styles.amount}>{dataUsage}</Text>
                {unit}
              </Text>
            </Card>
          ))}
        </View>
      </Card>
    );
  }

  private renderPlan(plan: DataPlanEntity): ReactNode {
    return (
      <>
        {this.renderDevice(plan)}
        {plan.rightsImgUrl !== '' && (
          <View style={styles.rights}>
            <SizeImage source={{ uri: plan.rightsImgUrl }} limitWidth={G_WIN_WIDTH - 2 * ViewProps.SPACE} />
          </View>
        )}
        <View style={[styles.tiles, styles.operators]}>{plan.authOperators.map(this.renderOperator)}</View>
        {this.renderUsage()}
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { value, status } = this.state.plan;
    return (
      <Page status={status} onReloadPress={() => this.emit('onReloadPress')}>
        {value && this.renderPlan(value)}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  device: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: ViewProps.SPACE },
  picture: { width: 60, height: 60, borderRadius: 30 },
  texts: { flex: 1, gap: 2 },
  rights: {
    marginTop: ViewProps.SPACE,
    marginHorizontal: ViewProps.SPACE,
    borderRadius: ViewProps.CORNER,
    overflow: 'hidden',
  },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  operators: { marginHorizontal: ViewProps.SPACE },
  tile: {
    width: '48%',
    alignItems: 'center',
    gap: 6,
    marginTop: ViewProps.SPACE,
    paddingVertical: ViewProps.SPACE,
  },
  logo: { width: 40, height: 40 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  open: { color: ViewProps.COLOR_MAIN },
  arrow: { width: 10, height: 10 },
  // The picture points back.
  onwards: { width: 10, height: 10, marginLeft: 2, transform: [{ rotate: '180deg' }] },
  usage: { paddingHorizontal: 0, paddingBottom: ViewProps.SPACE, marginBottom: ViewProps.SPACE },
  months: { paddingHorizontal: ViewProps.SPACE },
  month: { backgroundColor: ViewProps.COLOR_BG },
  amount: { fontSize: 24, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
