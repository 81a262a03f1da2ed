/*
 * Parses a fixed table of 169 words once, when the module loads, and derives the letters and
 * phonemes with their related words from it. The order of the declarations matters, because relate
 * reads the vocabulary and fills relatedWords while letters and phonemes are being built. Nothing
 * is random: pickWords starts at seed * 37 and goes on in steps of 7, wrapping at the end, so a
 * seed gives the same list again. As 7 and 169 share no factor, up to 169 words come without a
 * repeat.
 */
import { samplePicture } from '../../media/sampleMedia';

/** Words that a child meets in its first years of English: how each sounds, and what it means. */
const WORDS = `
apple ˈæpl 苹果
ant ænt 蚂蚁
animal ˈænɪml 动物
arm ɑːm 手臂
afternoon ˌɑːftəˈnuːn 下午
bear beə 熊
bag bæg 书包
ball bɔːl 球
banana bəˈnɑːnə 香蕉
bird bɜːd 鸟
blue bluː 蓝色的
boat bəʊt 小船
book bʊk 书
boy bɔɪ 男孩
bread bred 面包
brother ˈbrʌðə 兄弟
bus bʌs 公共汽车
cake keɪk 蛋糕
cap kæp 帽子
car kɑː 小汽车
cat kæt 猫
chair tʃeə 椅子
chicken ˈtʃɪkɪn 小鸡
class klɑːs 班级
clock klɒk 时钟
cloud klaʊd 云
coat kəʊt 外套
cold kəʊld 寒冷的
cow kaʊ 奶牛
cup kʌp 杯子
dad dæd 爸爸
dance dɑːns 跳舞
desk desk 书桌
dog dɒg 狗
door dɔː 门
draw drɔː 画画
dream driːm 梦
duck dʌk 鸭子
ear ɪə 耳朵
egg eg 鸡蛋
elephant ˈelɪfənt 大象
evening ˈiːvnɪŋ 傍晚
eye aɪ 眼睛
face feɪs 脸
family ˈfæməli 家庭
farm fɑːm 农场
father ˈfɑːðə 父亲
fish fɪʃ 鱼
flower ˈflaʊə 花
foot fʊt 脚
forest ˈfɒrɪst 森林
fox fɒks 狐狸
friend frend 朋友
frog frɒg 青蛙
fruit fruːt 水果
garden ˈgɑːdn 花园
girl gɜːl 女孩
goat gəʊt 山羊
grass grɑːs 草
green griːn 绿色的
hair heə 头发
hand hænd 手
happy ˈhæpi 快乐的
hat hæt 帽子
head hed 头
hello həˈləʊ 你好
hill hɪl 小山
home həʊm 家
honey ˈhʌni 蜂蜜
horse hɔːs 马
hot hɒt 炎热的
house haʊs 房子
ice aɪs 冰
insect ˈɪnsekt 昆虫
jacket ˈdʒækɪt 夹克
juice dʒuːs 果汁
jump dʒʌmp 跳
kite kaɪt 风筝
kitchen ˈkɪtʃɪn 厨房
lake leɪk 湖
leaf liːf 叶子
lemon ˈlemən 柠檬
library ˈlaɪbrəri 图书馆
lion ˈlaɪən 狮子
lunch lʌntʃ 午餐
map mæp 地图
milk mɪlk 牛奶
monkey ˈmʌŋki 猴子
moon muːn 月亮
morning ˈmɔːnɪŋ 早晨
mother ˈmʌðə 母亲
mountain ˈmaʊntən 高山
mouse maʊs 老鼠
mouth maʊθ 嘴巴
music ˈmjuːzɪk 音乐
name neɪm 名字
night naɪt 夜晚
noodles ˈnuːdlz 面条
nose nəʊz 鼻子
ocean ˈəʊʃn 海洋
orange ˈɒrɪndʒ 橙子
panda ˈpændə 熊猫
paper ˈpeɪpə 纸
park pɑːk 公园
pear peə 梨
pen pen 钢笔
pencil ˈpensl 铅笔
picture ˈpɪktʃə 图画
pig pɪg 猪
plane pleɪn 飞机
plant plɑːnt 植物
play pleɪ 玩耍
queen kwiːn 女王
quiet ˈkwaɪət 安静的
rabbit ˈræbɪt 兔子
rain reɪn 雨
rainbow ˈreɪnbəʊ 彩虹
red red 红色的
rice raɪs 米饭
river ˈrɪvə 河流
robot ˈrəʊbɒt 机器人
room ruːm 房间
ruler ˈruːlə 尺子
run rʌn 跑
school skuːl 学校
sea siː 大海
seed siːd 种子
sheep ʃiːp 绵羊
ship ʃɪp 轮船
shoe ʃuː 鞋子
sing sɪŋ 唱歌
sister ˈsɪstə 姐妹
sky skaɪ 天空
sleep sliːp 睡觉
snow snəʊ 雪
soup suːp 汤
spring sprɪŋ 春天
star stɑː 星星
stone stəʊn 石头
story ˈstɔːri 故事
street striːt 街道
summer ˈsʌmə 夏天
sun sʌn 太阳
swim swɪm 游泳
table ˈteɪbl 桌子
tea tiː 茶
teacher ˈtiːtʃə 老师
tiger ˈtaɪgə 老虎
tomato təˈmɑːtəʊ 西红柿
tooth tuːθ 牙齿
toy tɔɪ 玩具
train treɪn 火车
tree triː 树
umbrella ʌmˈbrelə 雨伞
vegetable ˈvedʒtəbl 蔬菜
village ˈvɪlɪdʒ 村庄
violin ˌvaɪəˈlɪn 小提琴
walk wɔːk 走路
warm wɔːm 温暖的
water ˈwɔːtə 水
whale weɪl 鲸鱼
wind wɪnd 风
window ˈwɪndəʊ 窗户
winter ˈwɪntə 冬天
wolf wʊlf 狼
yellow ˈjeləʊ 黄色的
yogurt ˈjɒgət 酸奶
zebra ˈzebrə 斑马
zoo zuː 动物园`;

