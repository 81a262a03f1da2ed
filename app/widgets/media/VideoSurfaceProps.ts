import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoSurfaceHandle {
  seek(seconds: number): void;
}

/** Times are seconds; the duration is 0 while nobody knows it. */
export interface VideoSurfaceProps {
  ref?: Ref<VideoSurfaceHandle>;
  /** An address, or a video shipped with the app. */
  source: string | number;
  isPaused?: boolean;
  isLooping?: boolean;
  contentFit?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
  onLoad?: (times: { currentTime: number; duration: number }) => void;
  onProgress?: (currentTime: number) => void;
  onEnd?: () => void;
  /** The phone has paused the video: headphones were unplugged, or another app took the sound. */
  onInterrupt?: () => void;
  onError?: () => void;
}

/** Seconds between two reports of the position. */
export const PROGRESS_INTERVAL = 0.25;

export const knownDuration = (duration: number): number => (Number.isFinite(duration) ? duration : 0);
