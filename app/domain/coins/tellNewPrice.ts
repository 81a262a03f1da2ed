import { DApplication } from '@/framework';

/** Nobody pays another price than the one that was shown when they agreed to it. */
export const tellNewPrice = (): void => DApplication.showToast('价格有变化，请重新确认');
