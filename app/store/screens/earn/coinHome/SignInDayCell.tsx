/*
 * Draws one day as a button with the date, a picture and the points, all styled from the day's
 * `status`. The status picks an entry from a table, which also decides whether a press gets
 * through to the caller. The cell keeps no state and hands the day itself back on a press. Its
 * height is exported because the panel around it adds it into its own fixed heights.
 */
import { type ColorValue, StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { formatDateString } from '@/framework/utils/dates';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { SignInDay } from '../../../records/MyTasks';

interface DayLook {
  background: ColorValue;
  text: ColorValue;
  picture: ImageName;
  /** For screen readers. */
  state: string;
  canSign?: boolean;
}

/**
 * `Partial` makes a status that isn't listed give `undefined`, so the cell must cope with having
 * no look.
 */
const LOOKS: Partial<Record<string, DayLook>> = {
  unfinished: { background: '#F2F6FA', text: '#B8C2CC', picture: 'sign_unfinished.png', state: '未签到' },
  finished: { background: '#F2F6FA', text: '#B8C2CC', picture: 'sign_finished.png', state: '已签到' },
  normal: { background: '#FFC925', text: '#fff', picture: 'sign_normal.png', state: '可以签到', canSign: true },
  locked: { background: '#FFF8E6', text: ViewProps.COLOR_MAIN, picture: 'sign_locked.png', state: '还没有到' },
};

/** One day of the sign-in. */
export function SignInDayCell({ day, onPress }: { day: SignInDay; onPress: (day: SignInDay) => void }) {
  // Without a look the text takes the body colour and the picture is left out. The button stays
  // enabled then, since `disabled` needs a look that lacks `canSign`.
  const look = LOOKS[day.status];
  const color = look?.text ?? ViewProps.COLOR_BODY;
  const date = formatDateString(day.day, 'mm.dd');
  return (
    <Button
      accessibilityLabel={`${date}，${look?.state ?? ''}，${day.points}Vel币`}
      disabled={look !== undefined && !look.canSign}
      disabledOpacity={1}
      style={[styles.cell, { backgroundColor: look?.background }]}
      onPress={() => onPress(day)}
    >
      <Text noFit numberOfLines={1} style={[styles.text, { color }]}>
        {date}
      </Text>
      {look && <ImageView source={G_IMAGE(look.picture)} style={styles.picture} />}
      <Text noFit numberOfLines={1} style={[styles.text, { color }]}>{`+${day.points}`}</Text>
    </Button>
  );
}

/**
 * The scaled 22 is the picture. Of the 43, two text lines of 15 take 30, and `space-evenly`
 * spreads the other 13.
 */
export const DAY_HEIGHT = G_PD_WIDTH(22) + 43;

const styles = StyleSheet.create({
  cell: {
    width: G_PD_WIDTH(285) / 7,
    height: DAY_HEIGHT,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderRadius: G_PD_WIDTH(10),
  },
  text: { fontSize: 11, lineHeight: 15 },
  picture: { width: G_PD_WIDTH(22), height: G_PD_WIDTH(22) },
});
