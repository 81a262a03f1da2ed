/*
 * Draws the card that covers the wait: a moving picture, a note on how long it may take and a
 * button to give up. It keeps no time itself; the 120s in its text repeat the scan limit of
 * `OpenBluetoothController`, so the two have to be changed together. `StayAwake` is mounted just
 * as long as the card.
 */
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { StayAwake } from '@/framework/screen/StayAwake';
import { NButton } from '@/widgets/basic/NButton';
import { DialogCard } from '@/widgets/dialogs/DialogCard';
import { MovingPicture } from '@/widgets/media/MovingPicture';

/** Stands over the page while the device is looked for and told. */
export const TransferDialog = ({ onQuit }: { onQuit: () => void }) => (
  <DialogCard style={styles.card}>
    <StayAwake />
    <MovingPicture name="cm_loading.gif" style={styles.loading} />
    <Text style={ViewProps.TEXT_TITLE}>正在进行蓝牙传输</Text>
    <Text style={ViewProps.TEXT_NOTE}>请大概等待120s，（请勿退出应用）</Text>
    <NButton isBordered text="退出配置" style={styles.quit} onPress={onQuit} />
  </DialogCard>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 10, padding: 24 },
  loading: { width: 60, height: 60 },
  quit: { width: 160, height: 42, marginTop: 8 },
});
