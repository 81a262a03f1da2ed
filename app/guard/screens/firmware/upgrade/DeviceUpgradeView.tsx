/*
 * Shows the device, the release notes, the current channel and one button whose text and use
 * follow from the version status. The controller fills the state piece by piece: offer and setting
 * arrive separately, status and device together. Only the offer decides whether the page as a
 * whole counts as loading or failed. Presses go back to the controller as events.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Loaded, Text, Utils, ViewProps } from '@/framework';
import type { DeviceInfo } from '@/framework/host';
import { StayAwake } from '@/framework/screen/StayAwake';
import { formatMegabytes } from '@/framework/utils/texts';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { FirmwareOffer, ReleaseNotes, UpgradeSetting } from '../../../records/Firmware';
import { pictureOfModel } from '../../../widgets/devicePictures';
import { VersionStatus } from './VersionStatus';

/**
 * The type asks for every status, so a new one doesn't compile until it has its text.
 */
const BUTTONS: Record<VersionStatus, { text: string; isEnabled: boolean }> = {
  [VersionStatus.DeviceOffline]: { text: '当前设备不在线', isEnabled: false },
  [VersionStatus.Lasteast]: { text: '已是最新版本', isEnabled: false },
  [VersionStatus.Upgrading]: { text: '正在升级', isEnabled: true },
  [VersionStatus.Upgradable]: { text: '立即更新', isEnabled: true },
};

/**
 * Both model names share one picture; the map is handed to pictureOfModel along with the model.
 */
const MORE_PICTURES = { vlkk1: 'icon_device_k1.png', vlkk1wifi: 'icon_device_k1.png' } as const;

interface UpgradeArgs {
  /** The child's name. */
  babyName: string;
  device: Partial<DeviceInfo>;
}

interface UpgradeEvents {
  onPressType: [];
  onpressUpgrage: [];
  onReloadPress: [];
}

/**
 * The fields can be out of step for a moment: an offer may be shown while the status is still the
 * initial one.
 */
interface UpgradeState {
  offer: Loaded<FirmwareOffer>;
  setting: Loaded<UpgradeSetting>;
  device: Partial<DeviceInfo>;
  versionStatus: VersionStatus;
}

export class DeviceUpgradeView extends StatePageView<UpgradeArgs, UpgradeEvents, UpgradeState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('固件版本');
  override hasIPhoneXBottom = true;
  /**
   * The device comes with the arguments, so its card is complete from the start. Beginning as
   * offline keeps the button disabled until the controller has made its first check.
   */
  override state: UpgradeState = {
    offer: { status: 'loading' },
    setting: { status: 'loading' },
    device: this.props.args.device,
    versionStatus: VersionStatus.DeviceOffline,
  };

  private renderDevice(): ReactNode {
    // A name that already begins with the child's is shown as it is, otherwise the child's goes in
    // front: for 小明, both 手表 and 小明的手表 read 小明的手表.
    const { codeName, deviceName = '', swVer = '' } = this.state.device;
    // Parents often name the device like that themselves.
    const owner = `${this.props.args.babyName}的`;
    return (
      <Card style={styles.device}>
        <ImageView source={G_IMAGE(pictureOfModel(codeName, MORE_PICTURES))} style={styles.picture} />
        <View style={styles.texts}>
          <Text style={ViewProps.TEXT_HEADING}>{deviceName.startsWith(owner) ? deviceName : owner + deviceName}</Text>
          <Text style={ViewProps.TEXT_NOTE}>{`当前版本${swVer}`}</Text>
        </View>
      </Card>
    );
  }

  private renderNotes({ version, versionHistories, size }: FirmwareOffer): ReactNode {
    // The version in the state is used, so the notes change over when the controller passes on the
    // upgraded device.
    const isNew = Utils.compareVersion(this.state.device.swVer, version);
    // A newer offer lists all its entries under their own titles. With nothing new only the first
    // remains, headed 新增内容. The size belongs to the offer as a whole and stands beside the first
    // entry alone.
    const shown = isNew ? versionHistories : versionHistories.slice(0, 1);
    // No entries means no card, rather than an empty one.
    if (shown.length === 0) return null;
    return (
      <Card isPadded style={styles.notes}>
        {shown.map(({ title, contents = [] }: Partial<ReleaseNotes>, index) => (
          <View key={index} style={styles.entry}>
            <View style={styles.head}>
              <Text style={[ViewProps.TEXT_HEADING, styles.title]}>{index === 0 && !isNew ? '新增内容' : title}</Text>
              {index === 0 && <Text style={ViewProps.TEXT_NOTE}>{formatMegabytes(size)}</Text>}
            </View>
            {contents.map((line, place) => (
              <Text key={place} style={ViewProps.TEXT_BODY}>{`·${line}`}</Text>
            ))}
          </View>
        ))}
      </Card>
    );
  }

  private renderChannel(): ReactNode {
    // Only loading disables the row. After a failure it can still be pressed, and the controller
    // then loads the setting again.
    const { value: setting, status } = this.state.setting;
    // The setting names its channel by type only; title and description come from the matching
    // entry. Without a match the row stays blank.
    const channel = setting?.aisles.find(({ versionType }) => versionType === setting.versionType);
    return (
      <Card>
        <Row
          title="版本类型"
          value={channel?.title}
          lines={channel?.info}
          isUnknown={status === 'failed'}
          disabled={status === 'loading'}
          onPress={() => this.emit('onPressType')}
        />
      </Card>
    );
  }

  override renderChildren(): ReactNode {
    const { offer, versionStatus } = this.state;
    const { text, isEnabled } = BUTTONS[versionStatus];
    // StayAwake is mounted only while the status is upgrading, so it goes as soon as another
    // status arrives.
    return (
      <Page
        status={offer.status}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={
          <BottomBar>
            <NButton text={text} disabled={!isEnabled} onPress={() => this.emit('onpressUpgrage')} />
          </BottomBar>
        }
      >
        {versionStatus === VersionStatus.Upgrading && <StayAwake />}
        {this.renderDevice()}
        {offer.value && this.renderNotes(offer.value)}
        {this.renderChannel()}
      </Page>
    );
  }
}

/**
 * The title takes the free width, which pushes the size to the right edge.
 */
const styles = StyleSheet.create({
  device: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: ViewProps.SPACE },
  picture: { width: 64, height: 64 },
  texts: { flex: 1, gap: 4 },
  notes: { gap: 14 },
  entry: { gap: 4 },
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
});
