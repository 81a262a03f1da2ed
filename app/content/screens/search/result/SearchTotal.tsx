/*
 * Draws a line with the number of results, or nothing when the total is 0.
 */
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';

/** How much was found of one kind. */
export const SearchTotal = ({ total }: { total: number }) =>
  total ? <Text style={styles.total}>{`为您找到${total}个相关资源`}</Text> : null;

const styles = StyleSheet.create({
  total: { ...ViewProps.TEXT_SMALL, paddingHorizontal: ViewProps.SPACE, lineHeight: 22 },
});
