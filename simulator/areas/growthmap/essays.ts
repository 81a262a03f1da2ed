const ESSAYS = [
  `<h2>听得多，才说得出</h2><p>孩子学母语时，先听了一年多才开口。学英语也一样：先让耳朵熟悉声音，不急着让孩子跟读。</p>
<p>每天固定的二十分钟，比周末的两个小时更有用。早餐、洗澡、睡前，都是好时候。</p>`,
  `<h2>读错了怎么办？</h2><p>不要打断。等孩子读完，用正确的说法自然地重复一遍就好。</p>
<p>孩子愿意开口，比读得准更重要。</p>`,
  `<h2>一起演一演</h2><p>把故事里的句子变成游戏：你演小猫，我演小鸭子。动起来的句子，孩子记得最牢。</p>`,
];

/** The text for the parents with this id. */
export const essayOf = (uid: unknown): string => ESSAYS[(Number(uid) || 0) % ESSAYS.length]!;
