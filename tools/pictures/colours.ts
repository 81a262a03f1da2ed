export const colour = {
  yellow: '#FFD321',
  accent: '#FFB604',
  amber: '#F08C00',
  title: '#26323F',
  body: '#596C80',
  subtitle: '#98A5B3',
  weak: '#B8C2CC',
  split: '#E6EBF0',
  page: '#F8F9FA',
  white: '#FFFFFF',
  warning: '#FF7040',
  red: '#FF7575',
  blue: '#4DBDFF',
  deepBlue: '#2D8FE8',
  violet: '#856DFC',
  green: '#4CC38A',
  teal: '#2FC1B5',
  pink: '#FF8FB1',
  brown: '#8D5815',
} as const;

/** One of the app's colours, or one of its own where the app has none. */
export type Ink = keyof typeof colour | `#${string}`;

export function hex(ink: Ink): string {
  return ink in colour ? colour[ink as keyof typeof colour] : ink;
}

export interface Tone {
  ground: string;
  detail: string;
  strong: string;
}

/** The pale grounds behind illustrations: a wide shape, its small decorations, and the full colour. */
export const tones = {
  yellow: { ground: '#FFF5D1', detail: '#FFE186', strong: colour.accent },
  blue: { ground: '#E6F5FF', detail: '#B5E1FF', strong: colour.blue },
  violet: { ground: '#F0EDFF', detail: '#CFC5FF', strong: colour.violet },
  orange: { ground: '#FFEDE6', detail: '#FFCBB5', strong: colour.warning },
  green: { ground: '#E4F8EE', detail: '#AEE6CA', strong: colour.green },
  grey: { ground: '#F0F3F7', detail: '#D5DDE6', strong: colour.subtitle },
} as const satisfies Record<string, Tone>;

export type ToneName = keyof typeof tones;
