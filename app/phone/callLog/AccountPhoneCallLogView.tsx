import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DeviceCallLogEntity, DeviceSMSEntity } from '@/domain/devicePhone/DeviceCallLogEntity';
import { type Loaded, Text, Utils, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { Notice } from '@/widgets/basic/Notice';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { TabView } from '@/widgets/tabs/TabView';
import { describeCall } from './describeCall';

const TABS = ['通话记录', '短信记录'];

interface CallLogEvents {
  onChangeTab: [tab: number];
  onPressAddContacts: [phoneNumber: string];
  onReloadPress: [tab: number];
}

interface CallLogState {
  calls: Loaded<DeviceCallLogEntity[]>;
  messages: Loaded<DeviceSMSEntity[]>;
}

export class AccountPhoneCallLogView extends StatePageView<
  { firstTab: number; isMax: boolean },
  CallLogEvents,
  CallLogState
> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('通讯记录'), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  override state: CallLogState = { calls: { status: 'loading' }, messages: { status: 'loading' } };

  private readonly renderCall = (call: DeviceCallLogEntity): ReactNode => {
    const { name, phoneNumber, state, updated } = call;
    const { title, detail } = describeCall(call);
    return (
      <View style={styles.row}>
        <View style={styles.sign}>
          {state === 'called' && <ImageView source={G_IMAGE('icon_phone_dial_out.png')} style={styles.dialled} />}
        </View>
        <View style={styles.texts}>
          <Text
            numberOfLines={1}
            ellipsizeMode="middle"
            style={[ViewProps.TEXT_TITLE, state === 'missed' && styles.missed]}
          >
            {title}
          </Text>
          {detail !== '' && <Text style={ViewProps.TEXT_NOTE}>{detail}</Text>}
        </View>
        <Text style={ViewProps.TEXT_SMALL}>{Utils.formatMomentDates(updated)}</Text>
        {name === '' && (
          <Button
            accessibilityLabel={`添加${phoneNumber}`}
            onPress={() => this.emit('onPressAddContacts', phoneNumber)}
          >
            <ImageView source={G_IMAGE('icon_topic_add_idea_2.png')} style={styles.add} />
          </Button>
        )}
      </View>
    );
  };

  private readonly renderMessage = (message: DeviceSMSEntity): ReactNode => (
    <View style={styles.message}>
      <View style={styles.sender}>
        <Text numberOfLines={1} ellipsizeMode="middle" style={styles.senderName}>
          {message.name || message.phoneNumber}
        </Text>
        <Text style={ViewProps.TEXT_SMALL}>{Utils.formatMomentDates(message.created)}</Text>
      </View>
      <Text style={ViewProps.TEXT_BODY}>{message.text}</Text>
    </View>
  );

  private renderList<Item>(
    tab: number,
    { value: rows = [], status }: Loaded<Item[]>,
    renderRow: (row: Item) => ReactNode,
  ): ReactNode {
    const notice = this.props.args.isMax
      ? '家长与Memoro均可查阅收到的短信内容'
      : '家长代收所有短信，设备不接收短信消息';
    return (
      <Page isFixed style={styles.page} status={status} onReloadPress={() => this.emit('onReloadPress', tab)}>
        <PListView
          data={rows}
          ListHeaderComponent={
            <>
              {tab === 1 && <Notice text={notice} />}
              <SectionTitle title={`近30天${TABS[tab] ?? ''}`} />
            </>
          }
          renderEmptyView={() => <Empty text={tab === 1 ? '没有短信记录哦~' : '没有找到通话记录哦~'} />}
          renderItem={({ item, index }) => (
            <View style={[styles.part, index === 0 && styles.top, index === rows.length - 1 && styles.bottom]}>
              {renderRow(item)}
            </View>
          )}
        />
      </Page>
    );
  }

  override renderChildren(): ReactNode {
    const { calls, messages } = this.state;
    return (
      <View style={ViewProps.CONTAINER_NORMAL_STYLE}>
        <TabView
          tabs={TABS}
          initialPage={this.props.args.firstTab}
          tabbarProps={{ averageTab: true }}
          onChangeTab={(_from, to) => this.emit('onChangeTab', to)}
          renderScene={({ index }) =>
            index === 1 ? this.renderList(1, messages, this.renderMessage) : this.renderList(0, calls, this.renderCall)
          }
        />
      </View>
    );
  }
}

const LINE = { borderBottomWidth: BORDER_SIZE_1, borderBottomColor: ViewProps.COLOR_SPLIT } as const;

const styles = StyleSheet.create({
  page: { marginTop: 0 },
  row: {
    ...LINE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 62,
    paddingVertical: 10,
    paddingRight: ViewProps.SPACE,
  },
  sign: { width: 30, alignItems: 'flex-end' },
  dialled: { width: 14, height: 14 },
  texts: { flex: 1, gap: 2 },
  missed: { color: ViewProps.COLOR_WARNING },
  add: { width: 22, height: 22 },
  message: { ...LINE, gap: 6, padding: ViewProps.SPACE },
  sender: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  senderName: { ...ViewProps.TEXT_TITLE, flex: 1, fontWeight: 'bold' },
  // All rows lie on one card.
  part: { marginHorizontal: ViewProps.SPACE, backgroundColor: ViewProps.BG_COLOR_2, overflow: 'hidden' },
  top: { marginTop: ViewProps.SPACE, borderTopLeftRadius: ViewProps.CORNER, borderTopRightRadius: ViewProps.CORNER },
  bottom: { borderBottomLeftRadius: ViewProps.CORNER, borderBottomRightRadius: ViewProps.CORNER },
});
