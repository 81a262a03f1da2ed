import { Platform } from 'react-native';

type Status = { playing: boolean; isLoaded: boolean; didJustFinish?: boolean };
type Listener = (status: Status) => void;

const SESSION_ENDS_AFTER_MS = 100;
const SECONDS = 3;

/** What can be heard of the players, and whether the iPhone's host can record. */
export const phoneAudio = { players: [] as AudioPlayer[], isSessionOn: true, isInCall: false };

const keepers = new Set<AudioPlayer>();
const isIPhone = () => Platform.OS === 'ios';

/** Only the players' own sounds count: a recorder of the host is cut off. */
function endSession(): void {
  if (!isIPhone()) return;
  setTimeout(() => {
    if (keepers.size === 0 && !phoneAudio.players.some(({ playing }) => playing)) phoneAudio.isSessionOn = false;
  }, SESSION_ENDS_AFTER_MS);
}

/** expo-audio as its native halves behave, on both systems. */
class AudioPlayer {
  currentTime = 0;
  playing = false;
  readonly isBuffering = false;
  readonly duration = SECONDS;
  private wantsToPlay = false;
  private isReleased = false;
  private listener: Listener = () => {};
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    readonly source: unknown,
    private readonly keepsSession: boolean,
  ) {}

  addListener(_name: string, listener: Listener): void {
    this.listener = listener;
    setTimeout(() => listener({ playing: false, isLoaded: true }), 0);
  }

  private report(status?: Partial<Status>): void {
    if (!this.isReleased) this.listener({ playing: this.playing, isLoaded: true, ...status });
  }

  private change(playing: boolean): void {
    clearTimeout(this.timer);
    this.playing = playing && this.source !== null;
    if (this.playing) this.timer = setTimeout(() => this.end(), (SECONDS - this.currentTime) * 1000);
    this.report();
  }

  private end(): void {
    this.playing = false;
    this.currentTime = SECONDS;
    this.report({ didJustFinish: true });
    if (!this.keepsSession) endSession();
  }

  play(): void {
    if (this.isReleased) throw new Error('The player is gone.');
    if (!phoneAudio.isInCall) phoneAudio.isSessionOn = true;
    if (this.keepsSession && !phoneAudio.isInCall) keepers.add(this);
    this.wantsToPlay = true;
    if (this.currentTime < SECONDS) this.change(true);
  }

  pause(): void {
    this.wantsToPlay = false;
    this.change(false);
    if (!this.keepsSession) endSession();
  }

  /** A call, or earphones that are pulled out. */
  interrupt = (): void => this.change(false);
  resume = (): void => this.change(true);

  async seekTo(seconds: number): Promise<void> {
    this.currentTime = seconds;
    // An iPhone stays where it is after the end; Android's player still wants to play.
    if (!isIPhone() && this.wantsToPlay) this.change(true);
  }

  /** Forgets the player, but doesn't silence it. */
  remove(): void {
    if (keepers.delete(this)) endSession();
  }

  release(): void {
    this.isReleased = true;
    this.change(false);
  }
}

export function createAudioPlayer(
  source: unknown,
  { keepAudioSessionActive = false }: { keepAudioSessionActive?: boolean } = {},
): AudioPlayer {
  const player = new AudioPlayer(source, keepAudioSessionActive);
  phoneAudio.players.push(player);
  return player;
}

export const setAudioModeAsync = async (): Promise<void> => {};
