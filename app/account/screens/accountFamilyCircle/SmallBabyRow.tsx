import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import type { SmallBabyEntity } from '../../records/SmallBabyEntity';

interface SmallBabyRowProps {
  baby: SmallBabyEntity;
  /** A new device looks for its baby. */
  isBinding: boolean;
  isCurrent: boolean;
  onPress: () => void;
  onButtonPress: () => void;
}

/** One device of a child. */
export function SmallBabyRow({ baby, isBinding, isCurrent, onPress, onButtonPress }: SmallBabyRowProps) {
  const { name, icon, info, hasDevice } = baby;
  const bindText = hasDevice ? '替换' : '绑定';
  return (
    <View style={styles.row}>
      <View style={styles.deviceArea}>
        <Button style={styles.device} onPress={onPress}>
          <ImageView needPlaceholder source={G_URI_IMAGE(icon)} style={styles.picture} />
          <View style={styles.texts}>
            {name ? (
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
            ) : null}
            {info ? (
              <Text numberOfLines={1} style={styles.info}>
                {info}
              </Text>
            ) : null}
          </View>
        </Button>
      </View>
      {isCurrent && !isBinding ? (
        <ImageView accessibilityLabel="当前使用" source={G_IMAGE('icon_group_selected.png')} style={styles.selected} />
      ) : (
        <NButton
          isBordered
          text={isBinding ? bindText : '切换'}
          style={styles.button}
          textStyle={styles.buttonText}
          onPress={onButtonPress}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 73,
    marginBottom: 10,
    paddingRight: 12,
    borderRadius: 10,
    backgroundColor: ViewProps.COLOR_BG,
  },
  deviceArea: { flex: 1 },
  device: { flexDirection: 'row', alignItems: 'center', height: 73, paddingLeft: 12 },
  picture: { width: 48, height: 48, borderRadius: 10, overflow: 'hidden' },
  texts: { flex: 1, marginHorizontal: 12, gap: 4 },
  name: { fontSize: 15, color: ViewProps.COLOR_TITLE },
  info: { fontSize: 12, color: ViewProps.COLOR_SUBTITLE },
  selected: { width: 22, height: 22, marginHorizontal: 19 },
  button: { width: 60, height: 30 },
  buttonText: { fontSize: 13, fontWeight: 'normal' },
});
