/*
 * Plays one looping video across the window, turned on its side, with its own controls on top.
 * `VideoSurface` does the playing and reports load, progress, interruption and errors; the
 * handlers turn these into `playStatus`, which picks the button, the loading cover or the failure
 * view. Control goes back to the surface through `isPaused`, through `seek` on its ref and through
 * a new `key`. Dragging the slider keeps a separate position, so progress reports don't pull the
 * thumb away from the finger.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { useHWContext } from '@/framework/style/HWContext';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';
import { formatMinSec } from '@/framework/utils/dates';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';
import { ImageView } from '../basic/ImageView';
import { SeekBar } from './SeekBar';
import { VideoFailure } from './VideoFailure';
import { VideoSurface } from './VideoSurface';
import type { VideoSurfaceHandle } from './VideoSurfaceProps';

interface VideoPlayerProps {
  /**
   * Missing or empty, the guide video plays instead.
   */
  url?: string | number;
  title?: string;
  /** A picture to look at while the video loads. */
  coverUrl?: string;
  /**
   * Called by both back buttons and by the button that leaves full screen. The player doesn't
   * close itself; the owner has to take it away.
   */
  onBackPress?: () => void;
}

/**
 * Only "pause" holds the surface back. While "loading" it is already told to play, so the video
 * starts without a tap. The play button exists only in "playing" and "pause".
 */
type PlayStatus = 'loading' | 'playing' | 'pause' | 'endPlay' | 'failed';

/** How to connect a device to the network. */
const GUIDE_VIDEO = 'https://video.velko.example/guide/configureNetwork.mp4';
const CONTROLS_SHOWN_MS = 2800;
/** Nobody sees it, but an iPhone still lets it take touches. */
const UNSEEN = 0.011;

/** The window's upright area, turned clockwise onto its side. */
const turnedBox = ({ width, height }: { width: number; height: number }): ViewStyle => ({
  position: 'absolute',
  width: height,
  height: width,
  left: (width - height) / 2,
  top: (height - width) / 2,
  transform: [{ rotate: '90deg' }],
});

function BackButton({ onPress }: { onPress?: () => void }) {
  return (
    <Button accessibilityLabel="返回" style={styles.barButton} onPress={onPress}>
      <ImageView source={G_IMAGE('icon_navi_back_1.png')} style={styles.backPicture} />
    </Button>
  );
}

