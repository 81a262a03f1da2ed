/**
 * Supplies ready-made comments as plain data, varied enough to try a list with: a long text, a
 * very long user name, pictures, a video, low and high scores. Name, score and content are
 * required, and the other fields are left out where they do not apply. There are no ids, times or
 * likes here, so code that turns these into full comments has to add them.
 */
interface SampleComment {
  userName: string;
  /** 0 to 10. */
  score: number;
  /**
   * Not held to the ten characters asked of posted comments: `挺好的，物流也快。` has nine.
   */
  content: string;
  /**
   * A number of pictures, not their addresses; the samples have up to 3.
   */
  pictures?: number;
  /**
   * Does not exclude pictures: one sample has a video and 3 pictures.
   */
  hasVideo?: boolean;
  isGood?: boolean;
  /** False while it is under review. */
  canReply?: boolean;
}

/**
 * The pieces are joined without line breaks, so this is one long paragraph.
 */
const LONG_TEXT =
  '这本书我们已经读了快一个月，几乎每天睡前都要翻一遍。刚开始孩子只看图，后来会跟着念最后一句，现在已经能自己讲给弟弟听了。' +
  '画面颜色很温暖，细节也多，每次都能找到新的小动物。故事里没有说教，但是读完以后孩子会主动说“我也要分享”。' +
  '配合故事机一起听更好，朗读的声音很温柔，节奏不快不慢，孩子可以跟着翻页。唯一的小建议是封面可以再厚一点，被我们翻得有点卷边了。' +
  '总的来说非常推荐给三到五岁的孩子，作为睡前故事特别合适。';

/** What other parents wrote. */
export const SAMPLE_COMMENTS: SampleComment[] = [
  { userName: '小米粒的妈妈', score: 10, content: LONG_TEXT, pictures: 3, isGood: true },
  { userName: '乐乐爸', score: 8, content: '孩子很喜欢，每天晚上都要听一遍才肯睡。' },
  {
    userName: '一个名字特别特别长的用户昵称也要好好显示出来',
    score: 7,
    content: '画风可爱，就是稍微短了一点。',
    pictures: 1,
  },
  {
    userName: '团团和圆圆',
    score: 9,
    content: '双胞胎都爱看，还会自己编后面的故事，录了一小段。',
    hasVideo: true,
    pictures: 3,
  },
  { userName: '外婆在家', score: 6, content: '字有点小，老人家读起来要戴眼镜。', canReply: false },
  { userName: '阿布', score: 10, content: '买给侄女的生日礼物，她高兴坏了！' },
  { userName: '安安麻麻', score: 5, content: '内容一般，孩子听了两次就不太感兴趣了，可能年龄还小。' },
  { userName: '豆子', score: 8, content: '发音清楚，适合跟读。' },
  { userName: '森林里的小熊', score: 9, content: '已经会背了，在幼儿园还表演给小朋友看。', pictures: 2 },
  { userName: '可可', score: 3, content: '跟我想的不太一样，希望多一些互动。' },
  { userName: '西瓜太郎', score: 10, content: '全家一起读，很温馨的时光。' },
  { userName: '晨晨妈', score: 8, content: '孩子自己选的，读完还想要同系列的其他几本。' },
  { userName: '大力', score: 7, content: '不错，会继续关注后面的更新。' },
  { userName: '糯米团子', score: 9, content: '故事很暖，我自己读着都感动了。' },
  { userName: '小鱼儿', score: 10, content: '五星好评，孩子说想把月亮也分给我一口。' },
  { userName: '跳跳虎', score: 8, content: '出门在车上听，一路都不闹了。' },
  { userName: '朵朵', score: 6, content: '还可以，插图比文字更吸引孩子。' },
  { userName: '阳光下的向日葵', score: 9, content: '语言简单又有韵律，很适合刚开始学说话的宝宝。' },
  { userName: '嘟嘟', score: 10, content: '经典就是经典，我小时候也读过。' },
  { userName: '柚子', score: 8, content: '配合亲子问答一起用，孩子的表达进步很大。' },
  { userName: '汤圆爸爸', score: 9, content: '晚上关灯听，听着听着就睡着了。' },
  { userName: '棉花糖', score: 7, content: '挺好的，物流也快。' },
  { userName: '小石头', score: 10, content: '第二次买了，送给邻居家的弟弟。' },
];
