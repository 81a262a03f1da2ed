import type { ReactNode } from 'react';
import { StatusBar } from 'react-native';
import { BasePageView } from '@/framework';
import { VideoPlayer } from '@/widgets/media/VideoPlayer';

// Whatever hides the bar also sends Android a style for it, and the one left out makes the clock white for good.
StatusBar.setBarStyle('dark-content');

export interface VideoToPlay {
  videoUrl?: string;
  name?: string;
  coverUrl?: string;
}

export class CommonVideoPlayView extends BasePageView<VideoToPlay, { onBackPress: [] }> {
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    const { videoUrl, name, coverUrl } = this.props.args;
    return (
      <>
        <StatusBar hidden />
        <VideoPlayer url={videoUrl} title={name} coverUrl={coverUrl} onBackPress={() => this.emit('onBackPress')} />
      </>
    );
  }
}
