import type { Task } from '@/domain/coins/records/TaskEntity';
import type { Id } from '@/framework/records/Id';

/** A task for which an article is read. */
export interface ReadingTask extends Task {
  /** Without it the article leads on to what is to be done; with it reading is all. */
  publicizedId?: Id | null;
  /** The next tasks open when this one is done. */
  isLast?: boolean | null;
}
