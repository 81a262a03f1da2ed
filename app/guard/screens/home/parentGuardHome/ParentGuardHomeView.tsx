/*
 * Draws the guard's home page: the device with its lock, today's use time, today's periods and a
 * grid of other guards. The arguments are fixed when the page is made, while the rules, the online
 * mark and the other guards arrive as state, each at its own time. renderChildren chooses between
 * no device, a page still without rules and the full page; renderRules then picks the setting for
 * today's type of day and hands it to the two cards that need it. Presses leave as events, and the
 * view changes no rule itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  dayTypeOf,
  type ParentGuardConfig,
  type UseSetting,
  useSettingOf,
} from '@/domain/parentRules/ParentGuardConfig';
import { type Loaded, Text, ViewProps } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { deviceTime } from '@/framework/utils/zones';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { formatTimeOfDay, splitSeconds } from '@/widgets/pickers/timeOfDay';
import { pictureOfModel } from '../../../widgets/devicePictures';
import { NoDevice } from '../../../widgets/NoDevice';
import { GuardedDeviceHeader } from '../GuardedDeviceHeader';
import type { OtherGuard } from './otherGuards';

const MORE_PICTURES = { vlkd2: 'icon_device_vlkd2.png' } as const;

/**
 * With five periods the first three are drawn and the button for more follows, since 5 > 3; with
 * exactly three there is no button.
 */
const SHOWN_SECTIONS = 3;

interface GuardHomeArgs {
  /**
   * Set once by the controller; when false, the rules are not drawn, whatever has been loaded.
   */
  hasDevice: boolean;
  /** The device's model. */
  deviceType: string;
  deviceName: string;
}

interface GuardHomeEvents {
  /**
   * Carries the lock as it is now, not as it is wanted; the controller turns it round.
   */
  onPressOpenLock: [childLock: boolean];
  /**
   * The controller passes this on as the type parameter of the page it opens. The third value
   * comes from the button below the periods, the others from the card titles.
   */
  onPressTitle: [type: 'useTime' | 'usePeriod' | 'DeviceUseTimeSetup'];
  onPressMoreModule: [jump: JumpRecord];
}

interface GuardHomeState extends Loaded<ParentGuardConfig> {
  isOnline: boolean;
  /**
   * Found apart from the rules, so it can still be empty while they are already shown.
   */
  otherGuards: OtherGuard[];
}

export class ParentGuardHomeView extends ValuePageView<
  ParentGuardConfig,
  GuardHomeArgs,
  GuardHomeEvents,
  GuardHomeState
> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('家长守护'), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  /**
   * The device counts as online until the first answer says otherwise, so the header does not
   * start with an offline mark.
   */
  override state: GuardHomeState = { status: 'loading', isOnline: true, otherGuards: [] };

  /**
   * The card and its title stay when the time is not limited, so that the parent can still get to
   * the setting; what is left today is shown just under a limit.
   */
  private renderTime({ limitDeviceUse }: UseSetting, seconds: number): ReactNode {
    const { hour, minute } = splitSeconds(seconds);
    return (
      <Card style={styles.card}>
        <SectionTitle title="整机时长" action="查看更多" onPress={() => this.emit('onPressTitle', 'useTime')} />
        {limitDeviceUse && (
          <View style={styles.rest}>
            <Text style={ViewProps.TEXT_NOTE}>今日剩余</Text>
            <Text style={ViewProps.TEXT_TITLE}>
              <Text style={styles.number}>{hour}</Text>
              {' 小时'}
              <Text style={styles.number}>{minute}</Text>
              分钟
            </Text>
          </View>
        )}
      </Card>
    );
  }

  /**
   * Like the time card, this one keeps its title without a limit. Each period becomes one text by
   * formatting its times and joining them with a dash; the label counts from 1, so index 0 is the
   * first period.
   */
  private renderSections({ limitUseSection, useSections }: UseSetting): ReactNode {
    return (
      <Card style={styles.card}>
        <SectionTitle title="可用时段" action="查看更多" onPress={() => this.emit('onPressTitle', 'usePeriod')} />
        {limitUseSection && (
          <View style={styles.sections}>
            {useSections.slice(0, SHOWN_SECTIONS).map((section, index) => (
              <View key={index} style={styles.section}>
                <ImageView source={G_IMAGE('icon_tarck_time.png')} style={styles.clock} />
                <View>
                  <Text style={ViewProps.TEXT_NOTE}>{`可用时段${index + 1}`}</Text>
                  <Text style={ViewProps.TEXT_TITLE}>{section.map(formatTimeOfDay).join('-')}</Text>
                </View>
              </View>
            ))}
            {useSections.length > SHOWN_SECTIONS && (
              <NButton
                isBordered
                isSmall
                text="查看更多"
                style={styles.more}
                onPress={() => this.emit('onPressTitle', 'DeviceUseTimeSetup')}
              />
            )}
          </View>
        )}
      </Card>
    );
  }

  /**
   * An empty list draws no card at all, not even the title. The code of a function is the key, so
   * it has to be unique among the guards found.
   */
  private renderOthers(): ReactNode {
    const { otherGuards } = this.state;
    if (otherGuards.length === 0) return null;
    return (
      <Card style={styles.card}>
        <SectionTitle title="其他守护" />
        <View style={styles.grid}>
          {otherGuards.map(({ code, name, iconName, jump }) => (
            <Button key={code} style={styles.guard} onPress={() => this.emit('onPressMoreModule', jump)}>
              <ImageView source={G_IMAGE(iconName)} style={styles.icon} />
              <Text noFit numberOfLines={1} style={styles.guardName}>
                {name}
              </Text>
            </Button>
          ))}
        </View>
      </Card>
    );
  }

  private renderRules(rules: ParentGuardConfig): ReactNode {
    const { deviceType, deviceName } = this.props.args;
    // Worked out at each render, so a page left open past midnight takes the setting of the new
    // day the next time it is drawn.
    const today = useSettingOf(rules, dayTypeOf(deviceTime()));
    return (
      <>
        <GuardedDeviceHeader
          picture={pictureOfModel(deviceType, MORE_PICTURES)}
          name={deviceName}
          isOnline={this.state.isOnline}
          childLock={rules.childLock}
          onPressLock={() => this.emit('onPressOpenLock', rules.childLock)}
        />
        {this.renderTime(today, rules.restUseDuration)}
        {this.renderSections(today)}
        {this.renderOthers()}
      </>
    );
  }

  /**
   * The missing device is checked before the loading status, so such a page shows neither a
   * spinner nor a failure. With a device, the page stays without content until a value is there.
   */
  override renderChildren(): ReactNode {
    const { value } = this.state;
    if (!this.props.args.hasDevice) return <NoDevice />;
    return <Page {...this.loading}>{value && this.renderRules(value)}</Page>;
  }
}

/**
 * A guard takes 20% of the width, so five fill a row and the sixth wraps. A gap in the grid would
 * push the fifth to the next row as well, which is why the distance is made with padding.
 */
const styles = StyleSheet.create({
  card: { paddingBottom: ViewProps.SPACE },
  rest: { gap: 4, paddingTop: 12, paddingHorizontal: ViewProps.SPACE },
  number: { fontSize: 26, fontWeight: 'bold', color: ViewProps.COLOR_MAIN },
  sections: { gap: 12, paddingTop: 14, paddingHorizontal: ViewProps.SPACE },
  section: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  clock: { width: 24, height: 24 },
  more: { alignSelf: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: 8 },
  guard: { width: '20%', alignItems: 'center', gap: 6, paddingVertical: 10 },
  icon: { width: 24, height: 24 },
  guardName: { ...ViewProps.TEXT_NOTE, fontSize: 12 },
});
