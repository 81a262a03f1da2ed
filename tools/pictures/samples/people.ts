import { plain } from '../scenery.ts';
import { thing } from './cover.ts';
import { drawEach, type Samples, sample } from './Sample.ts';

const SIZE = 66;
const GROUNDS = ['#FFDFA8', '#BFE3F7', '#CFEBD2', '#E3D7F7', '#FFD3DA', '#FBE7A6'];

const drawFaces = (share: number, faces: Record<string, string>): Samples => {
  const names = Object.keys(faces);
  const size = SIZE * share;
  return drawEach(faces, (name, face) =>
    sample(face, SIZE, SIZE, () => {
      const ground = GROUNDS[names.indexOf(name) % GROUNDS.length]!;
      return plain(SIZE, SIZE, ground) + thing(face, (SIZE - size) / 2, (SIZE - size) / 2, size);
    }),
  );
};

/** The family, the parents that one meets in the app, and those who tell the stories. */
export const people: Samples = {
  ...drawFaces(0.76, {
    妈妈: 'woman-light',
    爸爸: 'man-light',
    外婆: 'old-woman-light',
    舅舅: 'man-beard-light',
    女孩: 'girl-light',
    男孩: 'boy-light',
    宝宝: 'baby-light',
    小女孩: 'child-light',
    卷发妈妈: 'woman-curly-hair-light',
    卷发爸爸: 'man-curly-hair-light',
    外公: 'old-man-light',
    老师: 'woman-teacher-light',
  }),
  /** Many show an animal or a flower instead of themselves. */
  ...drawFaces(0.68, {
    小鹿: 'deer',
    老虎: 'tiger-face',
    小熊: 'bear',
    恐龙: 'sauropod',
    小猫: 'cat-face',
    熊猫: 'panda',
    向日葵: 'sunflower',
    兔子: 'rabbit-face',
    企鹅: 'penguin',
    机器人: 'robot',
    独角兽: 'unicorn',
    小狐狸: 'fox',
  }),
};
