/*
 * Draws the membership card in two gradients: title, expiry and button above, the list of benefits
 * below. The colours follow from the membership record, while the button's text and effect are
 * given by the caller. Without a record the card still appears, in blue and without an expiry.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import type { BaiduVipEntity } from '@/domain/netDisk/records/BaiduVipEntity';
import { Text, ViewProps } from '@/framework';
import { formatDateString } from '@/framework/utils/dates';
import { Button } from '@/widgets/basic/Button';

/**
 * Each text is its own React key, so no two may be equal.
 */
const BENEFITS = [
  '*大文件在线播放不限速。',
  '*在线视频转音频播放。',
  '*网盘群文件在线播放不限速',
  '*提取码空间在线播放不限速。',
];

/** For super members of the net disk in gold, for others in blue and grey. */
const GOLD = { top: ['#F7DFB0', '#E3B871'], bottom: ['#FFF6E3', '#FBE9C7'], ink: '#5C3D12' } as const;
/**
 * Has the same keys as GOLD, so one destructuring serves both. With "as const" each pair of
 * colours stays a tuple of two instead of widening to a string array.
 */
const BLUE = { top: ['#DDE7F2', '#B7C9DC'], bottom: ['#F5F9FD', '#E6EEF6'], ink: ViewProps.COLOR_TITLE } as const;

interface MembershipCardProps {
  /** Nothing while it isn't known. */
  vip?: BaiduVipEntity;
  /**
   * Undefined or empty leaves out the button, and with it the only way to onPress.
   */
  action?: string;
  onPress: () => void;
}

/**
 * The expiry is shown for isVip() with an end_time above 0, so a missing end given as 0 doesn't
 * turn into a date. The value is scaled by 1000 before formatting: 1700000000 becomes
 * 1700000000000.
 */
export function MembershipCard({ vip, action, onPress }: MembershipCardProps) {
  // The optional chaining sends a missing record to BLUE as well.
  const { top, bottom, ink } = vip?.is_svip === 1 ? GOLD : BLUE;
  const color = { color: ink };
  return (
    <View style={styles.card}>
      <LinearGradient colors={top} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.top}>
        <View style={styles.texts}>
          <Text style={[styles.title, color]}>VelkoX百度网盘极速VIP会员</Text>
          {vip?.isVip() && vip.end_time > 0 && (
            <Text style={[ViewProps.TEXT_SMALL, color]}>
              有效期至：{formatDateString(vip.end_time * 1000, 'yyyy年mm月dd日')}
            </Text>
          )}
        </View>
        {action && (
          <Button accessibilityLabel={action} style={styles.button} onPress={onPress}>
            <Text noFit style={styles.buttonText}>
              {action}
            </Text>
          </Button>
        )}
      </LinearGradient>
      <LinearGradient colors={bottom} style={styles.bottom}>
        <Text style={[styles.heading, color]}>会员权益内容：</Text>
        {BENEFITS.map((benefit) => (
          <Text key={benefit} style={ViewProps.TEXT_NOTE}>
            {benefit}
          </Text>
        ))}
      </LinearGradient>
    </View>
  );
}

/**
 * The hidden overflow clips both gradients to the card's rounded corners; they have no radius of
 * their own.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: ViewProps.SPACE, borderRadius: ViewProps.CORNER, overflow: 'hidden' },
  top: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 84, padding: ViewProps.SPACE },
  texts: { flex: 1, gap: 4 },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '600' },
  button: {
    justifyContent: 'center',
    height: 32,
    paddingHorizontal: 14,
    borderRadius: 16,
    backgroundColor: ViewProps.COLOR_TITLE,
  },
  buttonText: { fontSize: 13, lineHeight: 32, fontWeight: '600', color: '#fff' },
  bottom: { gap: 4, padding: ViewProps.SPACE },
  heading: { fontSize: 14, fontWeight: '600', marginBottom: 2 },
});
