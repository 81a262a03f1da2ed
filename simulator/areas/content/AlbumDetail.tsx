/*
 * Shows one album with its tracks and turns the buttons into calls of the native plugin, jumps to
 * other pages, or edits of the simulated world. The album is found first, from a planned course or
 * from the uid in the params, and everything below depends on it. The black list and the
 * favourites are arrays that belong to the world and are edited in place, while two state values
 * mirror them so that the buttons change their titles.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { findEntry } from '@/framework/entry/knownRoutes';
import { usePhoneScreen, useSimulator } from '../../phone/SimulatorContext';
import { coursesOf } from '../edify/courses';
import { isOlder } from '../edify/firstCourses';
import { favouritesOf } from '../guard/albums';
import type { NativePageProps } from '../SimulatedArea';
import { ledgerOf } from '../store/CoinLedger';
import { albumGoods } from '../store/goods';
import { blackListOf } from './blackList';
import { type CatalogueTrack, findAlbum, tracksOf } from './catalogue';

const Choice = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable accessibilityRole="button" style={styles.choice} onPress={onPress}>
    <Text style={styles.choiceText}>{title}</Text>
  </Pressable>
);

/**
 * Minutes aren't split into hours: 125 seconds give "2:05", and 3600 give "60:00".
 */
const lengthOf = (seconds: number): string => `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

interface TrackRowProps {
  track: CatalogueTrack;
  /**
   * The place shown to the reader, counted from 1; the callbacks are already bound to the index,
   * which counts from 0.
   */
  number: number;
  onPlay: () => void;
  onPush: () => void;
}

const TrackRow = ({ track: { name, duration }, number, onPlay, onPush }: TrackRowProps) => (
  <View style={styles.track}>
    <Pressable accessibilityRole="button" accessibilityLabel={`播放 ${name}`} style={styles.play} onPress={onPlay}>
      <Text numberOfLines={1} style={styles.trackName}>{`${number}. ${name}`}</Text>
      <Text style={styles.note}>{lengthOf(duration)}</Text>
    </Pressable>
    <Pressable accessibilityRole="button" accessibilityLabel={`推送 ${name}`} style={styles.push} onPress={onPush}>
      <Text style={styles.pushText}>推送</Text>
    </Pressable>
  </View>
);

/** The host's page of an album. From here it is played, bought, planned, collected, or kept from the child. */
export function AlbumDetail({ params }: NativePageProps) {
  const { world, phone, native } = useSimulator();
  // The page that sells it may have closed just now.
  usePhoneScreen();
  // This has to be the world's own array, not a copy, because toggle edits it and the server's
  // answers read the same list.
  const blackList = blackListOf(world);
  const { currentDeviceId: deviceId } = world;
  // When the page is opened from a plan, the course's source decides which album is shown, ahead
  // of params.uid. Without a deviceEdifyId the comparison is with NaN, which equals no uid, so
  // nothing is found and params.uid is used.
  const planned = coursesOf(world, deviceId).list.find(({ uid }) => uid === Number(params.deviceEdifyId));
  const album = findAlbum(planned?.sourceId ?? params.uid);
  // The list gives only the starting value; later renders keep the state. The hooks stand before
  // the return for a missing album, as React needs the same hooks in each render, so the album may
  // still be undefined here.
  const [isBlocked, setBlocked] = useState(blackList.includes(Number(album?.uid)));
  const favourites = favouritesOf(world);
  const [isKept, setKept] = useState(favourites.some(({ uid }) => uid === album?.uid));
  if (!album) return <Text style={styles.note}>这个专辑已经下架了</Text>;

  const { uid, name, coverUrl } = album;
  const tracks = tracksOf(uid);
  const price = albumGoods(uid)?.price;
  // An album without a price isn't for sale and shows no price line at all. One with a price shows
  // it until the ledger owns the album; then '已购买' takes its place and the buy button goes.
  const isForSale = price !== undefined && !ledgerOf(world).owns('album', uid);
  const open = (routeName: string, page: object) => phone.openEntry(findEntry(routeName) ?? '', routeName, { ...page });
  const toggle = () => {
    // The array is edited first and the state set afterwards, because a change inside the array
    // doesn't make React render. A newly blocked album goes to the front, which keeps the latest
    // first.
    if (isBlocked) blackList.splice(blackList.indexOf(uid), 1);
    else blackList.unshift(uid);
    setBlocked(!isBlocked);
  };
  const keep = () => {
    // The place is looked up at the time of the press, so the list itself decides between adding
    // and removing. A place of -1 means the album wasn't kept: it goes to the front and the state
    // becomes true.
    const place = favourites.findIndex((favourite) => favourite.uid === uid);
    if (place < 0) favourites.unshift(album);
    else favourites.splice(place, 1);
    setKept(place < 0);
  };
  // The whole track list goes along with the index to start from, so the button above the list
  // passes 0 and a row passes its own place. If the plugin lacks the method, the optional call
  // does nothing.
  const play = (index: number) =>
    native.VLKNativePlugin.doOpenNativePlayerCenter?.({
      tracks,
      index,
      isOpen: true,
      sourcePageCode: 'AlbumDetail',
      sourceButtonCode: 'play',
    });
  const push = (index: number) => native.VLKNativePlugin.pushTracksToDevice?.({ tracks }, index);
  const listen = () => {
    const course = { sourceType: 'ALBUM', sourceId: uid, resourceId: uid, name };
    // Older devices take the album through the calendar call, as JSON text. For the others the
    // planning page opens with the course, in which the album's uid is both the source and the
    // resource.
    if (isOlder(world, deviceId)) native.VLKNativePlugin.joinToCalendar?.(JSON.stringify({ uid, name }));
    else open('EdifyAdjustPlanNew', course);
  };

  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <Image source={coverUrl} contentFit="cover" style={styles.cover} />
        <View style={styles.facts}>
          <Text numberOfLines={3} style={styles.name}>
            {name}
          </Text>
          <Text style={styles.note}>{`共${tracks.length}首`}</Text>
          {price !== undefined && <Text style={styles.note}>{isForSale ? `${price}Vel币` : '已购买'}</Text>}
        </View>
      </View>
      <View style={styles.choices}>
        {isForSale && <Choice title="购买专辑" onPress={() => open('CommodityPay', { uid, type: 'album' })} />}
        <Choice title="播放" onPress={() => play(0)} />
        {!isBlocked && <Choice title="推送设备" onPress={() => push(0)} />}
        <Choice title="加入日程" onPress={() => open('ScheduleDetails', { type: 'my_collect_album', uid, name })} />
        <Choice title="加入熏听" onPress={listen} />
        <Choice title={isKept ? '取消收藏' : '收藏'} onPress={keep} />
        <Choice title={isBlocked ? '移出黑名单' : '加入黑名单'} onPress={toggle} />
      </View>
      {tracks.map((track, index) => (
        <TrackRow
          key={track.uid}
          track={track}
          number={index + 1}
          onPlay={() => play(index)}
          onPush={() => push(index)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16 },
  head: { flexDirection: 'row', gap: 16 },
  cover: { width: 110, height: 110, borderRadius: 14 },
  facts: { flex: 1, gap: 6, justifyContent: 'center' },
  name: { fontSize: 18, lineHeight: 25, fontWeight: '600', color: '#26323F' },
  note: { fontSize: 13, color: '#7A8A99' },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  choice: {
    flexGrow: 1,
    flexBasis: '30%',
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: '#FFD321',
  },
  choiceText: { fontSize: 14, fontWeight: '600', color: '#26323F' },
  track: { flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: 12 },
  play: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  trackName: { flex: 1, fontSize: 15, color: '#26323F' },
  push: { height: 44, justifyContent: 'center', paddingHorizontal: 8 },
  pushText: { fontSize: 14, fontWeight: '600', color: '#E07B00' },
});
