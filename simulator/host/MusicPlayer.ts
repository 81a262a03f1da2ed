import type { Sound, SoundPlayer } from '@/framework/host';
import { sampleSound } from '../media/sampleMedia';
import type { Emit } from './HostEvents';

export interface PlayerTrack {
  uid?: number | string;
  name?: string;
  coverUrl?: string;
  duration?: number;
}

/** How the phone's player says what it does. The last two come from its own page. */
const STATES = {
  loading: 10_001,
  plays: 10_002,
  pauses: 10_003,
  fails: 10_004,
  ends: 10_005,
  isPaused: 10_009,
  isPlayed: 10_010,
};

/** The phone's own player: one track at a time, whoever has started it. Its page only shows and steers it. */
export class MusicPlayer {
  tracks: readonly PlayerTrack[] = [];
  index = 0;
  isPlaying = false;
  /** Of the track that plays or is paused. */
  private sound: Sound | undefined;
  private isLoaded = false;

  constructor(
    private readonly sounds: SoundPlayer,
    private readonly emit: Emit,
  ) {}

  get track(): PlayerTrack | undefined {
    return this.tracks[this.index];
  }

  get playingId(): PlayerTrack['uid'] {
    return this.sound && this.track?.uid;
  }

  /** What plays already goes on. */
  play(tracks: readonly PlayerTrack[], index: number): void {
    const uid = tracks[index]?.uid;
    const isSame = uid !== undefined && uid === this.playingId;
    if (!isSame) this.release();
    this.tracks = tracks;
    this.index = index;
    if (!isSame) this.start();
    else if (!this.isPlaying) this.toggle();
  }

  /** By the button of the player's page. */
  toggle(): void {
    if (!this.sound) return this.start();
    if (this.isPlaying) this.sound.pause();
    else this.goOn();
    this.isPlaying = !this.isPlaying;
    this.tell(this.isPlaying ? 'isPlayed' : 'isPaused');
  }

  stop(): void {
    if (this.sound) this.end('pauses');
  }

  private start(): void {
    const { track } = this;
    if (!track) return this.end('pauses');
    this.isPlaying = true;
    const sound = this.sounds.createSound(sampleSound(Number(track.uid) || 0, track.duration), (failure) => {
      if (sound !== this.sound) return;
      this.isLoaded = true;
      if (failure) this.end('fails');
      else if (this.isPlaying) {
        this.goOn();
        this.tell('plays');
      }
    });
    this.sound = sound;
    this.emit('musicPlayerSubscription', { uid: track.uid });
    this.tell('loading');
  }

  private goOn(): void {
    const { sound } = this;
    const isCurrent = () => sound === this.sound;
    if (!this.isLoaded) return;
    sound?.play(
      (succeeded) => isCurrent() && this.end(succeeded ? 'ends' : 'fails'),
      () => isCurrent() && this.toggle(),
    );
  }

  private end(state: keyof typeof STATES): void {
    this.release();
    this.emit('musicPlayerSubscription', {});
    this.tell(state);
  }

  private release(): void {
    this.sound?.release();
    this.sound = undefined;
    this.isPlaying = this.isLoaded = false;
  }

  private tell(state: keyof typeof STATES): void {
    this.emit('handleMusicPlayerNotify', { state: STATES[state] });
  }
}
