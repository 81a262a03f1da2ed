// Written by `npm run sounds`. Each sound is loaded when it is first asked for.
export const sounds = {
  excellent: () => require('./excellent.mp3') as number,
  good: () => require('./good.mp3') as number,
  great: () => require('./great.mp3') as number,
  perfect: () => require('./perfect.mp3') as number,
  tryagain: () => require('./tryagain.mp3') as number,
  unbelievable: () => require('./unbelievable.mp3') as number,
};

export type SoundName = keyof typeof sounds;
