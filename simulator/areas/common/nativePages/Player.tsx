/*
 * Shows and controls the phone's own player and tells what the device plays. The two are followed
 * in different ways: the phone's player announces its changes by an event, while the device is
 * asked once a second. The buttons act on the player itself, and the page reads its fields again
 * on the next render.
 */
import { Image } from 'expo-image';
import { useEffect, useReducer, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { playerOf } from '../../../device/DevicePlayer';
import { samplePicture } from '../../../media/sampleMedia';
import { HostButton } from '../../../phone/HostButton';
import { useSimulator } from '../../../phone/SimulatorContext';
import { currentDevice, type World } from '../../../world/World';

/**
 * Gives a name only if there is a device, it is online and it is playing; otherwise undefined,
 * which the page shows as not playing.
 */
function findDeviceTrack(world: World): string | undefined {
  const { isPlaying, track } = playerOf(world);
  return currentDevice(world)?.isOnline && isPlaying ? track.name : undefined;
}

/** What the device plays may change at any time. */
function useDeviceTrack(): string | undefined {
  const { world } = useSimulator();
  const [name, setName] = useState(findDeviceTrack(world));
  useEffect(() => {
    // A change shows up to a second late. Setting the same name again does not redraw the page.
    // The timer must be cleared, or it would go on after the page is closed or the world replaced.
    const timer = setInterval(() => setName(findDeviceTrack(world)), 1000);
    return () => clearInterval(timer);
  }, [world]);
  return name;
}

/** What the phone's own player plays. It also changes without this page. */
export function Player() {
  const { player, native, events } = useSimulator();
  // The count itself is never read. Raising it makes React render again, which is needed because
  // the player changes inside while the object stays the same.
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const listening = events.addListener('handleMusicPlayerNotify', drawAgain);
    return () => listening.remove();
  }, [events]);
  const deviceTrack = useDeviceTrack();
  // Taken anew on every render, so these are right only until the next event. The button for the
  // next track wraps round: with three tracks, index 2 leads to 0.
  const { tracks, index, track, isPlaying } = player;

  return (
    <View style={styles.page}>
      <Image source={track?.coverUrl || samplePicture('album', '晚安故事')} contentFit="cover" style={styles.cover} />
      <Text numberOfLines={2} style={styles.name}>
        {track?.name ?? '没有正在播放的内容'}
      </Text>
      {tracks.length > 0 && (
        <View style={styles.buttons}>
          <HostButton title={isPlaying ? '暂停' : '播放'} onPress={() => player.toggle()} />
          {tracks.length > 1 && (
            <HostButton title="下一首" onPress={() => player.play(tracks, (index + 1) % tracks.length)} />
          )}
          <HostButton
            title="推送设备"
            onPress={() => native.VLKNativePlugin.pushTracksToDevice?.({ tracks: [...tracks] }, index)}
          />
        </View>
      )}
      <Text style={styles.device}>{deviceTrack ? `设备正在播放：${deviceTrack}` : '设备没有在播放'}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingTop: 20 },
  cover: { width: 240, height: 240, borderRadius: 20 },
  name: { marginVertical: 24, textAlign: 'center', fontSize: 20, fontWeight: '600', color: '#26323F' },
  buttons: { alignSelf: 'stretch' },
  device: { marginTop: 8, fontSize: 13, color: '#7A8A99' },
});
