import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { WechatContent } from '@/framework/host/HostModules';
import { INVITATION_ADDRESS, InvitationLink } from '../areas/account/InvitationLink';
import { NfcBinding } from '../areas/account/NfcBinding';
import { PeriodEditor } from '../areas/account/PeriodEditor';
import type { NativeLayer } from './PhoneState';
import { useSimulator } from './SimulatorContext';

/** Stands for a page that the native host app draws itself. */
export function NativePage({ layer }: { layer: NativeLayer }) {
  const { phone } = useSimulator();
  const { url = '' } = (layer.params.content ?? {}) as WechatContent;
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="返回"
          style={styles.back}
          onPress={() => phone.close(layer.tag)}
        >
          <Text style={styles.backText}>‹</Text>
        </Pressable>
        <Text numberOfLines={1} style={styles.title}>
          {layer.code}
        </Text>
        <View style={styles.back} />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.note}>手机应用的原生页面</Text>
        {url.startsWith(INVITATION_ADDRESS) && <InvitationLink url={url} />}
        {layer.code === 'DeviceSettingWeeks' && <PeriodEditor layer={layer} />}
        {layer.code === 'QrcodeScanHome' && <NfcBinding layer={layer} />}
        <Text selectable style={styles.params}>
          {JSON.stringify(layer.params, null, 2)}
        </Text>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 44, backgroundColor: '#F8F9FA' },
  bar: { flexDirection: 'row', alignItems: 'center', height: 44, backgroundColor: '#fff' },
  back: { width: 56, height: 44, alignItems: 'center', justifyContent: 'center' },
  backText: { fontSize: 30, lineHeight: 34, color: '#596C80' },
  title: { flex: 1, textAlign: 'center', fontSize: 17, fontWeight: '600', color: '#26323F' },
  content: { padding: 20 },
  note: { marginBottom: 12, fontSize: 13, color: '#98A5B3' },
  params: { fontSize: 13, lineHeight: 20, color: '#596C80' },
});
