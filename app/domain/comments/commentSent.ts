import { DApplication } from '@/framework';
import { type Subscription, VLKNativePlugin } from '@/framework/host';
import { type Id, isSameId } from '@/framework/records/Id';

const COMMENT_DID_SEND = 'EventCommentDidSend';

/** What was commented: the kind of thing and its id. */
interface CommentTarget {
  type: string;
  uid: Id;
}

/** Tells the host and every open list of comments. */
export function announceComment(target: CommentTarget): void {
  VLKNativePlugin.commentDidSend(target);
  DApplication.emit(COMMENT_DID_SEND, target);
}

/** Runs when a comment on this target was sent. Ids may have become texts on their way through the host. */
export const onCommentSent = ({ type, uid }: CommentTarget, run: () => void): Subscription =>
  DApplication.addListener(COMMENT_DID_SEND, (sent: CommentTarget) => {
    if (sent.type === type && isSameId(sent.uid, uid)) run();
  });
