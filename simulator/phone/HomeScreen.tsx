import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { findEntry } from '@/framework/entry/knownRoutes';
import { PunchIn } from '../areas/groups/PunchIn';
import { RunNextSchedule } from '../areas/schedule/RunNextSchedule';
import { deviceIcon } from '../world/deviceIcon';
import { currentBaby, currentDevice } from '../world/World';
import { AllScreens } from './AllScreens';
import { areas } from './areas';
import { loadExampleParams } from './loadExampleParams';
import { PhoneOwner } from './PhoneOwner';
import { usePhoneScreen, useSimulator } from './SimulatorContext';

function FamilyCard() {
  const { world } = useSimulator();
  // A page that has closed may have changed the family.
  usePhoneScreen();
  const baby = currentBaby(world);
  const device = currentDevice(world);
  const state = device ? `${device.isOnline ? '在线' : '离线'} · 电量 ${device.battery}%` : '绑定一台设备，开始陪伴';
  return (
    <View style={styles.card}>
      <View style={styles.cardTexts}>
        <Text style={styles.hello}>{baby?.name ? `${baby.name}，你好` : '欢迎'}</Text>
        <Text style={styles.device}>{device?.deviceName ?? '还没有设备'}</Text>
        <Text style={styles.state}>{state}</Text>
      </View>
      <Image source={deviceIcon(device?.codeName)} contentFit="contain" style={styles.deviceImage} />
    </View>
  );
}

/** The simulated host app's own first page: the way into every area that is built. */
export function HomeScreen() {
  const { phone } = useSimulator();
  const [showsAll, setShowsAll] = useState(false);
  const open = async (routeName: string, params?: Record<string, unknown>) => {
    const exampleParams = await loadExampleParams();
    phone.openEntry(findEntry(routeName) ?? '', routeName, params ?? exampleParams[routeName]);
  };
  if (showsAll) return <AllScreens onOpen={(routeName) => void open(routeName)} onClose={() => setShowsAll(false)} />;

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Image source={G_IMAGE('icon_vlk.png') as number} contentFit="contain" style={styles.logo} />
      <FamilyCard />
      <PhoneOwner />
      <RunNextSchedule />
      <PunchIn />
      <View style={styles.grid}>
        {areas.map(({ title, icon, routeName, params, nativeCode }) => (
          <Pressable
            key={title}
            accessibilityRole="button"
            style={styles.area}
            onPress={() => (nativeCode ? phone.openNative({ code: nativeCode }) : void open(routeName, params))}
          >
            <View style={styles.tile}>
              <Image source={G_IMAGE(icon) as number} contentFit="contain" style={styles.icon} />
            </View>
            <Text numberOfLines={1} style={styles.areaTitle}>
              {title}
            </Text>
          </Pressable>
        ))}
      </View>
      <Pressable accessibilityRole="button" style={styles.all} onPress={() => setShowsAll(true)}>
        <Text style={styles.allText}>所有页面</Text>
      </Pressable>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F8F9FA' },
  content: { paddingTop: 60, paddingBottom: 40, paddingHorizontal: 20 },
  logo: { width: 117, height: 40, marginBottom: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 20,
    borderRadius: 20,
    backgroundColor: '#FFD321',
  },
  cardTexts: { flex: 1 },
  hello: { fontSize: 22, fontWeight: '700', color: '#26323F' },
  device: { marginTop: 10, fontSize: 15, fontWeight: '600', color: '#26323F' },
  state: { marginTop: 4, fontSize: 13, color: '#26323FB3' },
  // Some of the devices are as yellow as the card.
  deviceImage: { width: 96, height: 96, borderRadius: 48, backgroundColor: '#FFFFFFB3' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 20 },
  area: { width: '25%', alignItems: 'center', marginBottom: 20 },
  tile: {
    width: 60,
    height: 60,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
  },
  icon: { width: 34, height: 34 },
  areaTitle: { marginTop: 8, fontSize: 13, color: '#596C80' },
  all: { alignSelf: 'center', height: 44, justifyContent: 'center', paddingHorizontal: 20 },
  allText: { fontSize: 13, color: '#98A5B3' },
});
