import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { pauseHostMusic } from '@/framework/media/pauseHostMusic';
import { useIsSeen } from '@/framework/screen/useIsSeen';
import { knownDuration, PROGRESS_INTERVAL, type VideoSurfaceProps } from './VideoSurfaceProps';

/** A player also stops for a moment when it jumps, starts its next round or waits for more data. */
const PAUSE_MS = 500;

/**
 * A playing video without controls: the players of the app lay their own over it. It rests while nobody sees it, and goes
 * on by itself.
 */
export function VideoSurface(props: VideoSurfaceProps) {
  const { ref, source, isLooping = false, contentFit = 'contain', style } = props;
  const isSeen = useIsSeen();
  const isPaused = props.isPaused || !isSeen;
  const hasLoaded = useRef(false);
  const pauseTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const player = useVideoPlayer(source, (newPlayer) => {
    newPlayer.loop = isLooping;
    newPlayer.timeUpdateEventInterval = PROGRESS_INTERVAL;
  });

  useEffect(() => {
    if (isPaused) player.pause();
    else {
      pauseHostMusic();
      player.play();
    }
  }, [player, isPaused]);

  useImperativeHandle(ref, () => ({ seek: (seconds) => player.seekBy(seconds - player.currentTime) }), [player]);

  const tellOfPause = useEffectEvent((): void => {
    const isAtEnd = player.duration > 0 && player.currentTime >= player.duration - PROGRESS_INTERVAL;
    if (!player.playing && !isPaused && !isAtEnd && player.status === 'readyToPlay') props.onInterrupt?.();
  });
  useEffect(() => () => clearTimeout(pauseTimer.current), []);

  useEventListener(player, 'sourceChange', () => {
    hasLoaded.current = false;
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') props.onError?.();
    // A player that had to wait for more data becomes ready again and again.
    if (status !== 'readyToPlay' || hasLoaded.current) return;
    hasLoaded.current = true;
    props.onLoad?.({ currentTime: player.currentTime, duration: knownDuration(player.duration) });
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => props.onProgress?.(currentTime));
  useEventListener(player, 'playToEnd', () => props.onEnd?.());
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    if (isPlaying && isPaused) player.pause();
    clearTimeout(pauseTimer.current);
    if (!isPlaying && !isPaused) pauseTimer.current = setTimeout(tellOfPause, PAUSE_MS);
  });

  // A texture can be turned; the faster surface of Android can't.
  return (
    <VideoView player={player} nativeControls={false} surfaceType="textureView" contentFit={contentFit} style={style} />
  );
}
