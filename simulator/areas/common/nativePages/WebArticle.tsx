import { StyleSheet, View } from 'react-native';
import { WebPage } from '@/widgets/media/WebPage';
import type { NativePageProps } from '../../SimulatedArea';

/** A page of the web inside the host: help, terms, activities. */
export const WebArticle = ({ params: { linkUrl, url } }: NativePageProps) =>
  linkUrl || url ? (
    <View style={styles.page}>
      <WebPage source={{ uri: String(linkUrl ?? url) }} style={styles.page} />
    </View>
  ) : null;

const styles = StyleSheet.create({
  page: { flex: 1 },
});
