/*
 * Shows the device's picture, name, state and ID, or an offer to bind one when the child has none.
 * The button for switching devices stays in both cases.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import type { CurrentBabyEntity } from '../records/CurrentBabyEntity';

interface DeviceRowProps {
  baby: CurrentBabyEntity;
  /**
   * The device's picture; it comes apart from baby, which has the name and the ID.
   */
  icon?: string;
  isOnline: boolean;
  /**
   * Gets no argument, so the caller has to take the ID from its own state.
   */
  onCopy: () => void;
  onSwtichDevice: () => void;
  onBindDebice: () => void;
}

/** The device that the child uses, and whether it is on. */
export function DeviceRow({ baby, icon, isOnline, onCopy, onSwtichDevice, onBindDebice }: DeviceRowProps) {
  // The picture is at full strength only when there is a device and it is online; without a device
  // it is dimmed whatever isOnline says. The dot needs a device too, and is grey until onlineDot
  // overrides its colour. Name, state and ID lie in one button that copies the ID, so a single
  // label reads all of them out together with what a press does.
  const { hasDevice, deviceName, deviceId } = baby;
  return (
    <View style={styles.row}>
      <View>
        <ImageView source={G_URI_IMAGE(icon)} style={[styles.picture, !(hasDevice && isOnline) && styles.offline]} />
        {hasDevice && <View style={[styles.dot, isOnline && styles.onlineDot]} />}
      </View>
      {hasDevice ? (
        <View style={styles.texts}>
          <Button
            accessibilityLabel={`${deviceName}，${isOnline ? '在线' : '离线'}，复制设备ID ${deviceId}`}
            onPress={onCopy}
          >
            <Text numberOfLines={1} style={styles.name}>
              {deviceName}
            </Text>
            <View style={styles.idRow}>
              <Text noFit style={[styles.state, isOnline && styles.onlineState]}>
                {isOnline ? '在线' : '离线'}
              </Text>
              <Text numberOfLines={1} style={styles.id}>
                {`ID:${deviceId}`}
              </Text>
            </View>
          </Button>
        </View>
      ) : (
        <View style={styles.texts}>
          <Text style={styles.name}>暂无设备</Text>
          <Button style={styles.bind} onPress={onBindDebice}>
            <Text style={styles.bindTitle}>去绑定</Text>
          </Button>
        </View>
      )}
      <NButton isSmall isBordered text="切换设备" onPress={onSwtichDevice} />
    </View>
  );
}

/**
 * The online styles hold only colours and must follow their base styles in the arrays to take
 * effect. The dot's white border sets it off from the picture beneath it. The ID may shrink, so a
 * long one is cut short instead of pushing out the state beside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 10, marginBottom: 14 },
  picture: { width: 74, height: 74 },
  offline: { opacity: 0.45 },
  dot: {
    position: 'absolute',
    right: 4,
    bottom: 2,
    width: 16,
    height: 16,
    borderRadius: 8,
    borderWidth: 3,
    borderColor: '#fff',
    backgroundColor: ViewProps.COLOR_WEAK_TEXT,
  },
  onlineDot: { backgroundColor: '#45C88B' },
  texts: { flex: 1, marginHorizontal: 12 },
  idRow: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 6 },
  state: {
    paddingHorizontal: 6,
    borderRadius: 8,
    fontSize: 11,
    lineHeight: 16,
    overflow: 'hidden',
    color: ViewProps.COLOR_BODY_MINOR,
    backgroundColor: ViewProps.COLOR_SPLIT,
  },
  onlineState: { color: '#1E9E66', backgroundColor: '#DDF6EA' },
  name: { fontSize: 16, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  id: { flexShrink: 1, fontSize: 12, color: ViewProps.COLOR_SUBTITLE },
  bind: { alignSelf: 'flex-start', marginTop: 4 },
  bindTitle: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_MAIN },
});
