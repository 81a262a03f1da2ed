/** The address of a sound: a melody of its own for each index, and as long as the app is told. */
export const sampleSound = (index: number, seconds = 30): string =>
  `https://media.velko.example/sounds/${index}.mp3?seconds=${seconds}`;

/** The address of a short film. */
export const sampleVideo = (index: number): string => `https://media.velko.example/videos/${index}.mp4`;
