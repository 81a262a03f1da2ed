/*
 * Gives example parameters for the common screens, keyed by route name, so that a screen can be
 * opened without coming from another one.
 */
import { samplePicture } from '../../media/sampleMedia';

/**
 * Some values have to fit the samples: grammar 61 must stay a key of `GRAMMAR_CONTENTS`, or its
 * request is refused with 404. The score of 8 lies within the range that a posted comment may
 * have.
 */
export const commonExamples = {
  BookCommentList: { uid: 7102 },
  CommentShare: { uid: 710201, resourceId: 7102, type: 'book' },
  MakeComment: { type: 'book', uid: 7102, score: 8 },
  CommonExchangeResult: { result: 'success', msg: '商品将在三天内寄出，请留意快递信息。' },
  CommonFriendRecommend: { codeId: -1, uid: 1 },
  CommonPay: {
    productId: 9001,
    bannerUrl: samplePicture('group', '21天英语启蒙打卡营'),
    name: '21天英语启蒙打卡营',
    describe: '每天二十分钟，跟着故事开口说英语',
    price: 9900,
  },
  CommonResourceLevelDetail: { albumId: 4002 },
  CommonResourceLevelSyntax: { grammarId: 61, title: '一般现在时' },
  CommonTip: { tipText: '这里还没有内容' },
  CommonVideoPlay: {
    videoUrl: require('@/widgets/media/sample.mp4'),
    name: '英语启蒙：第一课',
    coverUrl: samplePicture('head', '双语启蒙'),
  },
  CommonWebHome: { title: '帮助中心', source: { uri: 'https://m.velko.example/fh5/help' } },
  DynamicCard: {
    pageCode: 'homePage',
    title: '精选',
    share: { title: '精选内容', desc: '适合一家人一起听', url: 'https://www.velko.example/pages/home' },
  },
};
