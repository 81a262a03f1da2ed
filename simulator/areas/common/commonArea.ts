import type { SimulatedArea } from '../SimulatedArea';
import { answerComments } from './comments';
import { answerCommon } from './commonAnswers';
import { commonExamples } from './commonExamples';
import { DeviceMap } from './nativePages/DeviceMap';
import { PhotoViewer } from './nativePages/PhotoViewer';
import { Player } from './nativePages/Player';
import { SharedCard } from './nativePages/SharedCard';
import { SignIn } from './nativePages/SignIn';
import { WebArticle } from './nativePages/WebArticle';

/**
 * `satisfies` checks the shape but keeps the exact keys in the type. `AppActiveH5Home` is also the
 * code that the help link in the battery answer jumps to.
 */
export const commonArea = {
  answers: [answerComments, answerCommon],
  exampleParams: commonExamples,
  nativePages: {
    AppActiveH5Home: { title: '网页', Content: WebArticle },
    CommonPhotoView: { title: '图片', Content: PhotoViewer },
    LocationHome: { title: '定位', Content: DeviceMap },
    LoginHome: { title: '登录', Content: SignIn },
    PlayerCenter: { title: '播放', Content: Player },
    WeChatShare: { title: '微信', Content: SharedCard },
  },
} satisfies SimulatedArea;
