/**
 * Holds a small stock of reading exercises and finds one for a theme id. The id is taken modulo
 * the number of exercises, so any whole id from zero up leads to one: 9101 % 5 is 1, the animals.
 * A missing or non-numeric id falls back to the first exercise. Adding or reordering exercises
 * therefore changes what existing themes show.
 */
interface Exercise {
  /**
   * English and Chinese title, joined by one underscore. The English map splits the name there, so
   * neither half may contain another.
   */
  name: string;
  /** The word tells the picture. */
  sentences: [text: string, translation: string, word: string][];
}

/** What the child can read aloud. */
const EXERCISES: Exercise[] = [
  {
    name: 'Colours_颜色',
    sentences: [
      ['The sun is yellow.', '太阳是黄色的。', 'sun'],
      ['My balloon is red.', '我的气球是红色的。', 'balloon'],
      ['I like green apples.', '我喜欢绿苹果。', 'apple'],
      ['The sky is blue today.', '今天的天空是蓝色的。', 'sky'],
    ],
  },
  {
    name: 'Animals_动物',
    sentences: [
      ['The cat is sleeping.', '小猫在睡觉。', 'cat'],
      ['A rabbit can jump.', '兔子会跳。', 'rabbit'],
      ['Look at the big elephant!', '看那头大象！', 'elephant'],
      ['The little duck swims across the pond with its mother.', '小鸭子跟着妈妈游过池塘。', 'duck'],
    ],
  },
  {
    name: 'My family_我的家',
    sentences: [
      ['This is my mum.', '这是我的妈妈。', 'mother'],
      ['Grandpa tells a story.', '爷爷在讲故事。', 'story'],
      ['We eat together.', '我们一起吃饭。', 'lunch'],
    ],
  },
  {
    name: 'Food_食物',
    sentences: [
      ['I want some milk.', '我想喝牛奶。', 'milk'],
      ['The bread is warm.', '面包是热的。', 'bread'],
      ['Carrots are good for you.', '胡萝卜对身体好。', 'carrot'],
    ],
  },
  {
    name: 'Weather_天气',
    sentences: [
      ['It is raining.', '下雨了。', 'rain'],
      ['Take your umbrella.', '带上你的雨伞。', 'umbrella'],
      ['Snow is white and cold.', '雪又白又冷。', 'snow'],
    ],
  },
];

/** The exercises come again and again, under the id of another theme. */
export const findExercise = (themeId: unknown): Exercise => EXERCISES[(Number(themeId) || 0) % EXERCISES.length]!;
