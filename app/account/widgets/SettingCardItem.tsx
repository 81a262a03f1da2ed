import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

interface SettingCardItemProps {
  title: string;
  /** Lines that explain the setting. */
  detail?: readonly string[];
  isNeedPassword?: boolean;
  /** Only dims the card. */
  isWifiVer?: boolean;
  /** In the place of the arrow, as a rule a switch. */
  renderRightView?: () => ReactNode;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** One setting of the parents. */
export function SettingCardItem(props: SettingCardItemProps) {
  const { title, detail = [], isNeedPassword = false, isWifiVer = false, renderRightView, onPress, style } = props;
  const content = (
    <>
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <Text style={styles.title}>{title}</Text>
          {isNeedPassword && (
            <Text noFit style={styles.tag}>
              已激活
            </Text>
          )}
        </View>
        {detail.map((line, index) => (
          <Text key={index} style={[styles.detail, index === 0 && styles.firstDetail]}>
            {line}
          </Text>
        ))}
      </View>
      {renderRightView ? renderRightView() : <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />}
    </>
  );
  return (
    <View style={[styles.card, { opacity: isWifiVer ? 0.5 : 1 }, style, styles.ground]}>
      {onPress ? (
        <Button
          // A screen reader reaches a control at the right only when the row isn't one button.
          accessible={!renderRightView}
          accessibilityRole={renderRightView ? 'none' : 'button'}
          accessibilityLabel={renderRightView ? undefined : title}
          style={styles.row}
          onPress={onPress}
        >
          {content}
        </Button>
      ) : (
        <View style={styles.row}>{content}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 15, borderRadius: 14, overflow: 'hidden' },
  ground: { backgroundColor: ViewProps.BG_COLOR_2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 58,
    paddingHorizontal: 15,
    paddingVertical: 14,
  },
  texts: { flex: 1, marginRight: 10 },
  titleLine: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, fontSize: 16, fontWeight: '500', color: ViewProps.COLOR_TITLE },
  tag: {
    marginLeft: 8,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    fontSize: 10,
    color: ViewProps.COLOR_WARNING,
    backgroundColor: ViewProps.COLOR_EDIFY_WARNING,
    overflow: 'hidden',
  },
  detail: { marginTop: 8, fontSize: 13, lineHeight: 19, color: ViewProps.COLOR_BODY_MINOR },
  firstDetail: { marginTop: 13 },
  arrow: { width: 12, height: 12 },
});
