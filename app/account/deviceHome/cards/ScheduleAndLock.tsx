/*
 * Draws two tiles side by side, one that opens the schedule and one that switches the child lock.
 * Both are the same Tile; the lock differs only by the props worked out from childLock. The lock's
 * value belongs to the caller: a press asks for a new one through onChildlock, and the tile
 * changes when the prop does.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

interface TileProps {
  title: string;
  subtitle: string;
  picture: ImageName;
  color: ColorValue;
  /** White texts on a strong colour. */
  isStrong?: boolean;
  /** For a tile that switches something. */
  isOn?: boolean;
  onPress: () => void;
}

/**
 * Becomes a switch for screen readers only when isOn is given. False still counts as given and
 * reads as a switch that is off; undefined spreads nothing and leaves the button's own role. The
 * strong text styles stand last in their arrays, so their colours win over the plain ones.
 */
function Tile({ title, subtitle, picture, color, isStrong, isOn, onPress }: TileProps) {
  return (
    <Button
      accessibilityLabel={`${title}，${subtitle}`}
      {...(isOn !== undefined && { accessibilityRole: 'switch', 'aria-checked': isOn })}
      style={[styles.tile, { backgroundColor: color }]}
      onPress={onPress}
    >
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[styles.title, isStrong && styles.strongTitle]}>
          {title}
        </Text>
        <Text numberOfLines={1} style={[styles.subtitle, isStrong && styles.strongSubtitle]}>
          {subtitle}
        </Text>
      </View>
      <ImageView source={G_IMAGE(picture)} style={styles.picture} />
    </Button>
  );
}

interface ScheduleAndLockProps {
  /** Without a value nobody knows yet how it is set; a press finds out. */
  childLock?: boolean;
  onSchedulePress: () => void;
  onChildlock: (isOn: boolean) => void;
}

/**
 * Undefined is tested first because it would otherwise read as off. So there are three titles: the
 * bare name, on and off.
 */
function nameOfLock(childLock?: boolean): string {
  if (childLock === undefined) return '童锁';
  return childLock ? '童锁:已开启' : '童锁:已关闭';
}

/** The way to the schedule, and the switch of the child lock. */
export function ScheduleAndLock({ childLock, onSchedulePress, onChildlock }: ScheduleAndLockProps) {
  // An unknown lock looks like one that is off, apart from its title and the missing switch role.
  // Since !undefined is true, a press on it calls onChildlock(true), just as a press on a lock
  // that is off.
  return (
    <View style={styles.row}>
      <Tile
        title="学习日程表"
        subtitle="定时熏听摩耳朵"
        picture="ic_device_home_schedule.png"
        color="#FFF1CC"
        onPress={onSchedulePress}
      />
      <Tile
        title={nameOfLock(childLock)}
        subtitle="禁止设备操作"
        picture={childLock ? 'ic_childlock_on.png' : 'ic_childlock_off.png'}
        color={childLock ? '#FF7A63' : '#E3F3FF'}
        isStrong={childLock}
        isOn={childLock}
        onPress={() => onChildlock(!childLock)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, marginTop: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE },
  tile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 76,
    paddingLeft: 11,
    paddingRight: 5,
    borderRadius: ViewProps.CORNER,
  },
  texts: { flex: 1, gap: 5 },
  title: { fontSize: 15, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  strongTitle: { color: '#fff' },
  subtitle: { fontSize: 11, color: ViewProps.COLOR_BODY_MINOR },
  strongSubtitle: { color: '#FFFFFFE0' },
  picture: { width: 36, height: 36 },
});
