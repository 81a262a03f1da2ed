/*
 * Plays one video and draws its controls, with `playStatus` deciding what is on screen and whether
 * the `VideoSurface` is paused. The surface reports loading, progress, interruptions and errors,
 * and the handlers turn these into a status and a time. The seek bar works the other way: a drag
 * only moves the shown time, and the release seeks in the video. A single timer hides the
 * controls, leaving a thin progress line. The app's state pauses the video and starts it again.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState, Pressable, StyleSheet, View } from 'react-native';
import { Text, useHWContext, ViewProps } from '@/framework';
import { formatMinSec } from '@/framework/utils/dates';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';
import { LoadingView } from '../lists/LoadingView';
import { SeekBar } from '../media/SeekBar';
import { VideoFailure } from '../media/VideoFailure';
import { VideoSurface } from '../media/VideoSurface';
import type { VideoSurfaceHandle } from '../media/VideoSurfaceProps';

interface VideoTimes {
  /** Seconds. */
  currentTime: number;
  /**
   * Stays 0 until the video has loaded, which the code uses as the sign that nothing has been
   * loaded yet.
   */
  duration: number;
}

interface BookVideoViewProps {
  source?: { uri?: string } | string | number;
  uri?: string;
  onLoad?: (times: VideoTimes) => void;
  onPressClose?: () => void;
}

/**
 * `Pause` is the one status that stops the surface; in `Loading` it is unpaused too. The surface
 * loops, so reaching the end doesn't set `Complete`. That comes from a load that reports a
 * position already at the end.
 */
enum PlayStatus {
  Loading,
  Playing,
  Pause,
  Complete,
  Failed,
}

const CONTROLS_SHOWN_MS = 3000;
const PLAYED = '#FFB604';
const REST = '#fff';

/**
 * `source` wins over `uri`, in its object form as well: `{ uri }` is unwrapped first, and an empty
 * result falls back to the `uri` prop. If both are missing, this is logged and an empty address is
 * passed on.
 */
function readSource({ source, uri }: BookVideoViewProps): string | number {
  const address = (typeof source === 'object' ? source.uri : source) || uri;
  if (!address) Logger.info('视频的source或者uri不能为空');
  return address || '';
}

