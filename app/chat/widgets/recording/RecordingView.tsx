/*
 * Shows the volume bars in a box and covers them while a release would cancel. The bars stay
 * mounted under the cover, so the ref keeps pointing at them.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { VolumeBarsView } from './VolumeBarsView';

interface RecordingViewProps {
  /**
   * Goes to the bars and not to the box, because the owner calls `startAnimateWithVolume` through
   * it.
   */
  ref?: Ref<VolumeBarsView>;
  /** A release would drop what was said. */
  willCancel: boolean;
}

/** The box in which the voice moves. */
export const RecordingView = ({ ref, willCancel }: RecordingViewProps) => (
  <View style={styles.box}>
    <VolumeBarsView ref={ref} />
    {willCancel && (
      <View style={[StyleSheet.absoluteFill, styles.cover]}>
        <ImageView source={G_IMAGE('icon_record_voice_canel_1.png')} style={styles.cancel} />
      </View>
    )}
  </View>
);

/**
 * `overflow` cuts the cover to the box's round corners.
 */
const styles = StyleSheet.create({
  box: {
    width: G_DP(200),
    height: G_DP(100),
    justifyContent: 'center',
    borderRadius: G_DP(14),
    backgroundColor: ViewProps.COLOR_MAIN,
    overflow: 'hidden',
  },
  cover: { alignItems: 'center', justifyContent: 'center', backgroundColor: ViewProps.COLOR_MAIN },
  cancel: { width: 40, height: 40 },
});
