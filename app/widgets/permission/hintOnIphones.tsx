import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { isAndroidHost, VLKNativePlugin } from '@/framework/host';
import { Button } from '../basic/Button';

/**
 * What a question says. An iPhone doesn't tell the app whether something is off or only refused to it: there the hint names
 * the permission, with a way to the app's own page in the phone's settings.
 */
export const hintOnIphones = (message: string, hint: string): ReactNode =>
  isAndroidHost() ? (
    message
  ) : (
    <View>
      <Text style={styles.text}>{message}</Text>
      <Text style={[styles.text, styles.hint]}>{hint}</Text>
      <Button style={styles.way} onPress={() => VLKNativePlugin.gotoSetting()}>
        <Text style={[styles.text, styles.wayText]}>查看Velko的权限</Text>
      </Button>
    </View>
  );

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: ViewProps.COLOR_TITLE },
  hint: { marginTop: 8, color: ViewProps.COLOR_BODY },
  way: { alignSelf: 'center', paddingVertical: 8, paddingHorizontal: 12 },
  wayText: { color: ViewProps.COLOR_MAIN },
});
