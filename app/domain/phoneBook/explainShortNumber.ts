import type { BaseController } from '@/framework';
import { UIKit } from '@/widgets/UIKit';
import { SHORT_NUMBER_TIP } from './ShortNumberRow';

/** Most families have no such number: it is explained before one is typed. */
export const explainShortNumber = (page: BaseController, onRead: () => void): void =>
  UIKit.showConfirmDialog(page, '温馨提示', SHORT_NUMBER_TIP, null, { cancelTitle: '好的' }, onRead);
