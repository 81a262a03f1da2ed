/*
 * Shows a small map around the device once a position is known, and otherwise a hint with a
 * button. Both forms lead to the same onLocationPress, while the link in the card's title goes to
 * onFindPress.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import type { DeviceLocation } from '../DeviceHomeState';
import { HomeCard } from '../HomeCard';
import { BaiduMapView } from './BaiduMapView';

interface LocationCardProps {
  location?: DeviceLocation;
  /** Without it the device can't be made to call. */
  onFindPress?: () => void;
  onLocationPress: () => void;
}

/**
 * Sizes both the map and the button laid over it, so that the whole map can be pressed.
 */
const MAP_WIDTH = G_WIN_WIDTH - 2 * ViewProps.SPACE;
const MAP_HEIGHT = 200;

/** Where the device is. */
export function LocationCard({ location, onFindPress, onLocationPress }: LocationCardProps) {
  // The check is on the latitude, so a missing location and a latitude of 0 both give the empty
  // form. In the map form the cover comes after the map, which puts it on top.
  return (
    <HomeCard title="设备定位" linkTitle="找回设备" onLinkPress={onFindPress}>
      {location?.latitude ? (
        <View>
          <BaiduMapView width={MAP_WIDTH} height={MAP_HEIGHT} centerLatLng={location} />
          {/* The map would take the touches for itself. */}
          <View style={styles.cover}>
            <Button accessibilityLabel="在地图中查看设备" style={styles.map} onPress={onLocationPress} />
          </View>
        </View>
      ) : (
        <View style={styles.empty}>
          <ImageView source={G_IMAGE('ic_device_location_empty.png')} style={styles.picture} />
          <Text style={styles.hint}>请保持设备在线后查看</Text>
          <NButton isSmall isBordered text="查看定位" onPress={onLocationPress} />
        </View>
      )}
    </HomeCard>
  );
}

const styles = StyleSheet.create({
  cover: StyleSheet.absoluteFill,
  map: { width: MAP_WIDTH, height: MAP_HEIGHT },
  empty: { alignItems: 'center', paddingBottom: 20 },
  picture: { width: 150, height: 100 },
  hint: { ...ViewProps.TEXT_NOTE, marginVertical: 10 },
});