/** A video over the whole window, in landscape on a phone that is held upright. */
export function VideoPlayer(props: VideoPlayerProps) {
  const { url, title = '专家指导视频—小孩子为什么吃手？', coverUrl, onBackPress } = props;
  // The context gives a first guess, and `onLayout` replaces it with the real window. For 400 by
  // 800, `turnedBox` makes a box of 800 by 400 at left -200 and top 200: its center is the
  // window's center, so the quarter turn covers the window exactly.
  const [size, setSize] = useState(useHWContext());
  const [playStatus, setPlayStatus] = useState<PlayStatus>('loading');
  const [currentPosition, setCurrentPosition] = useState(0);
  const [duration, setDuration] = useState(0);
  /** Where the user has dragged the slider, until the video has got there. */
  const [seekPosition, setSeekPosition] = useState<number>();
  const [isHidenControl, setIsHidenControl] = useState(true);
  const [attempt, setAttempt] = useState(0);
  // A ref and not state, because the hide timer and progress reports must read the value of the
  // moment, not the one from the render that created them.
  const isDragging = useRef(false);
  const video = useRef<VideoSurfaceHandle>(null);
  const hideTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this the timer could still fire after the player is gone.
  useEffect(() => () => clearTimeout(hideTimer.current), []);

  // A video that loads at its very end counts as ended. The check for a duration above 0 keeps one
  // of unknown length, where 0 >= 0 would hold, from counting as ended too.
  function handleLoad(times: { currentTime: number; duration: number }): void {
    setCurrentPosition(times.currentTime);
    setDuration(times.duration);
    setPlayStatus(times.duration > 0 && times.currentTime >= times.duration ? 'endPlay' : 'playing');
  }

  function handleProgress(currentTime: number): void {
    setCurrentPosition(currentTime);
    // The loop has begun again, so the pause button may come back.
    if (playStatus === 'endPlay' && currentTime < duration) setPlayStatus('playing');
    // During a drag the finger decides, even when the video happens to pass the chosen place.
    if (seekPosition === undefined || isDragging.current) return;
    // The video loops: its end lies beside its start.
    const distance = Math.abs(seekPosition - currentTime);
    // With a duration of 60, a seek to 59.8 and a report of 0.3, the plain distance is 59.5 but
    // the one across the loop is 0.5, so the seek counts as done. Until then the thumb stays at
    // the chosen place instead of jumping back to the old one.
    if (Math.min(distance, duration - distance) < 1) setSeekPosition(undefined);
  }

  // Takes a fraction from the slider and keeps seconds: 0.25 of 120 is 30. Only the thumb moves;
  // the video itself is not sought until the release.
  function handleDrag(value: number): void {
    isDragging.current = true;
    setIsHidenControl(false);
    setSeekPosition(value * duration);
  }

  // A hide timer that ran out during the drag did nothing and won't fire again, so the release has
  // to start a new one. `seekPosition` stays set here and is cleared by `handleProgress`.
  function handleRelease(value: number): void {
    isDragging.current = false;
    hideControlsLater();
    setSeekPosition(value * duration);
    video.current?.seek(value * duration);
  }

  // Starts the wait anew each time, so that at most one timer is running.
  function hideControlsLater(): void {
    clearTimeout(hideTimer.current);
    hideTimer.current = setTimeout(() => {
      // The slider stays under the finger that drags it.
      if (!isDragging.current) setIsHidenControl(true);
    }, CONTROLS_SHOWN_MS);
  }

  // A tap while the controls are visible does not lengthen their time.
  function showControls(): void {
    if (!isHidenControl) return;
    setIsHidenControl(false);
    hideControlsLater();
  }

  // The new `attempt` is the surface's `key`, so React throws the failed surface away and mounts a
  // fresh one. The status goes back to "loading" in the same step, which swaps the failure view
  // for the cover.
  function loadAgain(): void {
    setPlayStatus('loading');
    setAttempt(attempt + 1);
  }

  const isPaused = playStatus === 'pause';
  return (
    <View style={styles.window} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      <View style={turnedBox(size)}>
        <VideoSurface
          key={attempt}
          ref={video}
          source={url || GUIDE_VIDEO}
          isLooping
          isPaused={isPaused}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
          onLoad={handleLoad}
          onProgress={handleProgress}
          onInterrupt={() => setPlayStatus((status) => (status === 'playing' ? 'pause' : status))}
          onError={() => setPlayStatus('failed')}
        />
        <Pressable accessibilityLabel="显示控制按钮" style={StyleSheet.absoluteFill} onPress={showControls} />
        {/* Hidden controls can't be seen, but a tap that lands on one still works. */}
        <View style={[styles.controls, { opacity: isHidenControl ? UNSEEN : 1 }]}>
          <View style={styles.topBar}>
            <BackButton onPress={onBackPress} />
            <Text noFit numberOfLines={1} style={styles.title}>
              {title}
            </Text>
          </View>
          {(isPaused || playStatus === 'playing') && (
            <Button
              accessibilityLabel={isPaused ? '播放' : '暂停'}
              style={styles.play}
              onPress={() => {
                // This also works while the controls are hidden: one tap in the middle both
                // switches playback and brings the controls up.
                setPlayStatus(isPaused ? 'playing' : 'pause');
                showControls();
              }}
            >
              <ImageView
                source={G_IMAGE(isPaused ? 'icon_video_play.png' : 'icon_video_pause.png')}
                style={styles.playPicture}
              />
            </Button>
          )}
          <View style={styles.bottomBar}>
            <Text noFit numberOfLines={1} style={styles.time}>
              {formatMinSec(currentPosition)}
            </Text>
            <SeekBar
              value={duration > 0 ? (seekPosition ?? currentPosition) / duration : 0}
              playedColor={ViewProps.BG_COLOR_4}
              restColor="#fff"
              thumbColor="#fff"
              style={styles.seekBar}
              onValueChange={handleDrag}
              onSlidingComplete={handleRelease}
            />
            <Text noFit numberOfLines={1} style={styles.time}>
              {formatMinSec(duration)}
            </Text>
            <Button accessibilityLabel="退出全屏" style={styles.barButton} onPress={onBackPress}>
              <ImageView source={G_IMAGE('icon_video_unfull.png')} style={styles.unfullPicture} />
            </Button>
          </View>
        </View>
        {playStatus === 'loading' && (
          <View style={styles.cover}>
            {coverUrl ? (
              <Image
                source={G_URI_IMAGE(coverUrl) as { uri: string }}
                contentFit="contain"
                style={styles.coverPicture}
              />
            ) : null}
            <ActivityIndicator size="large" color="#fff" />
            <Text noFit style={styles.coverText}>
              努力加载视频中...
            </Text>
          </View>
        )}
        {playStatus === 'failed' && <VideoFailure onReload={loadAgain} />}
        {/* A video that never comes can be left, too. */}
        {(playStatus === 'loading' || playStatus === 'failed') && (
          <View style={[styles.topBar, styles.coverBar]}>
            <BackButton onPress={onBackPress} />
          </View>
        )}
      </View>
    </View>
  );
}

/** The phone's upper and lower end lie at the left and right of the picture. */
const LEFT_MARGIN = BOTTOM_INSET > 0 ? G_STATUS_HEIGHT : 0;
const RIGHT_MARGIN = G_IOS_IPHONEX_MARGIN_BOTTOM;

/**
 * "box-none" lets taps between the buttons fall through to the pressable surface below, which
 * shows the controls; the title lets them through as well. The digits of equal width keep the
 * times from shifting as they count.
 */
const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: '#000' },
  controls: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: LEFT_MARGIN,
    paddingRight: RIGHT_MARGIN,
    pointerEvents: 'box-none',
  },
  topBar: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', height: 44, pointerEvents: 'box-none' },
  barButton: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  backPicture: { width: 8, height: 16 },
  title: { flex: 1, paddingRight: 44, fontSize: 16, fontWeight: '600', color: '#fff', pointerEvents: 'none' },
  play: { width: 50, height: 50 },
  playPicture: { width: 50, height: 50 },
  bottomBar: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', height: 44, paddingLeft: 15 },
  time: { minWidth: 40, fontSize: 14, fontVariant: ['tabular-nums'], color: '#fff' },
  seekBar: { flex: 1, marginHorizontal: 12 },
  unfullPicture: { width: 20, height: 20 },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000' },
  coverPicture: { ...StyleSheet.absoluteFill, opacity: 0.4 },
  coverText: { marginTop: 16, fontSize: 15, color: '#d4d4d4' },
  coverBar: { position: 'absolute', top: 0, left: LEFT_MARGIN },
});
