/*
 * Shows one native layer: a title bar, and below it the contents that the areas have registered
 * for the layer's code. The areas are loaded through Late when such a page is drawn, and a code
 * that none of them knows gets the plain page instead.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Late } from '@/framework/late/Late';
import { BackArrow } from './BackArrow';
import { hostPageTitles } from './hostPageTitles';
import type { NativeLayer } from './PhoneState';
import { PlainHostPage } from './PlainHostPage';
import { useSimulator } from './SimulatorContext';

/**
 * Kept outside the component so that Late receives the same function on each draw.
 */
const loadAreas = () => import('../areas/areas');

/** A page that the native host app draws itself, as far as its area has given it a look. */
export function NativePage({ layer: { tag, code, params } }: { layer: NativeLayer }) {
  const { phone } = useSimulator();
  const close = () => phone.close(tag);
  return (
    <View style={styles.page}>
      <Late load={loadAreas}>
        {({ areas }) => {
          // Several areas may add to one code; their contents then stand below each other in the
          // order of the areas. An area without this code adds nothing.
          const pages = areas.flatMap(({ nativePages }) => nativePages?.[code] ?? []);
          // The first title that isn't null or undefined wins: the caller's, an area's, the host's
          // list, then the general one.
          const title = params.title ?? pages.find((page) => page.title)?.title ?? hostPageTitles[code] ?? '手机应用';
          return (
            <>
              <View style={styles.bar}>
                <BackArrow onPress={close} />
                <Text numberOfLines={1} style={styles.title}>
                  {String(title)}
                </Text>
                <View style={styles.besideTitle} />
              </View>
              <ScrollView contentContainerStyle={styles.content}>
                {pages.map(({ Content }, index) => (
                  <Content key={index} params={params} close={close} />
                ))}
                {pages.length === 0 && <PlainHostPage params={params} />}
              </ScrollView>
            </>
          );
        }}
      </Late>
    </View>
  );
}

/**
 * The empty box beside the title is 48 wide like BackArrow, which keeps the title in the middle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 44, backgroundColor: '#F8F9FA' },
  bar: { flexDirection: 'row', alignItems: 'center', height: 44, backgroundColor: '#fff' },
  besideTitle: { width: 48 },
  title: { flex: 1, textAlign: 'center', fontSize: 17, fontWeight: '600', color: '#26323F' },
  content: { flexGrow: 1, padding: 20 },
});
