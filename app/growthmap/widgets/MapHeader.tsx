/*
 * Draws a bar over the top of a page: an optional avatar with name and age on the left, a centred
 * title and a close picture on the right. The bar is positioned absolutely, so the page below must
 * leave room for it itself. It keeps no state; a press on the picture goes straight to the
 * caller's `onClosePress`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import type { BabyInfo } from '@/framework/host';
import { formatAge } from '@/framework/utils/dates';
import type { ImageName } from '@/resources/images';
import { ImageView } from '@/widgets/basic/ImageView';
import { HEAD_HEIGHT, PAGE_TOP } from './pageTop';

interface MapHeaderProps {
  /** Nothing while it isn't known who is on the way. */
  baby?: BabyInfo;
  title: string;
  color: string;
  closePicture: ImageName;
  /** Hides what is scrolled under the head. */
  ground?: string;
  onClosePress: () => void;
}

/** The head of a growth map: whose it is, what it is called, and the way out. */
export function MapHeader({ baby, title, color, closePicture, ground, onClosePress }: MapHeaderProps) {
  // With `box-none` the gaps between the pictures let touches through to the map. `ground` must be
  // a six-digit hex colour, since `00` is appended as its alpha for the fade.
  return (
    <View pointerEvents="box-none" style={styles.head}>
      {ground && (
        <LinearGradient
          colors={[ground, ground, `${ground}00`]}
          locations={[0, 0.8, 1]}
          pointerEvents="none"
          style={styles.ground}
        />
      )}
      {baby && <ImageView source={G_URI_IMAGE(baby.avatarUrl)} resizeMode="cover" style={styles.avatar} />}
      {baby && (
        <View style={styles.baby}>
          <Text noFit numberOfLines={1} style={[styles.name, { color }]}>
            {baby.name}
          </Text>
          <Text noFit numberOfLines={1} style={[styles.age, { color }]}>
            {formatAge(baby.birthday)}
          </Text>
        </View>
      )}
      <Text accessibilityRole="header" noFit numberOfLines={1} style={[styles.title, { color }]}>
        {title}
      </Text>
      <ImageView accessibilityLabel="关闭" source={G_IMAGE(closePicture)} style={styles.close} onPress={onClosePress} />
    </View>
  );
}

/**
 * With a PAGE_TOP of 40 the ground is 40 + 50 + 20 = 110 high: solid for 88, then fading over the
 * last 22. The title's 95 is where the baby's column ends (45 + 50), taken on both sides to keep
 * it centred.
 */
const styles = StyleSheet.create({
  head: { position: 'absolute', top: PAGE_TOP, left: 0, right: 0, height: HEAD_HEIGHT },
  ground: { position: 'absolute', top: -PAGE_TOP, bottom: -20, left: 0, right: 0 },
  avatar: {
    position: 'absolute',
    top: 10,
    left: 10,
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: '#fff',
    overflow: 'hidden',
  },
  baby: { position: 'absolute', top: 0, bottom: 0, left: 45, width: 50, justifyContent: 'center' },
  name: { fontSize: 12, lineHeight: 16, fontWeight: '600' },
  age: { fontSize: 10, lineHeight: 13 },
  title: {
    position: 'absolute',
    left: 95,
    right: 95,
    fontSize: 18,
    lineHeight: HEAD_HEIGHT,
    fontWeight: '600',
    textAlign: 'center',
  },
  close: { position: 'absolute', top: 10, right: 10, width: 30, height: 30 },
});
