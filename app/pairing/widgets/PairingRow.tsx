import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Image } from '@/widgets/basic/Image';
import { BlePairingInfo } from '../protocol/BlePairingInfo';
import { SpinningImage } from './SpinningImage';

interface PairingRowProps {
  info: BlePairingInfo;
  onPress: () => void;
}

/** A device that was found, or a step with the lines that tell how it goes. */
export function PairingRow({ info, onPress }: PairingRowProps) {
  const { title, titleColor, buttonRight, iconStyle, children = [] } = info;
  return (
    <View>
      <Card
        isInset
        accessibilityRole={buttonRight ? 'button' : 'text'}
        accessibilityLabel={`${buttonRight} ${title}`.trim()}
        pressInOpacity={buttonRight ? undefined : 1}
        style={styles.bar}
        onPress={onPress}
      >
        <Text style={[styles.title, { color: titleColor }]}>{title}</Text>
        {buttonRight ? <Text style={styles.action}>{buttonRight}</Text> : null}
        {iconStyle === BlePairingInfo.ICON_STYLE_SUCCESS && (
          <Image source={G_IMAGE('icon_config_item_success.png') as number} style={styles.icon} />
        )}
        {iconStyle === BlePairingInfo.ICON_STYLE_RUNNING && (
          <SpinningImage source={G_IMAGE('icon_config_step_running.png')} style={styles.icon} />
        )}
      </Card>
      {children.map((line, index) => (
        <Text key={index} style={[styles.line, { color: line.titleColor }]}>
          {line.title}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: G_DP(52),
    marginTop: ViewProps.SPACE_SMALL,
    paddingHorizontal: ViewProps.SPACE,
  },
  title: { flex: 1, fontSize: 16, lineHeight: 22 },
  action: { marginLeft: 12, fontSize: 15, fontWeight: '600', color: '#FFAD10' },
  icon: { width: G_DP(20), height: G_DP(20), marginLeft: 12 },
  line: { marginTop: 6, marginHorizontal: ViewProps.SPACE, fontSize: 14, lineHeight: 21 },
});
