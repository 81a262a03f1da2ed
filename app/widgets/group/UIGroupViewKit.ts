/*
 * Bundles two of the group's views in one object.
 */
import { CommentInputView } from './CommentInputView';
import { ListEmptyView } from './ListEmptyView';

export const UIGroupViewKit = { CommentInputView, ListEmptyView };
