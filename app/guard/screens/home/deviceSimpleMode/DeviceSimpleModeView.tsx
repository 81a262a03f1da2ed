/*
 * Draws the page on which a device's simple mode is switched and its entrances are listed.
 * renderChildren reads the whole state and builds two switch rows, then for each group a title and
 * its entrances. A tap or a turned switch goes out as an event, and the page changes when new
 * state is set from outside. The group titled MAIN_SCREEN gets more controls than the others,
 * which is decided by comparing its name.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SimpleModeEntrance, SimpleModeEntranceGroup } from '@/domain/deviceSettings/SimpleModeOptions';
import { DApplication, Text, ViewProps } from '@/framework';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Switch } from '@/widgets/basic/Switch';
import { StatePageView } from '@/widgets/pages/StatePageView';

export interface SimpleMode {
  simpleMode: boolean;
  autoCache: boolean;
  /**
   * Drawn in the order given, for the groups as for the entrances inside them.
   */
  entranceGroups: SimpleModeEntranceGroup[];
}

interface SimpleModeEvents {
  onSwitch: [isOn: boolean];
  onSwitchAutoDown: [isOn: boolean];
  onSortManage: [];
  /**
   * Sent by a tap on the entrance itself and by its edit button alike; both carry the whole
   * entrance.
   */
  onPressItem: [entrance: SimpleModeEntrance];
  onPressPlay: [entrance: SimpleModeEntrance];
  onReloadPress: [];
}

interface SimpleModeState extends SimpleMode {
  status: LoadedStatus;
}

/** What stands on the launcher's first screen can be sorted and played from here. */
const MAIN_SCREEN = '管理主屏内容';
const HELP = '开启后设备主屏变为极简模式，展示前五个精选收藏夹，能快速点击播放，适合3岁以下宝宝使用';

export class DeviceSimpleModeView extends StatePageView<object, SimpleModeEvents, SimpleModeState> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('极简模式'), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  /**
   * The empty list lets renderChildren map over the groups before anything has loaded; both
   * switches start as off.
   */
  override state: SimpleModeState = { simpleMode: false, autoCache: false, entranceGroups: [], status: 'loading' };

  /**
   * The switch is given isOn and reports the wanted value through the event, so a turn lasts once
   * the state has followed it. Both event names carry a single boolean, which is why one emit call
   * can serve either.
   */
  private renderSwitch(title: string, help: string, isOn: boolean, event: 'onSwitch' | 'onSwitchAutoDown'): ReactNode {
    return (
      <Card isPadded style={styles.line}>
        <Text style={ViewProps.TEXT_TITLE}>{title}</Text>
        <Button accessibilityLabel={`${title}说明`} onPress={() => DApplication.showToast(help)}>
          <ImageView source={G_IMAGE('icon_commom_help_1.png')} style={styles.help} />
        </Button>
        <View style={styles.space} />
        <Switch accessibilityLabel={title} value={isOn} onValueChange={(value) => this.emit(event, value)} />
      </Card>
    );
  }

  /**
   * The sort button hangs on an exact match with MAIN_SCREEN. A group whose title differs by one
   * character is drawn without it, and its entrances without play and edit, as renderChildren
   * makes the same comparison.
   */
  private renderTitle(name: string): ReactNode {
    return (
      <View style={styles.title}>
        <View style={styles.bar} />
        <Text accessibilityRole="header" numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
          {name}
        </Text>
        {name === MAIN_SCREEN && (
          <Button accessibilityLabel="排序" style={styles.sort} onPress={() => this.emit('onSortManage')}>
            <ImageView source={G_IMAGE('icon_setting_simple_mode_sort.png')} style={styles.sortPicture} />
            <Text style={ViewProps.TEXT_NOTE}>排序</Text>
          </Button>
        )}
      </View>
    );
  }

  /**
   * Off the main screen the row is one button that opens the entrance. On it, play and edit stand
   * beside that button and not inside it, so that each has a press of its own.
   */
  private renderEntrance(entrance: SimpleModeEntrance, isOnMainScreen: boolean): ReactNode {
    const { name, iconUrl } = entrance;
    const open = (): void => this.emit('onPressItem', entrance);
    return (
      <Card isPadded style={styles.line}>
        <Button accessibilityLabel={name} style={styles.entrance} onPress={open}>
          <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(iconUrl)} style={styles.icon} />
          <Text numberOfLines={2} style={styles.entranceName}>
            {name}
          </Text>
        </Button>
        {isOnMainScreen && (
          <>
            <NButton isBordered isSmall text="播放" onPress={() => this.emit('onPressPlay', entrance)} />
            <NButton isBordered isSmall text="编辑" onPress={open} />
          </>
        )}
      </Card>
    );
  }

  /**
   * Positions serve as keys, so two groups or entrances of the same name do not clash. When a new
   * order arrives, React updates the rows in place instead of moving them.
   */
  override renderChildren(): ReactNode {
    const { simpleMode, autoCache, entranceGroups, status } = this.state;
    return (
      <Page status={status} onReloadPress={() => this.emit('onReloadPress')}>
        {this.renderSwitch('极简模式', `${HELP}。`, simpleMode, 'onSwitch')}
        {this.renderSwitch('自动缓存', `${HELP}！`, autoCache, 'onSwitchAutoDown')}
        {entranceGroups.map(({ name, entrances }, group) => (
          <View key={group}>
            {this.renderTitle(name)}
            {entrances.map((entrance, index) => (
              <View key={index}>{this.renderEntrance(entrance, name === MAIN_SCREEN)}</View>
            ))}
          </View>
        ))}
      </Page>
    );
  }
}

/**
 * The flexible space pushes the switch to the far edge. The two name styles take the free width of
 * their rows, so long texts are cut or wrapped before they push the buttons out. An icon of 44
 * with a radius of 22 is a circle.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  help: { width: 18, height: 18 },
  space: { flex: 1 },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 20,
    marginBottom: -4,
    paddingHorizontal: ViewProps.SPACE,
  },
  bar: { width: 4, height: 16, borderRadius: 2, backgroundColor: ViewProps.COLOR_BRAND },
  name: { ...ViewProps.TEXT_HEADING, flex: 1 },
  sort: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  sortPicture: { width: 16, height: 16 },
  entrance: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 44, height: 44, borderRadius: 22 },
  entranceName: { ...ViewProps.TEXT_TITLE, flex: 1 },
});
