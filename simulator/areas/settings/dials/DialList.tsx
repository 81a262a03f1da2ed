/*
 * Shows the current device's dials as a grid and opens the app's dial editor for them. Pressing a
 * dial passes its id and state as entry parameters; the two buttons below pass just a type and a
 * cover. Nothing is edited here: the list is read from the world again on each render, which is
 * how changes made in the editor appear.
 */
import { Image } from 'expo-image';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { samplePicture } from '../../../media/sampleMedia';
import { HostButton } from '../../../phone/HostButton';
import { usePhoneScreen, useSimulator } from '../../../phone/SimulatorContext';
import { dialsOf } from './dials';

/**
 * Both buttons send this cover, as a new dial has none of its own yet.
 */
const NEW_COVER = samplePicture('dial', '新表盘');

/** The dials of the device. Each is edited in the app. */
export function DialList() {
  const { world, phone } = useSimulator();
  // The app's page over this one may have changed them.
  usePhoneScreen();
  // Kept out of React state on purpose of freshness: a copy held there would miss what the editor
  // has changed.
  const { list, current } = dialsOf(world, world.currentDeviceId);
  const edit = (params: Record<string, unknown>) => phone.openEntry('setting', 'SettingDialEditor', params);
  return (
    <View>
      <View style={styles.dials}>
        {list.map(({ babyDialId, type: dialType, name, coverUrl }) => {
          // The dial in use can't be deleted: with 801 current, it opens with `isAllowDel` false,
          // while 802 opens with true.
          const isSelected = babyDialId === current;
          return (
            <Pressable
              key={babyDialId}
              accessibilityRole="button"
              accessibilityLabel={name}
              style={styles.dial}
              onPress={() => edit({ babyDialId, dialType, isSelected, isAllowDel: !isSelected })}
            >
              <Image source={{ uri: coverUrl }} style={[styles.cover, isSelected && styles.current]} />
              <Text style={styles.name}>{name}</Text>
            </Pressable>
          );
        })}
      </View>
      <HostButton title="添加表盘" onPress={() => edit({ dialType: 'clock', coverUrl: NEW_COVER })} />
      <HostButton title="添加闪学" onPress={() => edit({ dialType: 'knowledge', coverUrl: NEW_COVER })} />
    </View>
  );
}

const styles = StyleSheet.create({
  dials: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, marginBottom: 24 },
  dial: { width: 100, alignItems: 'center' },
  cover: { width: 100, height: 122, borderWidth: 3, borderColor: 'transparent', borderRadius: 16 },
  current: { borderColor: '#FFB604' },
  name: { marginTop: 8, fontSize: 14, color: '#26323F' },
});
