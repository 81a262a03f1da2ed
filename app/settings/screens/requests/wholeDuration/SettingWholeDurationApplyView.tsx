/*
 * Draws the request and reports taps as events, without changing the time itself. The controller
 * takes the events and returns new state through reloadData. An open request shows a way to set
 * the time, plus buttons to refuse and agree; an answered one shows its tips and a disabled button
 * with the outcome.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatAllowance } from '@/domain/deviceSettings/lengthTexts';
import { Text, ViewProps } from '@/framework';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { splitSeconds } from '@/widgets/pickers/timeOfDay';
import type { ChildRequestEntity } from '../../../records/ChildRequestEntity';
import { DurationWheels } from './DurationWheels';

interface DurationApplyEvents {
  /**
   * Hours and minutes as the wheels give them; the controller joins them into seconds.
   */
  onTimeChanged: [hour: number, minutes: number];
  showTimeSelector: [];
  onDetails: [];
  onResponse: [isAgreed: boolean];
  onReloadPress: [];
}

interface DurationApplyState {
  request?: ChildRequestEntity;
  status: LoadedStatus;
  /** The time that agreeing grants. */
  seconds: number;
  /** It is all of today's time, not what is added to it. */
  isForWholeDay: boolean;
}

export class SettingWholeDurationApplyView extends StatePageView<object, DurationApplyEvents, DurationApplyState> {
  override hasIPhoneXBottom = true;
  override navBarOptions = ViewProps.NAVBAR_STYLE('申请使用', undefined, null, { style: { borderBottomWidth: 0 } });
  /**
   * The 0 seconds don't reach the screen, since the time is drawn only once there is a request,
   * and that arrives together with the real value.
   */
  override state: DurationApplyState = { status: 'loading', seconds: 0, isForWholeDay: false };

  override renderChildren(): ReactNode {
    // A request that has no status gets no bottom bar, and without a request the page body stays
    // empty.
    const { request, status } = this.state;
    return (
      <Page
        status={status}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={request?.status && this.renderBottomButton(request)}
      >
        {request && this.renderBaby(request)}
        {request && (request.isOpen ? this.renderTime() : this.renderApplyStatus(request))}
      </Page>
    );
  }

  private renderBaby({ babyIconUrl, babyName, deviceName }: ChildRequestEntity): ReactNode {
    return (
      <Card isPadded style={styles.row}>
        <ImageView source={G_URI_IMAGE(babyIconUrl)} style={styles.baby} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {babyName}
          </Text>
          <Text style={styles.wish}>申请使用{deviceName}</Text>
        </View>
      </Card>
    );
  }

  private renderApplyStatus({ tips, isFromOther }: ChildRequestEntity): ReactNode {
    // The details page is opened without naming a device, so a request from another device gets a
    // plain row that leads nowhere.
    if (isFromOther) {
      return (
        <Card>
          <Row title={tips} />
        </Card>
      );
    }
    return this.renderRow(tips, ' 查看', () => this.emit('onDetails'));
  }

  /**
   * The same seconds read differently in the two forms: 5400 is today's total of 1时30分 in the row,
   * but an hour and a half on top of today's time on the wheels, set to 1 and 30.
   */
  private renderTime(): ReactNode {
    const { seconds, isForWholeDay } = this.state;
    if (isForWholeDay) {
      return this.renderRow('今日可用时长', formatAllowance(seconds), () => this.emit('showTimeSelector'));
    }
    const { hour, minute } = splitSeconds(seconds);
    return (
      <Card isPadded>
        <Text style={styles.caption}>今日增加使用时长</Text>
        <DurationWheels hour={hour} minutes={minute} onChange={(...time) => this.emit('onTimeChanged', ...time)} />
      </Card>
    );
  }

  private renderRow(text: string, action: string, onPress: () => void): ReactNode {
    // The label is the text alone, so the row can be found by its name whatever value stands
    // beside it.
    return (
      <Card>
        <Button accessibilityLabel={text} pressInOpacity={0.8} style={[styles.row, styles.pressed]} onPress={onPress}>
          <Text style={[styles.texts, styles.text]}>{text}</Text>
          <Text noFit style={styles.action}>
            {action}
          </Text>
          <ImageView source={G_IMAGE('arrow_yellow.png')} style={styles.arrow} />
        </Button>
      </Card>
    );
  }

  /**
   * The first button has two roles: it refuses while the request is open, then turns into the
   * disabled outcome. Once the request is closed, a status other than REFUSE reads 已同意. The button
   * to agree is there just while the request is open.
   */
  private renderBottomButton({ isOpen, status }: ChildRequestEntity): ReactNode {
    const outcome = status === 'REFUSE' ? '已拒绝' : '已同意';
    return (
      <BottomBar>
        <NButton
          isBordered={isOpen}
          disabled={!isOpen}
          text={isOpen ? '拒绝' : outcome}
          onPress={() => this.emit('onResponse', false)}
        />
        {isOpen && <NButton text="同意" onPress={() => this.emit('onResponse', true)} />}
      </BottomBar>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  pressed: { minHeight: 58, padding: ViewProps.SPACE },
  baby: { width: 60, height: 60, borderRadius: 30 },
  caption: { ...ViewProps.TEXT_TITLE, marginBottom: ViewProps.SPACE },
  texts: { flex: 1, marginLeft: ViewProps.SPACE },
  name: { fontSize: 15, fontWeight: 'bold', color: '#26323F' },
  wish: { marginTop: 6, fontSize: 15, color: '#7A8A99' },
  text: { marginLeft: 0, fontSize: 15, color: '#26323F' },
  action: { fontSize: 15, color: ViewProps.COLOR_MAIN },
  arrow: { width: 8, height: 11, marginLeft: 6 },
});
