/*
 * Plays one video in a loop above a button that closes it. `playStatus` decides what is seen: the
 * failure view replaces the player, and a loading sign lies over it until the video has loaded.
 * The player's callbacks and the app's state changes both write this status, while `currentTime`
 * and `duration` tell whether anything has loaded and whether the end is reached. The source is
 * chosen once, when the component is created.
 */
import { Component, type ReactNode } from 'react';
import { AppState, type AppStateStatus, StyleSheet, View } from 'react-native';
import { HWContext, Text, ViewProps } from '@/framework';
import { NButton } from '../basic/NButton';
import { LoadingView } from '../lists/LoadingView';
import { VideoFailure } from '../media/VideoFailure';
import { VideoSurface } from '../media/VideoSurface';

export interface VideoTimes {
  /** In seconds, as the duration. */
  currentTime: number;
  /**
   * In the player's state 0 means that nothing has loaded yet.
   */
  duration: number;
}

/** An address, also inside a record, or a video shipped with the app. */
export type VideoSource = { uri?: string } | string | number;

interface VideoDialogPlayerProps {
  source?: VideoSource;
  uri?: string;
  onLoad?: (times: VideoTimes) => void;
  onPressClose?: () => void;
}

/**
 * Rendering singles out Loading, Pause and Failed; Playing and Complete look the same and both
 * leave the player running.
 */
const VideoPlayStatus = { Loading: 0, Playing: 1, Pause: 2, Complete: 3, Failed: 4 } as const;
type VideoPlayStatus = (typeof VideoPlayStatus)[keyof typeof VideoPlayStatus];

interface VideoDialogPlayerState extends VideoTimes {
  playStatus: VideoPlayStatus;
}

/**
 * `source` goes before `uri`. A record without an address falls through to `uri`, so { source: {},
 * uri: 'a.mp4' } gives 'a.mp4'. A number stands for a video shipped with the app and is passed on
 * as it is.
 */
const readSource = ({ source, uri }: VideoDialogPlayerProps): string | number =>
  (typeof source === 'object' ? source.uri : source) || uri || '';

/**
 * Without the check of the duration, the initial 0 of 0 would count as the end. A time of 10 in a
 * video of 10 seconds is the end, 9.9 is not.
 */
const isAtEnd = ({ currentTime, duration }: VideoTimes): boolean => duration > 0 && currentTime >= duration;

/** Shows how a device is upgraded, again and again until the user has seen enough. */
export class VideoDialogPlayer extends Component<VideoDialogPlayerProps, VideoDialogPlayerState> {
  static override contextType = HWContext;

  override state: VideoDialogPlayerState = { playStatus: VideoPlayStatus.Loading, currentTime: 0, duration: 0 };

  /**
   * Later changes of the props don't reach the player; another video needs a new instance, for
   * example through another `key`.
   */
  private readonly source = readSource(this.props);
  private appStateSubscription: { remove(): void } | undefined;

  override componentDidMount(): void {
    // A missing source is only logged; the player is mounted all the same.
    if (!this.source) Logger.info('视频的source或者uri不能为空');
    this.appStateSubscription = AppState.addEventListener('change', this.handleAppState);
  }

  override componentWillUnmount(): void {
    // The subscription outlives the component unless it is removed, and would go on calling
    // `handleAppState`.
    this.appStateSubscription?.remove();
  }

  private readonly handleAppState = (appState: AppStateStatus): void => {
    // A failure stays until the user reloads. Any other status would take the failure view away
    // and mount the player again.
    if (this.state.playStatus === VideoPlayStatus.Failed) return;
    // Leaving the app pauses even a video that is still loading. Coming back with a duration of 0
    // therefore returns to Loading, so that the loading sign shows again, and a loaded video goes
    // on playing.
    if (appState !== 'active') this.setState({ playStatus: VideoPlayStatus.Pause });
    else if (!this.state.duration) this.setState({ playStatus: VideoPlayStatus.Loading });
    else if (!isAtEnd(this.state)) this.setState({ playStatus: VideoPlayStatus.Playing });
  };

  private readonly handleLoad = (times: VideoTimes): void => {
    // The times and the status are set together, so no render sees a loaded duration with the old
    // status.
    this.setState({ ...times, playStatus: isAtEnd(times) ? VideoPlayStatus.Complete : VideoPlayStatus.Playing });
    this.props.onLoad?.(times);
  };

  /**
   * Also runs for the player's `onInterrupt`. Before the video has loaded it changes nothing,
   * which keeps the loading sign in place.
   */
  onAudioBecomingNoisy = (): void => {
    if (this.state.duration) this.setState({ playStatus: VideoPlayStatus.Pause });
  };

  override render(): ReactNode {
    // `onEnd` uses this duration as the current time, so the end counts as reached even when the
    // last progress report fell short of it.
    const { playStatus, duration } = this.state;
    // The 80 are the card's padding of 20 and a margin of 20 on both sides. A window 375 wide
    // gives a video of 295 by about 166, in the ratio of 16 to 9.
    const width = G_WIN_WIDTH - 80;
    return (
      <View style={styles.veil}>
        <Text accessibilityRole="header" style={styles.title}>
          如何升级?
        </Text>
        <View style={styles.card}>
          <View style={[styles.video, { width, height: (width * 9) / 16 }]}>
            {playStatus === VideoPlayStatus.Failed ? (
              <VideoFailure onReload={() => this.setState({ playStatus: VideoPlayStatus.Loading })} />
            ) : (
              <VideoSurface
                isLooping
                source={this.source}
                isPaused={playStatus === VideoPlayStatus.Pause}
                style={StyleSheet.absoluteFill}
                onLoad={this.handleLoad}
                onProgress={(currentTime) => this.setState({ currentTime })}
                onEnd={() => this.setState({ currentTime: duration })}
                onInterrupt={this.onAudioBecomingNoisy}
                onError={() => this.setState({ playStatus: VideoPlayStatus.Failed })}
              />
            )}
          </View>
          <NButton text="知道了" style={styles.button} onPress={this.props.onPressClose} />
        </View>
        {playStatus === VideoPlayStatus.Loading && (
          <View pointerEvents="none" style={styles.loading}>
            <LoadingView />
          </View>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#0000004D' },
  title: { fontSize: 28, fontWeight: 'bold', color: '#fff' },
  card: {
    marginTop: 30,
    padding: 20,
    borderRadius: 12,
    alignItems: 'center',
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  video: { backgroundColor: '#000' },
  button: { width: 140, height: 48, marginTop: 20 },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
