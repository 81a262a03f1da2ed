/*
 * Draws the page for choosing the home Wi-Fi: the name that is set now, the names that the device
 * sees and a save button. The list has three cases: undefined shows the loading picture, an empty
 * one shows a hint with a reload action, and a filled one shows rows to tick. The controller moves
 * the page between them through showLoading, showNames and endLoading, and hears of taps through
 * events.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Notice } from '@/widgets/basic/Notice';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { LoadingPicture } from '@/widgets/lists/LoadingView';

interface HomeWifiEvents {
  onPressSave: [wifiName: string];
  onReloadPress: [];
}

interface HomeWifiState {
  /** What the device sees; nothing until it has answered. */
  wifiArr?: string[];
  /**
   * Undefined while no row is ticked, which also disables saving.
   */
  selected?: string;
}

export class AccountHomeWifiView extends BasePageView<{ wifiName: string }, HomeWifiEvents, HomeWifiState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('选择家里的Wi-Fi');
  override hasIPhoneXBottom = true;
  override state: HomeWifiState = {};

  showLoading(): void {
    this.setState({ wifiArr: undefined });
  }

  /** The device has not answered. */
  endLoading(): void {
    // This may run after the names have come. The default replaces only undefined, so ['Cafe']
    // stays as it is, while a list that never came becomes [] and brings up the reload hint.
    this.setState(({ wifiArr = [] }) => ({ wifiArr }));
  }

  /** The device may answer more than once: what the parent has chosen stays. */
  showNames(wifiArr: string[]): void {
    // With nothing ticked yet, the stored name is tried. If that is 'Tangtang-Home' and the device
    // sees ['Cafe', 'Tangtang-Home'], the second row is ticked; if it sees only ['Cafe'], none is.
    this.setState(({ selected = this.props.args.wifiName }) => ({
      wifiArr,
      selected: wifiArr.includes(selected) ? selected : undefined,
    }));
  }

  private renderList(): ReactNode {
    const { wifiArr, selected } = this.state;
    if (!wifiArr) return <LoadingPicture />;
    if (wifiArr.length === 0) {
      return (
        <Empty
          text="没有找到 WiFi 哦！请将设备保持链接 WiFi后再试一下！"
          action="重新加载"
          onPress={() => this.emit('onReloadPress')}
        />
      );
    }
    // The position serves as key because the names may contain duplicates. Tapping the ticked row
    // unticks it.
    return (
      <Card>
        {wifiArr.map((name, index) => (
          <Row
            key={index}
            left={<ImageView source={G_IMAGE('baby_device_wifi.png')} style={styles.sign} />}
            title={name}
            isChecked={name === selected}
            onPress={() => this.setState({ selected: name === selected ? undefined : name })}
          />
        ))}
      </Card>
    );
  }

  override renderChildren(): ReactNode {
    const { wifiName } = this.props.args;
    const { selected } = this.state;
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="保存" disabled={!selected} onPress={() => selected && this.emit('onPressSave', selected)} />
          </BottomBar>
        }
      >
        <Notice text="选择自己家里的Wi-Fi，判断孩子是否到家" />
        {wifiName !== '' && (
          <>
            <SectionTitle title="已设为家里的Wi-Fi" />
            <Card>
              <Row title={wifiName} isChecked />
            </Card>
          </>
        )}
        <SectionTitle title="设备能搜到的Wi-Fi" />
        {this.renderList()}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  sign: { width: 22, height: 22 },
});
