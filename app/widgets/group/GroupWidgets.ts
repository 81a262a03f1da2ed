import { CommentInputView } from './CommentInputView';
import { ListEmptyView } from './ListEmptyView';

export { GroupErrorMakView } from '../basic/GroupErrorMakView';
export { GroupNetErrorView } from '../basic/GroupNetErrorView';
export { SoundVolumeView } from './SoundVolumeView';

export const UIGroupViewKit = { CommentInputView, ListEmptyView };