/** A book's video over the whole window. Its controls hide by themselves. */
export function BookVideoView(props: BookVideoViewProps) {
  const { onLoad, onPressClose } = props;
  const screenSize = useHWContext();
  // Read once, when the view is first drawn. Later changes of the props don't switch the video, so
  // another video needs a new view, for instance through a different `key`.
  const [source] = useState(() => readSource(props));
  const [playStatus, setPlayStatus] = useState(PlayStatus.Loading);
  const [{ currentTime, duration }, setTimes] = useState<VideoTimes>({ currentTime: 0, duration: 0 });
  const [isHidControl, setIsHidControl] = useState(false);
  const video = useRef<VideoSurfaceHandle>(null);
  // A ref and not state, because the timer and the progress callback must see the current value,
  // and a change needs no drawing.
  const isDragging = useRef(false);
  const hideTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A fraction from the two times, 30 of 120 seconds giving 0.25. The check avoids dividing by
  // zero before the video has loaded.
  const progress = duration > 0 ? currentTime / duration : 0;
  const isPlaying = playStatus === PlayStatus.Playing;
  const isFailed = playStatus === PlayStatus.Failed;

  // Clearing the old timer first keeps at most one pending, so the three seconds count from the
  // latest call.
  function hideControlsLater(): void {
    clearTimeout(hideTimer.current);
    hideTimer.current = setTimeout(() => {
      // Checked when the time is up and not when the timer starts, so controls under a dragging
      // finger stay.
      if (!isDragging.current) setIsHidControl(true);
    }, CONTROLS_SHOWN_MS);
  }

  function showControls(): void {
    setIsHidControl(false);
    hideControlsLater();
  }

  function toggleControls(): void {
    if (isHidControl) {
      showControls();
      return;
    }
    // A tap hides the controls at once, so the pending timer has nothing left to do.
    clearTimeout(hideTimer.current);
    setIsHidControl(true);
  }

  // Being an effect event, it sees the latest status and times although the listener is added just
  // once. On return, a video without a duration goes back to `Loading`, and one at its end is left
  // as it is. A failed video keeps its failure screen throughout.
  const handleAppState = useEffectEvent((state: string) => {
    if (isFailed) return;
    if (state.toLowerCase() !== 'active') setPlayStatus(PlayStatus.Pause);
    else if (duration === 0) setPlayStatus(PlayStatus.Loading);
    else if (progress < 1) setPlayStatus(PlayStatus.Playing);
  });
  const startHiding = useEffectEvent(hideControlsLater);
  // Runs once per mount. The cleanup also stops the timer, which would otherwise try to set state
  // after the view has closed.
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => handleAppState(state));
    startHiding();
    return () => {
      subscription.remove();
      clearTimeout(hideTimer.current);
    };
  }, []);

  function handleLoad(times: VideoTimes): void {
    setTimes(times);
    // Without the check on the duration, a video reporting 0 of 0 would count as finished.
    const isAtEnd = times.duration > 0 && times.currentTime === times.duration;
    setPlayStatus(isAtEnd ? PlayStatus.Complete : PlayStatus.Playing);
    onLoad?.(times);
  }

  // Changes the shown time only; the video itself moves through `seek`.
  function moveTo(position: number): void {
    setTimes({ currentTime: position, duration });
  }

  // Both conditions look at the status of the current drawing, so one tap can't pause and resume
  // in one go. While loading, a tap just brings the controls' timer back to its start.
  function togglePlaying(): void {
    showControls();
    if (isPlaying) setPlayStatus(PlayStatus.Pause);
    if (playStatus === PlayStatus.Pause) setPlayStatus(PlayStatus.Playing);
  }

  // `value` is a fraction of the duration: 0.25 of 120 seconds shows 30. The flag makes the
  // surface's progress reports be ignored, which would otherwise pull the thumb away from the
  // finger.
  function handleDrag(value: number): void {
    isDragging.current = true;
    setPlayStatus(PlayStatus.Pause);
    moveTo(value * duration);
  }

  // The shown time is set along with the seek, so the thumb stays where it was released and
  // doesn't wait for the next progress report.
  function handleRelease(value: number): void {
    isDragging.current = false;
    moveTo(value * duration);
    video.current?.seek(value * duration);
    setPlayStatus(PlayStatus.Playing);
  }

  // The full-size `Pressable` lies above the video but below the controls, so buttons get their
  // own taps and the rest toggles the controls. A failure removes the surface, and a reload mounts
  // a new one by returning to `Loading`. The close button stays on a failed video even if the
  // controls were hidden.
  return (
    <View style={[styles.window, screenSize]}>
      {!isFailed && (
        <VideoSurface
          ref={video}
          source={source}
          isLooping
          isPaused={playStatus === PlayStatus.Pause}
          contentFit="contain"
          style={StyleSheet.absoluteFill}
          onLoad={handleLoad}
          onProgress={(position) => !isDragging.current && moveTo(position)}
          onEnd={() => moveTo(duration)}
          onInterrupt={() => setPlayStatus(PlayStatus.Pause)}
          onError={() => setPlayStatus(PlayStatus.Failed)}
        />
      )}
      <Pressable
        accessibilityLabel={isHidControl ? '显示控制按钮' : '隐藏控制按钮'}
        style={StyleSheet.absoluteFill}
        onPress={toggleControls}
      />
      {isFailed && <VideoFailure onReload={() => setPlayStatus(PlayStatus.Loading)} />}
      {playStatus === PlayStatus.Loading && (
        <View style={styles.loading}>
          <LoadingView />
        </View>
      )}
      {isHidControl && !isFailed ? (
        <View style={styles.progressLine}>
          <View style={[styles.played, { width: `${progress * 100}%` }]} />
        </View>
      ) : (
        <>
          <View style={styles.closePlace}>
            <Button accessibilityLabel="关闭" style={styles.close} onPress={onPressClose}>
              <Image source={G_IMAGE('icon_alert_close.png') as number} tintColor="#fff" style={styles.closePicture} />
            </Button>
          </View>
          {!isFailed && (
            <View style={styles.bar}>
              <Button
                accessibilityLabel={isPlaying ? '暂停' : '播放'}
                preventDoubleClick={false}
                style={styles.play}
                onPress={togglePlaying}
              >
                <Image
                  source={G_IMAGE(isPlaying ? 'video_play.png' : 'video_pause.png') as number}
                  contentFit="contain"
                  style={styles.playPicture}
                />
              </Button>
              <Text noFit style={styles.time}>
                {formatMinSec(currentTime)}
              </Text>
              <SeekBar
                value={progress}
                playedColor={PLAYED}
                restColor={REST}
                thumbColor={PLAYED}
                style={styles.seekBar}
                onValueChange={handleDrag}
                onSlidingComplete={handleRelease}
              />
              <Text noFit style={[styles.time, styles.duration]}>
                {formatMinSec(duration)}
              </Text>
            </View>
          )}
        </>
      )}
    </View>
  );
}

/**
 * The loading layer lets touches through to the `Pressable` under it. The bar adds the bottom
 * margin to both its height and its padding, so its buttons keep `G_PD_WIDTH(60)` of room above
 * that margin.
 */
const styles = StyleSheet.create({
  window: { backgroundColor: ViewProps.COLOR_BLACK },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  progressLine: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 2, backgroundColor: REST },
  played: { height: 2, backgroundColor: PLAYED },
  closePlace: { position: 'absolute', top: G_STATUS_HEIGHT + 15, left: 0 },
  close: { width: 45, height: 45, alignItems: 'center', justifyContent: 'center' },
  closePicture: { width: 16, height: 16 },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    height: G_PD_WIDTH(60) + G_IOS_IPHONEX_MARGIN_BOTTOM,
    paddingRight: 15,
    paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM,
  },
  play: { width: G_PD_WIDTH(50), height: G_PD_WIDTH(50), alignItems: 'center', justifyContent: 'center' },
  playPicture: { width: 20, height: 20 },
  time: { width: 40, fontSize: 12, color: '#fff' },
  seekBar: { flex: 1 },
  duration: { marginLeft: G_PD_WIDTH(10) },
});
