import { DApplication } from '@/framework';

export const RULES_CHANGED = 'EventParentGuardSettinSend';

/**
 * Lets the pages that show the parents' rules read them again. The family's pages, the guard's and the setting pages know
 * the same rules under different names.
 */
export const announceRules = (): void => DApplication.emit(RULES_CHANGED, {});
