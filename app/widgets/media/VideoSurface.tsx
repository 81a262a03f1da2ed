import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { knownDuration, PROGRESS_INTERVAL, type VideoSurfaceProps } from './VideoSurfaceProps';

/** A playing video without controls: the players of the app lay their own over it. */
export function VideoSurface(props: VideoSurfaceProps) {
  const { ref, source, isPaused = false, isLooping = false, contentFit = 'contain', style } = props;
  const hasLoaded = useRef(false);
  const player = useVideoPlayer(source, (newPlayer) => {
    newPlayer.loop = isLooping;
    newPlayer.timeUpdateEventInterval = PROGRESS_INTERVAL;
  });

  useEffect(() => {
    if (isPaused) player.pause();
    else player.play();
  }, [player, isPaused]);

  useImperativeHandle(ref, () => ({ seek: (seconds) => player.seekBy(seconds - player.currentTime) }), [player]);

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
    const isAtEnd = player.duration > 0 && player.currentTime >= player.duration - PROGRESS_INTERVAL;
    if (!isPlaying && !isPaused && !isAtEnd && player.status === 'readyToPlay') props.onInterrupt?.();
  });

  // A texture can be turned; the faster surface of Android can't.
  return (
    <VideoView player={player} nativeControls={false} surfaceType="textureView" contentFit={contentFit} style={style} />
  );
}
