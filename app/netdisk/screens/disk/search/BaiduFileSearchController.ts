import { BaiduFileDetailSearchController } from './BaiduFileDetailSearchController';

/** Without a folder the whole disk is searched. */
export class BaiduFileSearchController extends BaiduFileDetailSearchController {}
