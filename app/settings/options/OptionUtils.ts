import { deepClone, deepEqual, toMutable } from './deepValues';
import { checkWaitApply, replaceOption, traverseOption } from './optionTree';

/** Operations on options and their trees. */
export const OptionUtils = { toMutable, deepEqual, deepClone, traverseOption, checkWaitApply, replaceOption };
