/** The address of a sound: a melody of its own for each index, and as long as the app is told. */
export const sampleSound = (index: number, seconds = 30): string =>
  `https://media.velko.example/sounds/${index}.mp3?seconds=${seconds}`;

/** The address of a short film. */
export const sampleVideo = (index: number): string => `https://media.velko.example/videos/${index}.mp4`;

/** The address of one of the drawn pictures: its kind, and the name of what it shows, as the samples call it. */
export const samplePicture = (kind: string, name: string): string =>
  `https://media.velko.example/pictures/${kind}/${encodeURIComponent(name)}.webp`;

const FACES = ['卷发妈妈', '小猫', '卷发爸爸', '向日葵', '熊猫', '外公', '兔子', '小女孩', '独角兽', '企鹅', '小狐狸'];

/** What other parents show of themselves: each index has a picture of its own. */
export const sampleFace = (index: number): string => samplePicture('person', FACES[index % FACES.length]!);
