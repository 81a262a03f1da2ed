/*
 * Draws a round picture with one or two lines of text beside it. `hasBaby` decides between the
 * baby's own data and the default picture with a prompt. The prompts also need a `baby` object,
 * since null or undefined draws nothing at all.
 */
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { formatAge } from '@/framework/utils/dates';
import { Image } from '../basic/Image';

/** What the header reads of a baby. */
interface BabyHead {
  getUid(): string | number;
  getName(): string;
  getAvatar(): ImageSourcePropType;
  getBirthday(): string;
}

interface BabyHeaderViewProps {
  baby?: BabyHead | null;
  isLogin?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The current baby in one line, or what is missing: a login, or a baby. */
export function BabyHeaderView({ baby, isLogin = false, style }: BabyHeaderViewProps) {
  if (!baby) return null;
  // A uid may be a number or text, so 0 and '0' both count as no baby.
  const hasBaby = isLogin && Number(baby.getUid()) !== 0;
  // Logged in with uid '0' gives the prompt to add a baby; logged out gives the login text,
  // whatever the uid is.
  const name = hasBaby ? baby.getName() : isLogin ? '添加宝宝' : '用户未登录';
  // Empty text leaves out the second line, so `formatAge` is never called without a birthday.
  const birthday = hasBaby ? baby.getBirthday() : '';
  return (
    <View style={[styles.row, style]}>
      <View style={styles.frame}>
        <Image
          source={(hasBaby ? baby.getAvatar() : G_IMAGE('default_head.png')) as number}
          placeholder={G_IMAGE('default_head.png') as number}
          style={styles.picture}
        />
      </View>
      <View style={styles.lines}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {birthday ? (
          <Text numberOfLines={1} style={styles.age}>
            {formatAge(birthday)}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The frame is a little larger than the picture, so its background shows as a ring. Half of each
 * size is its corner radius, which makes both round.
 */
const HEIGHT = G_PD_WIDTH(50);
const PICTURE = G_PD_WIDTH(47);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', height: HEIGHT },
  frame: {
    width: HEIGHT,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: HEIGHT / 2,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  picture: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
  lines: { flex: 1, marginLeft: 10 },
  name: { fontSize: 17, fontWeight: '600', color: ViewProps.BG_COLOR_2 },
  age: { marginTop: 2, fontSize: 13, color: ViewProps.BG_COLOR_2 },
});
