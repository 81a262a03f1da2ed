import { LinearGradient } from 'expo-linear-gradient';
import { Component, createRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/framework';
import { RecordingArcView } from './RecordingArcView';
import { RecordingView } from './RecordingView';
import type { VolumeBarsView } from './VolumeBarsView';

/** "cancel": a release drops the recording. "short": it was too short to be sent. */
type RecordingStatus = 'normal' | 'cancel' | 'short';

interface ChitChatRecordingState {
  isShown: boolean;
  status: RecordingStatus;
}

/** Lies over the page while the parent speaks. Its page shows it and says what a release would do. */
export class ChitChatRecording extends Component<object, ChitChatRecordingState> {
  override state: ChitChatRecordingState = { isShown: false, status: 'normal' };

  private readonly bars = createRef<VolumeBarsView>();

  show(isShown: boolean): void {
    this.setState({ isShown });
  }

  setStatus(status: RecordingStatus): void {
    this.setState({ status });
    if (status === 'short') this.show(false);
  }

  startAnimateWithVolume(volume: number): void {
    this.bars.current?.startAnimateWithVolume(volume);
  }

  override render(): ReactNode {
    if (!this.state.isShown) return null;
    const willCancel = this.state.status === 'cancel';
    return (
      // The finger stays on the button below.
      <LinearGradient pointerEvents="none" colors={['#26323F95', '#26323FE3']} style={styles.layer}>
        <RecordingView ref={this.bars} willCancel={willCancel} />
        <Text noFit accessibilityLiveRegion="polite" style={styles.hint}>
          {willCancel ? '松开手指，取消发送' : '手指上滑，取消发送'}
        </Text>
        <RecordingArcView color={willCancel ? '#DAE0E6' : '#fff'} />
      </LinearGradient>
    );
  }
}

const styles = StyleSheet.create({
  // Also over the navigation bar.
  layer: { ...StyleSheet.absoluteFill, zIndex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  hint: { marginTop: 70, marginBottom: 12, fontSize: 14, color: '#fff' },
});
