/*
 * Draws the start page of the simulated phone: a card for the current child, a grid of areas and a
 * way to the full list of routes. The card reads the world while it draws and relies on changes of
 * the phone's state to be drawn again, since the world itself isn't watched here. Areas start in
 * one of three ways, and those that are routes go through the same open function as the full list,
 * which fills in example parameters where none are given.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { findEntry } from '@/framework/entry/knownRoutes';
import { PunchIn } from '../areas/groups/PunchIn';
import { RunNextSchedule } from '../areas/schedule/RunNextSchedule';
import { deviceIcon } from '../world/deviceIcon';
import { allBabies, chooseBaby, familiesOf } from '../world/families';
import { currentBaby, currentDevice } from '../world/World';
import { AllScreens } from './AllScreens';
import { areas } from './areas';
import { loadExampleParams } from './loadExampleParams';
import { PhoneOwner } from './PhoneOwner';
import { usePhoneScreen, useSimulator } from './SimulatorContext';

/** The child and its device that the app is about. A tap chooses another one. */
function FamilyCard() {
  const { world, phone } = useSimulator();
  // A page that has closed may have changed the family.
  usePhoneScreen();
  const baby = currentBaby(world);
  const device = currentDevice(world);
  // A device that is online with 80 percent reads "在线 · 电量 80%"; without a device the line invites
  // the user to bind one.
  const state = device ? `${device.isOnline ? '在线' : '离线'} · 电量 ${device.battery}%` : '绑定一台设备，开始陪伴';
  // Only hidden children are dropped here; the current one is not filtered out. If none remain,
  // the card can't be pressed and its hint to change is left out.
  const others = allBabies(familiesOf(world)).filter(({ bigBaby }) => !bigBaby.hidden);
  const choose = (babyId: number) => {
    chooseBaby(world, babyId);
    // Choosing alters the world, which draws nothing by itself. The empty change alters no field
    // of the phone's state and is there to have the card drawn again, so it has to follow the
    // choice.
    phone.change({});
  };
  const offer = () =>
    phone.showDialog('换一个宝贝', '每一页说的都是这个宝贝和TA的设备', [
      ...others.map(({ bigBaby, baby: { babyId, deviceId } }) => {
        // A child is offered by the name of its device, found where the device's uid equals the
        // child's deviceId. Without a match the name is undefined and the title falls back to the
        // child's own name.
        const name = world.devices.find(({ uid }) => uid === deviceId)?.deviceName;
        return { title: name ?? `${bigBaby.name}，还没有设备`, onPress: () => choose(babyId) };
      }),
      { title: '取消' },
    ]);
  return (
    <Pressable accessibilityRole="button" disabled={others.length === 0} style={styles.card} onPress={offer}>
      <View style={styles.cardTexts}>
        <Text style={styles.hello}>{baby?.name ? `${baby.name}，你好` : '欢迎'}</Text>
        <Text style={styles.device}>{device?.deviceName ?? '还没有设备'}</Text>
        <Text style={styles.state}>{state}</Text>
        {others.length > 0 && <Text style={styles.change}>换一个宝贝 ›</Text>}
      </View>
      <Image source={deviceIcon(device?.codeName)} contentFit="contain" style={styles.deviceImage} />
    </Pressable>
  );
}

/** The simulated host app's own first page: the way into every area that is built. */
export function HomeScreen() {
  const { phone } = useSimulator();
  // This outlives a visit to a route: opening one from the full list doesn't reset it, so the list
  // is there again when that page closes.
  const [showsAll, setShowsAll] = useState(false);
  const open = async (routeName: string, params?: Record<string, unknown>) => {
    // The examples are awaited even when the caller brings parameters, so the page opens only
    // after the press handler has returned.
    const exampleParams = await loadExampleParams();
    // Parameters of the caller replace the example as a whole, they aren't merged: with { a: 1 }
    // given, an example { b: 2 } is ignored. An empty object counts as given, too.
    phone.openEntry(findEntry(routeName) ?? '', routeName, params ?? exampleParams[routeName]);
  };
  // This return must stay below the hooks, as React needs the same hooks in the same order on each
  // draw.
  if (showsAll) return <AllScreens onOpen={(routeName) => void open(routeName)} onClose={() => setShowsAll(false)} />;

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.head}>
          <Image source={G_IMAGE('icon_vlk.png') as number} contentFit="contain" style={styles.logo} />
          <PhoneOwner />
        </View>
        <FamilyCard />
        <View style={styles.grid}>
          {areas.map(({ title, icon, routeName, params, nativeCode, open: start }) => (
            <Pressable
              key={title}
              accessibilityRole="button"
              style={styles.area}
              onPress={() => {
                // The order decides: an area's own start function wins over a native code, and the
                // route is opened only if both are missing.
                if (start) start();
                else if (nativeCode) phone.openNative({ code: nativeCode });
                else void open(routeName, params);
              }}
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
        <View style={styles.onDevice}>
          <RunNextSchedule />
          <PunchIn />
        </View>
        <Pressable accessibilityRole="button" style={styles.all} onPress={() => setShowsAll(true)}>
          <Text style={styles.allText}>所有页面</Text>
        </Pressable>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 44, backgroundColor: '#F8F9FA' },
  content: { paddingTop: 16, paddingBottom: 40, paddingHorizontal: 20 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 12 },
  logo: { width: 117, height: 40 },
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
  change: { marginTop: 12, fontSize: 13, fontWeight: '600', color: '#26323F' },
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
  onDevice: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 10 },
  all: { alignSelf: 'center', height: 44, justifyContent: 'center', paddingHorizontal: 20 },
  allText: { fontSize: 13, color: '#98A5B3' },
});
