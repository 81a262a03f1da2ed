import { StyleSheet, View } from 'react-native';
import { findEntry } from '@/framework/entry/knownRoutes';
import type { JumpRecord } from '@/framework/host';
import { getJSON } from '@/framework/utils/records';
import { WebPage } from '@/widgets/media/WebPage';
import { useSimulator } from '../../../phone/SimulatorContext';
import type { NativePageProps } from '../../SimulatedArea';

/** A page of the web inside the host: help, terms, activities. It can lead to pages of the app. */
export function WebArticle({ params: { linkUrl, url } }: NativePageProps) {
  const { phone } = useSimulator();
  if (!linkUrl && !url) return null;
  const open = (text: string) => {
    const { code = '', params } = getJSON<JumpRecord>(text) ?? {};
    const entry = findEntry(code);
    if (entry) phone.openEntry(entry, code, params);
  };
  return (
    <View style={styles.page}>
      <WebPage source={{ uri: String(linkUrl ?? url) }} style={styles.page} onMessage={open} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
});
