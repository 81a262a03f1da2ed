/*
 * Plays a video in the browser's own element and reports to the same props as the phone's surface.
 * It runs while the owner wants it to and it is seen. An effect acts on each change of that, and
 * the metadata event starts a video that wasn't ready when the effect ran.
 */
import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { AssetRegistry, View } from 'react-native';
import { pauseHostMusic } from '@/framework/media/pauseHostMusic';
import { useIsSeen } from '@/framework/screen/useIsSeen';
import { knownDuration, type VideoSurfaceProps } from './VideoSurfaceProps';

function toAddress(source: string | number): string {
  if (typeof source === 'string') return source;
  // A shipped video is a number here: location /assets/media, name clip and type mp4 give
  // /assets/media/clip.mp4.
  const asset = AssetRegistry.getAssetByID(source);
  return asset ? `${asset.httpServerLocation}/${asset.name}.${asset.type}` : '';
}

/**
 * The browser's own video: expo-video doesn't say when the browser refuses to play before the user has touched the
 * page.
 */
export function VideoSurface(props: VideoSurfaceProps) {
  const { ref, source, isLooping = false, contentFit = 'contain', style } = props;
  const isSeen = useIsSeen();
  const isPaused = props.isPaused || !isSeen;
  const video = useRef<HTMLVideoElement>(null);

  useImperativeHandle(
    ref,
    () => ({
      seek: (seconds) => {
        if (video.current) video.current.currentTime = seconds;
      },
    }),
    [],
  );

  const play = useEffectEvent(() => {
    pauseHostMusic();
    video.current?.play().catch((error: DOMException) => {
      // A pause during the start rejects the promise too, and that interrupts nothing.
      if (error.name === 'NotAllowedError') props.onInterrupt?.();
    });
  });
  // readyState is 0 until the metadata has come; onLoadedMetadata then starts the video.
  useEffect(() => {
    if (isPaused) video.current?.pause();
    else if (video.current?.readyState) play();
  }, [isPaused]);

  const frameStyle: CSSProperties = { width: '100%', height: '100%', objectFit: contentFit };
  return (
    <View style={style}>
      <video
        ref={video}
        src={toAddress(source)}
        loop={isLooping}
        playsInline
        style={frameStyle}
        onLoadedMetadata={({ currentTarget: { currentTime, duration } }) => {
          props.onLoad?.({ currentTime, duration: knownDuration(duration) });
          if (!isPaused) play();
        }}
        onTimeUpdate={({ currentTarget }) => props.onProgress?.(currentTarget.currentTime)}
        onEnded={() => props.onEnd?.()}
        onPause={({ currentTarget }) => {
          // Browsers also send a pause at the end, and after the effect's own pause, when isPaused
          // is already true.
          if (!isPaused && !currentTarget.ended) props.onInterrupt?.();
        }}
        onError={() => props.onError?.()}
      />
    </View>
  );
}
