import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';

/** In the bar of a page. Long names of folders differ at their ends. */
export const FolderTitle = ({ name }: { name: string }) => (
  <Text noFit accessibilityRole="header" numberOfLines={1} ellipsizeMode="middle" style={styles.title}>
    {name}
  </Text>
);

const styles = StyleSheet.create({
  title: { fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
