/*
 * An unchanged SharedFolderView under a class of its own.
 */
import { SharedFolderView } from '../../../widgets/SharedFolderView';

export class BaiduSpaceCategoryFilesView extends SharedFolderView {}
