import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { playerOf } from '../../../device/DevicePlayer';
import { PLAYER } from '../../../host/contentCalls';
import { samplePicture, sampleSound } from '../../../media/sampleMedia';
import { HostButton } from '../../../phone/HostButton';
import { useSimulator } from '../../../phone/SimulatorContext';
import { currentDevice, type World } from '../../../world/World';
import type { NativePageProps } from '../../SimulatedArea';

interface PlayedTrack {
  uid?: number | string;
  name?: string;
  coverUrl?: string;
  duration?: number;
}

function findDeviceTrack(world: World): string | undefined {
  const { isPlaying, track } = playerOf(world);
  return currentDevice(world)?.isOnline && isPlaying ? track.name : undefined;
}

/** What the device plays may change at any time. */
function useDeviceTrack(): string | undefined {
  const { world } = useSimulator();
  const [name, setName] = useState(findDeviceTrack(world));
  useEffect(() => {
    const timer = setInterval(() => setName(findDeviceTrack(world)), 1000);
    return () => clearInterval(timer);
  }, [world]);
  return name;
}

/** The phone's own player. The sounds are real. */
export function Player({ params }: NativePageProps) {
  const { host, native, events } = useSimulator();
  const tracks = (params.tracks ?? []) as PlayedTrack[];
  const [index, setIndex] = useState(Number(params.index ?? 0));
  const [isPlaying, setPlaying] = useState(tracks.length > 0);
  const deviceTrack = useDeviceTrack();
  const { uid, name, coverUrl, duration } = tracks[index] ?? {};

  useEffect(() => {
    if (!isPlaying) return undefined;
    const sound = host.phone.sounds.createSound(sampleSound(Number(uid) || 0, duration), (failure) => {
      if (failure) setPlaying(false);
      else sound.play(() => setPlaying(false));
    });
    return () => sound.release();
  }, [host, uid, duration, isPlaying]);

  const go = (next: number) => {
    setIndex(next);
    setPlaying(true);
    const source = { sourcePageCode: 'PlayerCenter', sourceButtonCode: 'next' };
    native.VLKNativePlugin.doOpenNativePlayerCenter?.({ tracks, index: next, isOpen: false, ...source });
  };

  const toggle = () => {
    setPlaying(!isPlaying);
    events.emit('handleMusicPlayerNotify', { state: isPlaying ? PLAYER.isPaused : PLAYER.isPlayed });
  };

  return (
    <View style={styles.page}>
      <Image source={coverUrl || samplePicture('album', '晚安故事')} contentFit="cover" style={styles.cover} />
      <Text numberOfLines={2} style={styles.name}>
        {name ?? '没有正在播放的内容'}
      </Text>
      {tracks.length > 0 && (
        <View style={styles.buttons}>
          <HostButton title={isPlaying ? '暂停' : '播放'} onPress={toggle} />
          {tracks.length > 1 && <HostButton title="下一首" onPress={() => go((index + 1) % tracks.length)} />}
          <HostButton title="推送设备" onPress={() => native.VLKNativePlugin.pushTracksToDevice?.({ tracks }, index)} />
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
