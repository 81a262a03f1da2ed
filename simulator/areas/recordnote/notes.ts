import { sampleSound } from '../../media/sampleMedia';
import { findOldHands } from '../../world/headStart';
import { rememberByDevice } from '../../world/remember';
import { currentBaby, currentDevice, type World } from '../../world/World';

export interface Line {
  uid: number;
  text: string;
  translate: string;
  /** Where it lies in the sound, in seconds. */
  skipHead: number;
  skipTail: number;
}

export interface NoteFile {
  uid: number;
  name: string;
  /** Parents' own files and recordings lie in one; an album's track can lie in several. */
  categoryIds: number[];
  /** In milliseconds. */
  created: number;
  babyName?: string;
  deviceName?: string;
  type?: 'TRACK' | 'READ_ALONG';
  audioLink: string;
  lines: Line[];
  /** Until then the server looks for the sentences in the sound. */
  readyAt?: number;
}

export interface Reading extends NoteFile {
  /** The file that was read. */
  targetId: number;
  /** Of each sentence, out of 100. */
  scores: number[];
}

interface NoteCategory {
  uid: number;
  name: string;
}

const HOUR_MS = 3600 * 1000;

/** A story, and its translation if it has one, line by line. */
type Text = readonly (string | readonly [text: string, translate: string])[];

const SPRING: Text = ['春眠不觉晓', '处处闻啼鸟', '夜来风雨声', '花落知多少'];
const SNOW: Text = ['千山鸟飞绝', '万径人踪灭', '孤舟蓑笠翁', '独钓寒江雪'];
const MOON: Text = [
  '小兔子抬头看见了月亮',
  '它问妈妈，月亮为什么跟着我们走',
  '妈妈说，因为月亮也想听故事',
  '于是小兔子把今天发生的事，从早上醒来一直讲到了晚上，讲着讲着，自己先睡着了',
  '月亮轻轻地关上了灯',
];
const MORNING: Text = [
  ['Good morning, little bear.', '早上好，小熊。'],
  ['The sun is up.', '太阳升起来了。'],
  ['Put on your blue shoes.', '穿上你的蓝鞋子。'],
  ['Let us go and see the sea.', '我们去看大海吧。'],
];
const DIARY: Text = ['今天我们去了动物园', '我看见长颈鹿在吃树叶', '它的舌头是黑色的', '妈妈说下次带爷爷一起来'];
const LESSON: Text = ['同学们把书翻到第十二页', '谁愿意先来读一读', '读得真好，我们再听一遍'];

const secondsOf = (text: string): number => 1 + (/[一-龥]/.test(text) ? 0.25 : 0.08) * text.length;

/** Each sentence takes as long as it takes to say it. */
export function speak(text: Text, firstId: number): Line[] {
  let end = 0;
  return text.map((line, index) => {
    const [spoken, translate] = typeof line === 'string' ? [line, ''] : line;
    const skipHead = end;
    end = Math.round((end + secondsOf(spoken)) * 10) / 10;
    return { uid: firstId * 100 + index, text: spoken, translate, skipHead, skipTail: end };
  });
}

export const soundOf = (uid: number, lines: readonly Line[]): string => sampleSound(uid, lines.at(-1)?.skipTail ?? 1);

/** What the family's devices have recorded, what there is to read along, and how the children have read. */
export class Notes {
  readonly recordingCategories: NoteCategory[] = [
    { uid: 1, name: '家庭日记' },
    { uid: 2, name: '课堂录音' },
    { uid: 3, name: '练琴' },
  ];
  readonly readAlongCategories: NoteCategory[] = [
    { uid: 11, name: '古诗' },
    { uid: 12, name: '睡前故事' },
    { uid: 13, name: '英语' },
    { uid: 14, name: '我的课文' },
  ];
  recordings: NoteFile[] = [];
  readAlongs: NoteFile[] = [];
  readings: Reading[] = [];
  private lastId = 900;
  /** Whoever made it; the current child where nobody is named. */
  private author: Pick<NoteFile, 'babyName' | 'deviceName'> | undefined;

  constructor(private readonly world: World) {
    const [owner] = findOldHands(world);
    if (!owner) return;
    this.author = {
      babyName: owner.bigBaby.name,
      deviceName: world.devices.find(({ uid }) => uid === owner.baby.deviceId)?.deviceName,
    };
    this.recordings = [
      this.create('动物园的长颈鹿', [1], DIARY, 5),
      this.create('周三语文课', [2], LESSON, 30),
      this.create('奶奶讲她小时候怎样走十里山路去上学，下雪天也从来没有迟到过', [1], MOON, 80),
    ];
    const texts = {
      春晓: [11, SPRING],
      江雪: [11, SNOW],
      月亮听故事: [12, MOON],
      'Good morning': [13, MORNING],
    } as const;
    this.readAlongs = Object.entries(texts).map(([name, [category, text]], index) => ({
      ...this.create(name, [category], text, 20 * index + 3),
      type: 'READ_ALONG' as const,
    }));
    this.readings = this.readAlongs.flatMap((file, index) => [
      this.read(file, 2 * index + 1, 62),
      this.read(file, 30 * index + 9, 35),
    ]);
    this.author = undefined;
  }

  get nextId(): number {
    this.lastId += 1;
    return this.lastId;
  }

  /** Made some hours ago. */
  create(name: string, categoryIds: number[], text: Text, hours = 0): NoteFile {
    const uid = this.nextId;
    const lines = speak(text, uid);
    const created = Date.now() - hours * HOUR_MS;
    const now = { babyName: currentBaby(this.world)?.name, deviceName: currentDevice(this.world)?.deviceName };
    return { uid, name, categoryIds, created, ...(this.author ?? now), audioLink: soundOf(uid, lines), lines };
  }

  private read(file: NoteFile, hours: number, worst: number): Reading {
    const { name, categoryIds, lines, uid: targetId, type } = file;
    const text = lines.map((line) => [line.text, line.translate] as const);
    const scores = lines.map((_line, index) => Math.min(100, worst + index * 17));
    return { ...this.create(name, categoryIds, text, hours), type, targetId, scores };
  }
}

const notesOfFamily = rememberByDevice((world) => new Notes(world));

/** Each family has its own. */
export const notesOf = (world: World): Notes => notesOfFamily(world, world.family?.uid);
