/*
 * Gathers the group's widgets for a single import, two of them as members of one object.
 */
import { CommentInputView } from './CommentInputView';
import { ListEmptyView } from './ListEmptyView';

export { GroupNetErrorView } from '../basic/GroupNetErrorView';
export { GroupErrorMakView } from './GroupErrorMakView';
export { SoundVolumeView } from './SoundVolumeView';

export const UIGroupViewKit = { CommentInputView, ListEmptyView };
