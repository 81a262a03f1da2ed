/*
 * Draws the picture and the text that accompany a pull to refresh; the status alone decides the
 * text.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Image } from '../basic/Image';

/**
 * A status that isn't listed gives no text, and the picture is shown all the same.
 */
const TEXTS: Record<string, string> = {
  waiting: '',
  pulling: '下拉开始刷新',
  pullingEnough: '释放立即刷新',
  refreshing: '正在刷新',
  rebound: '刷新完成',
};

/** Stands above a list that is pulled down. */
export function LargeListRefreshHeader({ status }: { status: string }) {
  return (
    <View style={styles.header}>
      <Image source={G_IMAGE('header_refresh.gif') as number} contentFit="contain" style={styles.picture} />
      <Text accessibilityLiveRegion="polite" style={styles.text}>
        {TEXTS[status]}
      </Text>
    </View>
  );
}

/**
 * The picture's 70 and the gap of 6 leave 24 of the fixed height for the text.
 */
const styles = StyleSheet.create({
  header: { height: 100, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 70, height: 70 },
  text: { marginTop: 6, fontSize: 10, color: '#4D4D4D' },
});
