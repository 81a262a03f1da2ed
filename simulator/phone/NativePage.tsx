import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Late } from '@/framework/late/Late';
import type { NativeLayer } from './PhoneState';
import { useSimulator } from './SimulatorContext';

const loadAreas = () => import('../areas/areas');

/** Stands for a page that the native host app draws itself. */
export function NativePage({ layer }: { layer: NativeLayer }) {
  const { phone } = useSimulator();
  const close = () => phone.close(layer.tag);
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <Pressable accessibilityRole="button" accessibilityLabel="返回" style={styles.back} onPress={close}>
          <Text style={styles.backText}>‹</Text>
        </Pressable>
        <Text numberOfLines={1} style={styles.title}>
          {layer.code}
        </Text>
        <View style={styles.back} />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.note}>手机应用的原生页面</Text>
        <Late load={loadAreas}>
          {({ areas }) =>
            areas.map(({ nativePages }, index) => {
              const { Content } = nativePages?.[layer.code] ?? {};
              return Content && <Content key={index} params={layer.params} close={close} />;
            })
          }
        </Late>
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
