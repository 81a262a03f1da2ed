/*
 * Holds one sound of the phone at a time and turns its callbacks into player events. Setting a
 * source drops the former sound and creates the next; once that has loaded, Prepared goes out and
 * playing begins if it is still wanted. The callbacks for loading, ending and interruption compare
 * their sound with the current one, so a replaced or released sound reports nothing through them.
 */
import { getHost, type Sound } from '../host';
import { MediaPlayerCore } from './MediaPlayerCore';
import { INTERRUPTED, MediaPlayerEvent } from './MediaPlayerEvent';

/** Sounds that aren't MP3s. An iPhone goes by the file's name. */
const OTHER_KIND = /\.(m4a|aac|wav|flac|ogg|amr|mp4)(?=$|[?#])/i;

/** Plays through the phone's sound player. */
export class SoundPlayerCore extends MediaPlayerCore {
  private sound: Sound | undefined;
  private isLoading = false;
  /** Whether the sound plays as soon as it has loaded. */
  private autoPlay = false;

  findExtension(source: string): string {
    // For example, song.M4A?v=1 gives .m4a, and a source without a listed ending gives .mp3.
    return OTHER_KIND.exec(source)?.[0].toLowerCase() ?? '.mp3';
  }

  /** The phone's player prepares itself for each sound: the host's recorder changes in between how sounds are heard. */
  init(): void {}

  setSource(path: string, autoPlay = false): void {
    this.release();
    this.isLoading = true;
    this.autoPlay = autoPlay;
    const sound = getHost().phone.sounds.createSound(path, (error) => {
      if (this.sound !== sound) return;
      this.isLoading = false;
      if (error) {
        this.emitEvent(MediaPlayerEvent.Error, error);
        return;
      }
      this.emitEvent(MediaPlayerEvent.Prepared);
      if (this.autoPlay) this.start();
    });
    this.sound = sound;
  }

  play(path: string): void {
    this.setSource(path, true);
  }

  start(): void {
    const { sound } = this;
    // While the sound loads, this only notes the wish; the load callback then calls start again.
    this.autoPlay = true;
    if (!sound || this.isLoading) return;
    this.emitEvent(MediaPlayerEvent.Playing);
    const handleEnd = (succeeded: boolean): void => {
      if (this.sound !== sound) return;
      // PlayStop has to go first: PageSound turns idle on it and may begin the next sound on
      // Complete. The other way round, idle would overwrite the loading status of that next sound.
      this.emitEvent(MediaPlayerEvent.PlayStop);
      this.emitEvent(MediaPlayerEvent.Complete, succeeded ? undefined : '播放异常');
    };
    sound.play(handleEnd, () => this.sound === sound && this.emitEvent(MediaPlayerEvent.PlayStop, INTERRUPTED));
  }

  pause(): void {
    this.autoPlay = false;
    this.sound?.pause(() => this.emitEvent(MediaPlayerEvent.PlayStop));
  }

  stop(): void {
    this.autoPlay = false;
    this.sound?.stop(() => this.emitEvent(MediaPlayerEvent.PlayStop));
  }

  release(): void {
    this.sound?.release();
    this.sound = undefined;
  }

  getCurrent(callback: (seconds: number) => void): void {
    this.sound?.getCurrentTime(callback);
  }

  getDuration(): number {
    return this.sound?.getDuration() ?? 0;
  }

  isPlaying(): boolean {
    return this.sound?.isPlaying() ?? false;
  }

  seekTo(seconds: number): void {
    this.sound?.setCurrentTime(seconds);
  }
}
