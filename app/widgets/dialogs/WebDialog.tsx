/*
 * Shows HTML on a card with a cancel and an agree button below it. The page runs the height
 * script, its report comes back as a message, and the height read from it becomes the height of
 * the web view, kept as the only state here. The card doesn't close itself: both buttons just call
 * the caller's callbacks.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, useHWContext, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { WEBVIEW_HEIGHT_SCRIPT } from '../media/pageHeightScript';
import { WebPage } from '../media/WebPage';

interface WebDialogProps {
  html: string;
  /** The cookie that signs the user in on the page. */
  getSignIn: () => Promise<string>;
  onCancelPress: () => void;
  onAgreePress: () => void;
}

const SMALLEST_HEIGHT = 180;
const LARGEST_HEIGHT = 360;

/**
 * Gives 0 for a message that isn't JSON, is `null` or has no usable height, so NaN can't get into
 * the style.
 */
function readHeight(message: string): number {
  try {
    return Number((JSON.parse(message) as { height?: number } | null)?.height) || 0;
  } catch {
    return 0;
  }
}

/** Rules that the server wrote, to agree to. */
export function WebDialog({ html, getSignIn, onCancelPress, onAgreePress }: WebDialogProps) {
  // The card is 30 narrower than this width and centred, which leaves 15 on either side: 390 gives
  // a card of 360.
  const { width } = useHWContext();
  const [height, setHeight] = useState(SMALLEST_HEIGHT);
  // Keeps the height from 180 to 360: a report of 90 gives 180, 250 stays 250 and 900 gives 360.
  // An unreadable message counts as 0 and so gives 180.
  const fitHeight = (message: string): void =>
    setHeight(Math.min(LARGEST_HEIGHT, Math.max(SMALLEST_HEIGHT, readHeight(message))));
  return (
    <View style={[styles.card, { width: width - 30 }]}>
      <WebPage
        source={{ html, baseUrl: '' }}
        script={WEBVIEW_HEIGHT_SCRIPT}
        style={{ height }}
        getSignIn={getSignIn}
        onReport={fitHeight}
      />
      <View style={styles.buttons}>
        <Button style={[styles.button, styles.cancel]} onPress={onCancelPress}>
          <Text style={styles.cancelText}>取消</Text>
        </Button>
        <Button style={[styles.button, styles.agree]} onPress={onAgreePress}>
          <Text style={styles.agreeText}>同意规则</Text>
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'center', padding: 15, borderRadius: 12, backgroundColor: ViewProps.BG_COLOR_2 },
  buttons: { flexDirection: 'row', gap: 20, marginTop: 15, marginBottom: 5 },
  button: { flex: 1, height: 45, borderRadius: 22.5, alignItems: 'center', justifyContent: 'center' },
  cancel: { backgroundColor: ViewProps.COLOR_BG_LABEL },
  cancelText: { fontSize: 17, fontWeight: '600', color: ViewProps.COLOR_BODY },
  agree: { backgroundColor: ViewProps.COLOR_MAIN },
  agreeText: { fontSize: 17, fontWeight: '600', color: '#fff' },
});
