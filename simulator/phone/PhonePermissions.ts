import type { HostPlatform, PermissionAnswer, PermissionService } from '@/framework/host';
import type { Grant, Permission } from '../world/surroundings';
import type { World } from '../world/World';
import type { AppFront } from './AppFront';
import type { PhoneState } from './PhoneState';

const API_LEVEL = 34;
/** Apps for newer phones get no storage but their own. */
const LAST_API_WITH_STORAGE = 32;

const FINE_LOCATION = 'ACCESS_FINE_LOCATION';
const COARSE_LOCATION = 'ACCESS_COARSE_LOCATION';

const ANDROID_NAMES: Record<string, Permission> = {
  [FINE_LOCATION]: 'location',
  [COARSE_LOCATION]: 'location',
  BLUETOOTH_SCAN: 'bluetooth',
  BLUETOOTH_CONNECT: 'bluetooth',
  RECORD_AUDIO: 'microphone',
  CAMERA: 'camera',
  READ_CONTACTS: 'contacts',
};

/** What the phone's settings call them. */
const TITLES: Record<HostPlatform, Record<Permission, string>> = {
  android: {
    location: '位置信息',
    bluetooth: '附近的设备',
    microphone: '麦克风',
    camera: '相机',
    photos: '照片和视频',
    contacts: '通讯录',
    notifications: '通知',
  },
  ios: {
    location: '位置',
    bluetooth: '蓝牙',
    microphone: '麦克风',
    camera: '相机',
    photos: '照片',
    contacts: '通讯录',
    notifications: '通知',
  },
};

const PARTS: Partial<Record<Permission, string>> = { location: '大致位置', contacts: '选择联系人' };
const ASKED_EACH_TIME: readonly Permission[] = ['location', 'microphone', 'camera'];
/** How long the user may be elsewhere before the phone takes back what it was allowed once. */
const ONCE_LASTS_MS = 60_000;

const isThere = (grant: Grant): boolean => ['allowed', 'once', 'partly'].includes(grant);

/** What the user lets the app do. The phone asks him, as seldom as phones do. */
export class PhonePermissions {
  /** One question after the other. */
  private questions: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly platform: HostPlatform,
    private readonly world: World,
    private readonly phone: PhoneState,
    private readonly front: AppFront,
  ) {
    front.onReturn = (awayFor) => awayFor >= ONCE_LASTS_MS && this.endOnce();
  }

  private get grants(): Record<Permission, Grant> {
    return this.world.phone.permissions;
  }

  has(permission: Permission): boolean {
    return isThere(this.grants[permission]);
  }

  titleOf(permission: Permission): string {
    return TITLES[this.platform][permission];
  }

  /** What the user can still allow in the settings. */
  get missing(): Permission[] {
    return (Object.keys(this.grants) as Permission[]).filter(
      (name) => !['allowed', 'once'].includes(this.grants[name]),
    );
  }

  /** The user allows it in the settings. An iPhone ends the app for most of them: it has to start anew to see it. */
  allow(permission: Permission): void {
    this.grants[permission] = 'allowed';
    const goesOn = this.platform === 'android' || ['location', 'bluetooth', 'notifications'].includes(permission);
    if (!goesOn) this.endApp();
  }

  private endApp(): void {
    this.phone.change({ layers: [], wait: null, guide: null });
  }

  private endOnce(): void {
    const ended = (Object.keys(this.grants) as Permission[]).filter((name) => this.grants[name] === 'once');
    for (const name of ended) this.grants[name] = 'unasked';
    // Android ends apps that it takes something from.
    if (ended.length > 0 && this.platform === 'android') this.endApp();
  }

  /** Asks if the phone still does, and answers whether the app has it then. */
  async obtain(permission: Permission): Promise<boolean> {
    if (!this.has(permission)) await this.ask(permission);
    return this.has(permission);
  }

  private ask(permission: Permission): Promise<void> {
    const answered = this.questions.then(() => this.showQuestion(permission));
    this.questions = answered;
    return answered;
  }

  private async showQuestion(permission: Permission): Promise<void> {
    const isAndroid = this.platform === 'android';
    const before = this.grants[permission];
    const isAsked = before === 'unasked' || (isAndroid && before !== 'refusedForGood');
    // Android looks whether it has to ask in front of the app, too.
    if (!isAsked && !isAndroid) return;
    this.front.cover();
    if (isAsked) await new Promise<void>((close) => this.showChoices(permission, close));
    this.front.uncover();
  }

  private showChoices(permission: Permission, close: () => void): void {
    const choose = (title: string, grant: Grant) => ({
      title,
      onPress: () => {
        this.grants[permission] = grant;
        close();
      },
    });
    const before = this.grants[permission];
    const part = before === 'partly' ? undefined : PARTS[permission];
    const isLastTime = this.platform === 'ios' || before === 'refused';
    this.phone.showDialog(
      `允许“Velko”使用${this.titleOf(permission)}？`,
      '',
      [
        choose('允许', 'allowed'),
        ...(ASKED_EACH_TIME.includes(permission) ? [choose('仅限这一次', 'once')] : []),
        ...(part ? [choose(part, 'partly')] : []),
        choose('不允许', before === 'partly' ? 'partly' : isLastTime ? 'refusedForGood' : 'refused'),
      ],
      close,
    );
  }

  // ---- Android's own names ----

  private check(name: string): boolean {
    if (name === 'ACCESS_WIFI_STATE') return true;
    if (name.endsWith('EXTERNAL_STORAGE')) return API_LEVEL <= LAST_API_WITH_STORAGE;
    const permission = ANDROID_NAMES[name];
    if (!permission) console.error(`The simulated phone doesn't know the permission ${name}.`);
    return (
      Boolean(permission) && this.has(permission!) && (name !== FINE_LOCATION || this.grants.location !== 'partly')
    );
  }

  private answer(name: string): PermissionAnswer {
    if (this.check(name)) return 'granted';
    const grant = this.grants[ANDROID_NAMES[name]!];
    return grant === 'refused' || grant === 'partly' ? 'denied' : 'never_ask_again';
  }

  private async request(names: string[]): Promise<Record<string, PermissionAnswer>> {
    const isRough = this.check(COARSE_LOCATION);
    // The exact location alone is no question, unless the user has given the rough one before.
    const isIgnored = (name: string) => name === FINE_LOCATION && !isRough && !names.includes(COARSE_LOCATION);
    const wanted = names.filter((name) => !this.check(name) && !isIgnored(name)).map((name) => ANDROID_NAMES[name]);
    for (const permission of new Set(wanted)) if (permission) await this.ask(permission);
    return Object.fromEntries(names.map((name) => [name, this.answer(name)]));
  }

  get service(): PermissionService {
    if (this.platform === 'ios') {
      const request = async (names: string[]) => Object.fromEntries(names.map((name) => [name, 'granted' as const]));
      return { apiLevel: 0, check: async () => true, request };
    }
    return { apiLevel: API_LEVEL, check: async (name) => this.check(name), request: (names) => this.request(names) };
  }

  // ---- What an iPhone's modules say ----

  /** The first look at the location asks for it, and is answered before the user has. */
  lookAtLocation(): string {
    const status = this.statusOf('location');
    if (status === 'undetermined') void this.ask('location');
    return status;
  }

  statusOf(permission: Permission): string {
    if (this.has(permission)) return 'granted';
    return this.grants[permission] === 'unasked' ? 'undetermined' : 'denied';
  }
}
