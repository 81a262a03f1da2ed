import { makerCalls } from './makerCalls';
import { platformCalls } from './platformCalls';

/** The parent's net disk: what its own platform answers, and what the maker's server keeps of it. */
export const BaiduApi = { ...makerCalls, ...platformCalls };
