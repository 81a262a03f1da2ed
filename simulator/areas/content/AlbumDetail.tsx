import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { VLKNativePlugin } from '@/framework/host';
import { HostButton } from '../../phone/HostButton';
import { RouteButton } from '../../phone/RouteButton';
import { usePhoneScreen, useSimulator } from '../../phone/SimulatorContext';
import type { NativePageProps } from '../SimulatedArea';
import { ledgerOf } from '../store/CoinLedger';
import { albumGoods } from '../store/goods';
import { blackListOf } from './blackList';
import { findAlbum, tracksOf } from './catalogue';

const SHOWN_TRACKS = 8;

/** The host's page of an album: here it is played on the device, or kept from it. */
export function AlbumDetail({ params }: NativePageProps) {
  const { world } = useSimulator();
  // The page that sells it may have closed just now.
  usePhoneScreen();
  const blackList = blackListOf(world);
  const album = findAlbum(params.uid);
  const [isBlocked, setBlocked] = useState(blackList.includes(Number(params.uid)));
  if (!album) return <Text style={styles.text}>这个专辑已经下架了</Text>;

  const tracks = tracksOf(album.uid);
  const price = albumGoods(album.uid)?.price;
  const isOwned = ledgerOf(world).owns('album', album.uid);
  const toggle = () => {
    if (isBlocked) blackList.splice(blackList.indexOf(album.uid), 1);
    else blackList.unshift(album.uid);
    setBlocked(!isBlocked);
  };
  return (
    <View style={styles.page}>
      <Image source={album.coverUrl} contentFit="cover" style={styles.cover} />
      <Text style={styles.name}>{album.name}</Text>
      {price !== undefined && <Text style={styles.name}>{isOwned ? '已购买' : `${price}Vel币`}</Text>}
      <View style={styles.buttons}>
        {price !== undefined && !isOwned && (
          <RouteButton title="购买专辑" routeName="CommodityPay" params={{ uid: album.uid, type: 'album' }} />
        )}
        {!isBlocked && (
          <HostButton title="推送设备" onPress={() => VLKNativePlugin.pushTracksToDevice({ tracks }, 0)} />
        )}
        <HostButton title={isBlocked ? '移出黑名单' : '加入黑名单'} onPress={toggle} />
      </View>
      {tracks.slice(0, SHOWN_TRACKS).map(({ uid, name }, index) => (
        <Text key={uid} numberOfLines={1} style={styles.text}>{`${index + 1}. ${name}`}</Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 10, padding: 20 },
  cover: { width: 160, height: 160, borderRadius: 16, alignSelf: 'center' },
  name: { fontSize: 18, fontWeight: '600', textAlign: 'center', color: '#26323F' },
  buttons: { marginTop: 8 },
  text: { fontSize: 14, lineHeight: 24, color: '#7A8A99' },
});
