import { letterCardCalls } from './letterCardCalls';
import { memoCalls } from './memoCalls';
import { syncStudyCalls } from './syncStudyCalls';
import { wordListCalls } from './wordListCalls';

/** English words, letters and phonemes, the studies with the Memoro device, and the textbooks that a child follows. */
export const EnglishApi = { ...letterCardCalls, ...wordListCalls, ...memoCalls, ...syncStudyCalls };
