/*
 * Offers the choice for a new device: a first row to bind it as new, and below it one card for
 * each existing entry whose data it can take over. The controller pushes the list and the failure
 * flag in through reloadData, and taps go back to it as events. The view itself neither loads nor
 * binds anything.
 */
import type { ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet } from 'react-native';
import type { SmallBabyEntity } from '@/domain/babies/SmallBabyEntity';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';

interface FamilyInheritEvents {
  onPressNewDevice: [];
  onPressOldDevice: [baby: SmallBabyEntity];
  onReloadPress: [];
}

interface FamilyInheritState {
  /** What the new device can take over. */
  deviceArray: SmallBabyEntity[];
  hasFailed: boolean;
}

export class AccountFamilyInheritView extends BasePageView<unknown, FamilyInheritEvents, FamilyInheritState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('选择');
  override hasIPhoneXBottom = true;
  /**
   * Until the first reloadData the page shows the row for a new device and the hint, with no
   * entries and no failure notice.
   */
  override state: FamilyInheritState = { deviceArray: [], hasFailed: false };

  /**
   * Merges into the previous state, so a caller may give one field and the other keeps its value.
   */
  reloadData(state: Partial<FamilyInheritState>): void {
    this.setState((previous) => ({ ...previous, ...state }));
  }

  /**
   * Shared by both kinds of row. The new device passes undefined for lines, having nothing to tell
   * below its title.
   */
  private renderDevice(picture: ImageSourcePropType, title: string, lines: string | undefined, onPress: () => void) {
    return <Row left={<ImageView source={picture} style={styles.picture} />} {...{ title, lines, onPress }} />;
  }

  override renderChildren(): ReactNode {
    // The two fields are independent: a failed reload can show the notice above entries from
    // before, and an empty list without failure shows neither. The row for a new device doesn't
    // depend on them, so it stays usable when loading fails.
    const { deviceArray, hasFailed } = this.state;
    return (
      <Page>
        <Card>
          {this.renderDevice(G_IMAGE('icon_device_k1.png'), '绑定为新设备', undefined, () =>
            this.emit('onPressNewDevice'),
          )}
        </Card>
        <SectionTitle title="继承设备数据" />
        <Text style={styles.hint}>可以将新设备继承原有设备的数据，包括熏陶，日程等</Text>
        {hasFailed && <NotLoaded text="没有读到宝宝的设备" onPress={() => this.emit('onReloadPress')} />}
        {deviceArray.map((baby) => (
          <Card key={baby.babyId}>
            {this.renderDevice(
              G_URI_IMAGE(baby.icon),
              baby.name,
              baby.hasDevice ? `已绑定设备:${baby.deviceId ?? ''}` : '暂无绑定设备',
              () => this.emit('onPressOldDevice', baby),
            )}
          </Card>
        ))}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  picture: { width: 52, height: 52, borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
  hint: { ...ViewProps.TEXT_NOTE, marginTop: 10, marginHorizontal: ViewProps.SPACE },
});
