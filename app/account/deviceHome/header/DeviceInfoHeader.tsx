/*
 * Puts together the header of the device page: the scene at the top and a card below it with the
 * child, the device and its status. How much of the card appears depends on the child and on
 * whether it has a device. All data comes in as props and every press goes out through a callback,
 * so nothing is kept here.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '@/widgets/basic/Card';
import type { DeviceHomeState } from '../DeviceHomeState';
import { ActionRow } from './ActionRow';
import { BatteryBox } from './BatteryBox';
import { ChildRow } from './ChildRow';
import { DeviceRow } from './DeviceRow';
import { HeaderScene } from './HeaderScene';
import { NetworkBox } from './NetworkBox';
import { NowPlaying } from './NowPlaying';

/**
 * Picked from the page's state by name, so a changed type there reaches this header without a
 * second declaration.
 */
type Shown = Pick<
  DeviceHomeState,
  | 'currentBabyInfo'
  | 'currentWifi'
  | 'isCharge'
  | 'power'
  | 'endPowerTime'
  | 'isOnline'
  | 'currentDevice'
  | 'isNormalDevie'
  | 'cefrData'
  | 'playedTrack'
  | 'isPlaying'
>;

interface DeviceInfoHeaderProps extends Shown {
  /** What was played before the page opened. */
  lastTrack?: string;
  onCopy: () => void;
  onSwtichDevice: () => void;
  onManage: () => void;
  onEditBabyInfo: () => void;
  onBindDebice: () => void;
  onCEFRJump: () => void;
  onGuideJump: () => void;
  onPlayingPress: () => void;
}

/** The child and its device: whether it is on, how much it is charged and what it plays. */
export function DeviceInfoHeader(props: DeviceInfoHeaderProps) {
  // Without a child only ChildRow is shown in the card. A child without a device adds DeviceRow,
  // which then offers to bind one. Status, current track and actions need hasDevice as well.
  const { currentBabyInfo: baby, currentWifi, isCharge, power, endPowerTime, isOnline, isNormalDevie } = props;
  // What has played since the page opened comes first. When neither name is there, the playing row
  // is left out. An offline device is shown as not playing, even while isPlaying is still true.
  const track = props.playedTrack ?? props.lastTrack;
  return (
    <View>
      <HeaderScene cefrData={props.cefrData} onCEFRJump={props.onCEFRJump} />
      <Card style={styles.card}>
        <ChildRow baby={baby} onEditBabyInfo={props.onEditBabyInfo} />
        {baby && (
          <DeviceRow
            baby={baby}
            icon={props.currentDevice.icon}
            isOnline={isOnline}
            onCopy={props.onCopy}
            onSwtichDevice={props.onSwtichDevice}
            onBindDebice={props.onBindDebice}
          />
        )}
        {baby?.hasDevice && (
          <>
            <View style={styles.status}>
              <NetworkBox isOnline={isOnline} network={currentWifi} />
              <BatteryBox {...{ isOnline, power, isCharge, endPowerTime, isNormalDevie }} />
            </View>
            {track && (
              <NowPlaying isPlaying={isOnline && props.isPlaying} name={track} onPress={props.onPlayingPress} />
            )}
            <ActionRow onGuideJump={props.onGuideJump} onManage={props.onManage} />
          </>
        )}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  // The child's picture reaches over its upper edge.
  card: { marginTop: 0, paddingHorizontal: 14, overflow: 'visible' },
  status: { flexDirection: 'row', gap: 10, marginBottom: 10 },
});