/**
 * A row of the table with its ids. Lists share these objects instead of copying them, so a change
 * to one would show in all of them.
 */
export interface StoredWord {
  uid: number;
  wordId: number;
  word: string;
  phonetic: string;
  translate: string;
  imageUrl: string;
  alphabetWord: true;
}

/**
 * The trim removes the line break after the opening quote, which would otherwise become an empty
 * first word and shift the ids. Ids follow from the position, apple having 81_001 and 5001, so a
 * new word belongs at the end of the table.
 */
export const vocabulary: readonly StoredWord[] = WORDS.trim()
  .split('\n')
  .map((line, index) => {
    // The first part is the word, the last its meaning, and whatever lies between is the phonetic.
    // A meaning must therefore contain no space.
    const [word = '', ...rest] = line.split(' ');
    return {
      // A word and the study of it have ids of their own.
      uid: 81_001 + index,
      wordId: 5001 + index,
      word,
      phonetic: rest.slice(0, -1).join(' '),
      translate: rest.at(-1) ?? '',
      imageUrl: samplePicture('word', word),
      alphabetWord: true,
    };
  });

/** Some of the words, which ones depends on the seed. */
export const pickWords = (seed: number, count: number): StoredWord[] =>
  Array.from({ length: count }, (_, index) => vocabulary[(seed * 37 + index * 7) % vocabulary.length]!);

/** The words in which a letter or a phoneme is found, by its uid. */
export const relatedWords = new Map<number, StoredWord[]>();

/**
 * Does two things: it stores the full list under the uid for later requests, and returns only the
 * summary that the letter or phoneme carries.
 */
function relate(uid: number, isIn: (word: StoredWord) => boolean) {
  const words = vocabulary.filter(isIn);
  relatedWords.set(uid, words);
  // The first three in the order of the table: for b they are bear / bag / ball.
  const examples = words.slice(0, 3).map(({ word }) => word);
  return { uid, relateWordDesc: examples.join(' / '), relateWordCnt: words.length };
}

export const letters = Array.from({ length: 26 }, (_, index) => {
  const lower = String.fromCharCode(97 + index);
  // The letter may stand anywhere in the word, so bear is found under a, b, e and r. The words are
  // in lower case, hence the lower-case letter.
  const related = relate(82_001 + index, ({ word }) => word.includes(lower));
  return {
    ...related,
    upper: lower.toUpperCase(),
    lower,
    imageUrl: samplePicture('letter', lower.toUpperCase() + lower),
  };
});

/** How some groups of letters sound. */
const SOUNDS: [word: string, ...phonetics: string[]][] = [
  ['ee', 'iː'],
  ['oo', 'uː', 'ʊ'],
  ['sh', 'ʃ'],
  ['ch', 'tʃ'],
  ['ow', 'aʊ', 'əʊ'],
  ['ar', 'ɑː'],
  ['or', 'ɔː'],
  ['ai', 'eɪ'],
  ['igh', 'aɪ'],
  ['ng', 'ŋ'],
  ['air', 'eə'],
  ['ir', 'ɜː'],
];

/**
 * Matches by sound and not by spelling, and one of the sounds is enough: blue belongs to oo
 * because its phonetic contains uː.
 */
export const phonemes = SOUNDS.map(([word, ...phonetics], index) => ({
  ...relate(83_001 + index, ({ phonetic }) => phonetics.some((sound) => phonetic.includes(sound))),
  word,
  phonetics,
  imageUrl: samplePicture('letter', word),
}));
